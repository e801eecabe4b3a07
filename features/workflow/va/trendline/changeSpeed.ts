// Sends a corrected running speed to the cloud, and takes it back when the cloud refuses.
import { put } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { getUpdatedSpeedSelectedEvent } from '../controller/selectedEvent';
import { answerOf } from '../requests/answering';
import { VAChangeSpeedActions } from '../requests/changeSpeed';
import { getVAQSettingsState } from '../selectors';
import type { VASelectedEvent } from '../types';

const { modifyVASetting, vaSettingApplied } = VAMasterControllerActions;
const { vaChangeSpeed, vaChangeSpeedFailure, vaChangeSpeedSuccess } = VAChangeSpeedActions;

export function* changeSpeedAndHandleResponse(slug: string, chosen: VASelectedEvent, applied: VASelectedEvent) {
  const { deviceID, eventID, speedHz } = chosen;
  if (deviceID === null || eventID === null || speedHz === null) {
    console.warn(`Speed can't be changed: deviceID = ${deviceID}, eventID = ${eventID}, speedHz = ${speedHz}`);
    return;
  }
  yield* put(vaChangeSpeed({ slug, newSpeedHz: speedHz, deviceID, eventID }));
  const answer = yield* answerOf([vaChangeSpeedSuccess, vaChangeSpeedFailure]);
  if (answer.type === vaChangeSpeedSuccess.type) return;
  yield* handleErrorAndWarning({
    title: 'Failed to update speed',
    message: answer.error,
    errorType: 'non_blocking',
    displayType: 'toast',
    toastType: 'info',
  });
  const { selectedEvent } = yield* selectState(getVAQSettingsState);
  // Another event, chosen meanwhile, stays.
  if (selectedEvent.eventID !== eventID) return;
  yield* put(modifyVASetting('selectedEvent', getUpdatedSpeedSelectedEvent(selectedEvent, applied.speedHz)));
  yield* put(vaSettingApplied(['selectedEvent']));
}
