// The speed of the chosen event comes with the trendline: links don't name it, and somebody else may correct it.
import { put } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import type { VATrendlineSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import {
  getUpdatedSpeedSelectedEvent,
  isOnlySelectedEventSpeedHzChanged,
  isSameEvent,
} from '../controller/selectedEvent';
import { VAChangeSpeedActions } from '../requests/changeSpeed';
import { getVAMasterControllerState } from '../selectors';
import type { VASelectedEvent } from '../types';
import { findEvent } from './eventOnTrendline';

/** What the user has just typed or corrected himself is newer. */
export function* readSpeedOfEvent(series: readonly VATrendlineSeries[], corrected: VASelectedEvent | undefined) {
  const { qSettings, appliedSettings } = yield* selectState(getVAMasterControllerState);
  const { selectedEvent } = qSettings;
  const isOwn =
    isOnlySelectedEventSpeedHzChanged(selectedEvent, appliedSettings.selectedEvent) ||
    (corrected !== undefined && isSameEvent(selectedEvent, corrected));
  const own = isOwn ? selectedEvent.speedHz : null;
  const speedHz = own ?? findEvent(series, selectedEvent)?.speedHz ?? selectedEvent.speedHz;
  if (speedHz === selectedEvent.speedHz) return;
  const event = getUpdatedSpeedSelectedEvent(selectedEvent, speedHz);
  yield* put(VAMasterControllerActions.modifyVASetting('selectedEvent', event));
  // Marks the speed as applied. Otherwise the next apply would send it to the cloud as a correction by the user.
  if (isOnlySelectedEventSpeedHzChanged(event, appliedSettings.selectedEvent)) {
    yield* put(VAMasterControllerActions.vaSettingApplied(['selectedEvent']));
  }
  // Marked bands have moved with the speed, as after a correction of the user's own.
  if (selectedEvent.speedHz !== null) yield* put(VAChangeSpeedActions.vaChangeSpeedSuccess());
}
