// Sends a corrected running speed to the cloud, and takes it back when the cloud refuses.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { getUpdatedSpeedSelectedEvent, isSameEvent } from '../controller/selectedEvent';
import { askForSpeedChange, speedFailureText, VAChangeSpeedActions } from '../requests/changeSpeed';
import { getVAQSettingsState } from '../selectors';
import type { VASelectedEvent } from '../types';

const { modifyVASetting, vaSettingApplied } = VAMasterControllerActions;

/** Returns whether the cloud has stored the chosen speed. */
export function* changeSpeedAndHandleResponse(
  slug: string,
  chosen: VASelectedEvent,
  former: VASelectedEvent,
): SagaGenerator<boolean> {
  const { deviceID, eventID, speedHz } = chosen;
  if (deviceID === null || eventID === null || speedHz === null) {
    console.warn(`Speed can't be changed: deviceID = ${deviceID}, eventID = ${eventID}, speedHz = ${speedHz}`);
    return false;
  }
  const request = VAChangeSpeedActions.vaChangeSpeed({ slug, newSpeedHz: speedHz, deviceID, eventID });
  const { failure } = yield* call(askForSpeedChange, request);
  if (!failure) return true;
  yield* handleErrorAndWarning({
    title: 'Failed to update speed',
    message: speedFailureText(failure),
    errorType: 'non_blocking',
    displayType: 'toast',
    toastType: 'info',
  });
  const { selectedEvent } = yield* selectState(getVAQSettingsState);
  // The user has chosen another event or speed meanwhile: keep that.
  if (!isSameEvent(selectedEvent, chosen) || selectedEvent.speedHz !== speedHz) return false;
  yield* put(modifyVASetting('selectedEvent', getUpdatedSpeedSelectedEvent(selectedEvent, former.speedHz)));
  yield* put(vaSettingApplied(['selectedEvent']));
  return false;
}
