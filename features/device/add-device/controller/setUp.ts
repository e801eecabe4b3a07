// A set-up ends by itself, with or without its screen, and leaves nothing to the next sensor.
import { call, put, race, take } from 'typed-redux-saga';
import { holdMediaCache } from '@/core/documents/files';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { selectState } from '@/core/store';
import { genericError } from '@/core/utils/errors';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import {
  ConnectionManagerActions,
  ConnectionStateType,
  selectConnection,
  selectIsBLEFrameworkRunning,
} from '@/framework/ble/public';
import { SetUpFailure } from '../step';
import { ProvisionMasterControllerActions as actions, type StartProvMasterControllerParams } from './actions';
import { run } from './run';
import { defaultFailureTitle, lostLinkMessage } from './words';

/** At its first sign: a step that waits for the sensor would call it a failure of its own. */
function* untilLinkIsLost() {
  while ((yield* selectState(selectConnection)).state === ConnectionStateType.CONNECTED)
    yield* take(ConnectionManagerActions.updateConnectionState.type);
  return true;
}

const toFailure = (error: unknown): SetUpFailure => {
  if (error instanceof SetUpFailure) return error;
  VTBugsnag.notify('A set-up failed unexpectedly', error);
  return new SetUpFailure(genericError('something went wrong', 'provisioning the device'));
};

/** Nobody can try again with the photos of a screen that has gone: they go to the device that they were taken for. */
function* keepPhotos({ photosData, softDeviceId, slug }: StartProvMasterControllerParams) {
  const isScreenOpen = yield* selectState(selectIsBLEFrameworkRunning);
  if (isScreenOpen || !softDeviceId) return;
  yield* put(UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId: softDeviceId, slug }));
}

export function* setUp(params: StartProvMasterControllerParams) {
  const { provisionLinkType } = params;
  const releasePhotos = holdMediaCache();
  try {
    const { isLost } = yield* race({ isDone: call(run, params), isLost: call(untilLinkIsLost) });
    if (isLost) throw new SetUpFailure(lostLinkMessage(provisionLinkType), 'Device Disconnected');
    // Its screen resets the controller at once. Without one the next screen would take this success for its own.
    yield* untilLinkIsLost();
    yield* put(actions.resetProvisionMasterController());
  } catch (error) {
    const { title = defaultFailureTitle(provisionLinkType), message } = toFailure(error);
    // The log goes to support with the report.
    console.warn(`The set-up stops: ${title} | ${message}`);
    yield* keepPhotos(params);
    yield* put(actions.provisionMasterControllerFailure(title, message));
  } finally {
    releasePhotos();
  }
}
