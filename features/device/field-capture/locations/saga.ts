import { call, delay, put, race, take } from 'typed-redux-saga';
import type { StoreAction } from '@/core/reducer';
import { DeviceSettingsAction } from '@/features/device/records/public';
import { deleteLocation, getLocation, type UploadOfflineLocationData } from '@/framework/offline/locations';
import { isLastingRefusal } from '../lastingRefusal';
import { runInTurn } from '../runInTurn';
import { passedOver } from '../secondChance';
import { LocationUploadHandlerActions as Actions, LocationUploadHandlerActionTypes as Types } from './actions';

const { updateDeviceSettings, updateDeviceSettingsFailure, updateDeviceSettingsSuccess } = DeviceSettingsAction;

type Answer = ReturnType<typeof updateDeviceSettingsFailure | typeof updateDeviceSettingsSuccess>;

const longestUpdateMs = 60_000;

/** Other updates run at the same time: the answer carries the very record that was sent. */
const answers = (record: UploadOfflineLocationData) => (action: StoreAction) =>
  [updateDeviceSettingsSuccess.type, updateDeviceSettingsFailure.type].some(type => type === action.type) &&
  (action as Answer).data.requestData === record;

function* isSettled(record: UploadOfflineLocationData) {
  yield* put(updateDeviceSettings(record));
  const { answer } = yield* race({ answer: take<Answer>(answers(record)), tooLate: delay(longestUpdateMs) });
  if (answer) console.debug('Received response for location update');
  if (answer?.type === updateDeviceSettingsSuccess.type) {
    console.info('Offline location uploaded successfully');
    return true;
  }
  console.warn('Offline location upload failed!');
  return answer !== undefined && 'error' in answer.data && isLastingRefusal(answer.data.error);
}

/** Nothing left: the run ends without "done", which would start the next one. */
function* updateOfflineLocationSaga() {
  const [record] = yield* call(getLocation, { limit: 1, passedOver: [...passedOver.locations] });
  if (!record) return console.info('No more offline location to upload!');
  console.debug('Uploading offline location data: ', `${record.slug}/${record.id}`);
  if (yield* isSettled(record)) yield* call(deleteLocation, record.locationKey);
  else passedOver.locations.add(record.locationKey);
  yield* put(Actions.updateOfflineLocationDone());
}

export const watchLocationUploadHandlerSaga = runInTurn(Types.UPDATE_OFFLINE_LOCATION, updateOfflineLocationSaga);
