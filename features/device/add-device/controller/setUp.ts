// A set-up ends by itself, with or without its screen, and leaves nothing to the next sensor.
import { call, put, race, take } from 'typed-redux-saga';
import { holdMediaCache } from '@/core/documents/files';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { selectState } from '@/core/store';
import { genericError } from '@/core/utils/errors';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import {
  BLEFrameworkMasterControllerActions,
  ConnectionManagerActions,
  ConnectionStateType,
  selectConnection,
  selectIsBLEFrameworkRunning,
} from '@/framework/ble/public';
import { SetUpFailure, WrongSensor } from '../step';
import { ProvisionMasterControllerActions as actions, type StartProvMasterControllerParams } from './actions';
import { conclude, run } from './run';
import { defaultFailureTitle, lostLinkMessage } from './words';

/**
 * Ends as soon as the link is lost: otherwise a step that waits for the sensor would report a failure of its own first.
 */
function* untilLinkIsLost() {
  while ((yield* selectState(selectConnection)).state === ConnectionStateType.CONNECTED)
    yield* take(ConnectionManagerActions.updateConnectionState.type);
  return true;
}

function* untilScreenIsClosed() {
  while (yield* selectState(selectIsBLEFrameworkRunning))
    yield* take(BLEFrameworkMasterControllerActions.stopBleFrameworkModules.type);
}

const toFailure = (error: unknown): SetUpFailure => {
  if (error instanceof SetUpFailure) return error;
  VTBugsnag.notify('A set-up failed unexpectedly', error);
  return new SetUpFailure(genericError('something went wrong', 'provisioning the device'));
};

/**
 * If the screen was closed, nobody can try again with its photos: they are uploaded for the device that they were taken
 * for.
 */
function* keepPhotos({ photosData, softDeviceId, slug }: StartProvMasterControllerParams) {
  const isScreenOpen = yield* selectState(selectIsBLEFrameworkRunning);
  if (isScreenOpen || !softDeviceId) return;
  yield* put(UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId: softDeviceId, slug }));
}

export function* setUp(params: StartProvMasterControllerParams) {
  const { provisionLinkType } = params;
  const releasePhotos = holdMediaCache();
  try {
    const { sensor, isLost } = yield* race({ sensor: call(run, params), isLost: call(untilLinkIsLost) });
    if (isLost) throw new SetUpFailure(lostLinkMessage(provisionLinkType), 'Device Disconnected');
    yield* conclude(params, sensor);
    // After a success an open screen resets the controller at once. If the screen is gone, reset here, or the next
    // screen would take this success for its own.
    yield* untilScreenIsClosed();
    yield* put(actions.resetProvisionMasterController());
  } catch (error) {
    const { title = defaultFailureTitle(provisionLinkType), message } = toFailure(error);
    // This line stands in the log that goes to support with the report.
    console.warn(`The set-up stops: ${title} | ${message}`);
    yield* keepPhotos(params);
    if (error instanceof WrongSensor) yield* put(ConnectionManagerActions.leaveDevice());
    yield* put(actions.provisionMasterControllerFailure(title, message));
  } finally {
    releasePhotos();
  }
}
