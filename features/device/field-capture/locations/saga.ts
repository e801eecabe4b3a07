import { changeDeviceSettings } from '@/features/device/records/public';
import { deleteLocation, getLocation } from '@/framework/offline/locations';
import { passedOver } from '../passedOver';
import { watchQueue } from '../queue';
import { workThrough } from '../rowQueue';
import { LocationUploadHandlerActions as Actions } from './actions';

const sendLocations = workThrough({
  name: 'location',
  passedOver: passedOver.locations,
  readNext: async keys => (await getLocation({ limit: 1, passedOver: keys }))[0],
  keyOf: ({ locationKey }) => locationKey,
  send: ({ slug, id, location }) => changeDeviceSettings({ slug, id, location }),
  remove: deleteLocation,
});

export const watchLocationUploadHandlerSaga = watchQueue({
  name: 'locationUploadHandler',
  start: Actions.updateOfflineLocation.type,
  run: sendLocations,
  rest: Actions.updateOfflineLocationDone,
});
