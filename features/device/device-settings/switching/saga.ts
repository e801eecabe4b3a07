/*
 * Fetches the first settings of a sensor and then adds the sensor to the working copy. The fetched
 * template is put in the store before the profile is edited. Leaving the page or resetting either
 * download makes a running request outdated, and a failure ends in a toast with the sensor left
 * off.
 */
import { call, put, takeEvery } from 'typed-redux-saga';
import { failureText } from '@/core/utils/serverMessage';
import { safeSaga } from '@/core/sagas/safeSaga';
import { toast } from '@/core/feedback/toasts';
import { isCurrentSensorIsAvailbleInProfile } from '@/core/records/profile';
import { selectState } from '@/core/store';
import {
  DeviceProfileDownloadActions,
  GetDeviceSensorTemplateActions as Templates,
  getSensorTemplate,
  selectProfileDownload,
} from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Edits } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { SensorSwitchActions as Actions } from './actions';

type Request = ReturnType<typeof Actions.switchOnOnceKnown>;

function* switchOn({ payload: { slug, deviceId, sensor } }: Request) {
  const { port: sensorType, templateId, sensorName } = sensor;
  const template = yield* call(getSensorTemplate, { slug, deviceId, templateId, sensorName });
  yield* put(Templates.getDeviceSensorTemplateSuccess(template));
  // A second press may have switched the sensor on already.
  if (isCurrentSensorIsAvailbleInProfile(yield* selectState(selectWorkingCopy), sensorType)) return;
  // The working copy is looked at only after the fetch, as it may have changed meanwhile; the
  // saved profile goes along as oldProfile.
  yield* put(Edits.addDeviceSensorInProfile({ sensorType, oldProfile: yield* selectState(selectProfileDownload) }));
}

/**
 * Gets the same request action as switchOn, which is how the message can name the sensor.
 */
function* tellFailure(error: unknown, { payload: { sensor } }: Request) {
  const message = failureText(error, `fetching the first settings of the ${sensor.title}`);
  yield* put(toast({ title: 'Not switched on', message, kind: 'error' }));
}

export function* watchSensorSwitchSaga() {
  const { type } = Actions.switchOnOnceKnown;
  const outdatedBy = [
    Actions.giveUpSwitching.type,
    Templates.resetGetDeviceSensorTemplateState.type,
    DeviceProfileDownloadActions.resetDeviceProfileDownloadState.type,
  ];
  // takeEvery lets requests for different sensors run side by side; with takeLatest a second press
  // would cancel the first sensor's fetch. The price is that one sensor may be fetched twice,
  // which the check in switchOn absorbs.
  yield* takeEvery(
    type,
    safeSaga(switchOn, { progressId: type, showProgress: true, outdatedBy, onError: tellFailure }),
  );
}
