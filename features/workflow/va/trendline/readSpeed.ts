// A link names an event without its speed, which then comes with the trendline.
import { put } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import type { VATrendlineSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { getUpdatedSpeedSelectedEvent, isOnlySelectedEventSpeedHzChanged } from '../controller/selectedEvent';
import { getVAMasterControllerState } from '../selectors';
import { findEvent } from './eventOnTrendline';

export function* readSpeedOfEvent(series: readonly VATrendlineSeries[]) {
  const { qSettings, appliedSettings } = yield* selectState(getVAMasterControllerState);
  const { selectedEvent } = qSettings;
  const speedHz = selectedEvent.speedHz ?? findEvent(series, selectedEvent)?.speedHz ?? null;
  if (speedHz === selectedEvent.speedHz) return;
  const event = getUpdatedSpeedSelectedEvent(selectedEvent, speedHz);
  yield* put(VAMasterControllerActions.modifyVASetting('selectedEvent', event));
  // Marks the speed as applied. Otherwise the next apply would send it to the cloud as a correction by the user.
  if (isOnlySelectedEventSpeedHzChanged(event, appliedSettings.selectedEvent)) {
    yield* put(VAMasterControllerActions.vaSettingApplied(['selectedEvent']));
  }
}
