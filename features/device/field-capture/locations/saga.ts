/*
 * Sends sensor positions stored on the phone to the cloud as device settings, one row at a time.
 * The row worker reads, sends and deletes, while the queue watcher decides when it runs; both
 * share the set of skipped keys.
 */
import { toast } from '@/core/feedback/toasts';
import { changeDeviceSettings } from '@/features/device/records/public';
import { deleteLocation, getLocation } from '@/framework/offline/locations';
import { passedOver } from '../passedOver';
import { watchQueue } from '../queue';
import { workThrough } from '../rowQueue';
import { LocationUploadHandlerActions as Actions } from './actions';

const sendLocations = workThrough({
  name: 'location',
  passedOver: passedOver.locations,
  // The limit of 1 still gives a list; with no row left, its first element is undefined.
  readNext: async keys => (await getLocation({ limit: 1, passedOver: keys }))[0],
  keyOf: ({ locationKey }) => locationKey,
  send: ({ slug, id, location }) => changeDeviceSettings({ slug, id, location }),
  remove: deleteLocation,
  deviceOf: ({ id }) => id,
  tellRefused: sensor =>
    toast({
      title: 'Position not saved',
      message: `The cloud refused the position of ${sensor}. It can be set on the sensor's map, under "Device Location".`,
      kind: 'error',
    }),
});

export const watchLocationUploadHandlerSaga = watchQueue({
  name: 'locationUploadHandler',
  start: Actions.updateOfflineLocation.type,
  run: sendLocations,
  // Emptying the set lets refused positions be read again.
  renew: async () => passedOver.locations.clear(),
  rest: Actions.updateOfflineLocationDone,
});
