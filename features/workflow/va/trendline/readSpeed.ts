// A link names an event without its speed, which then comes with the trendline.
import { put } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import type { VATrendlineSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { getUpdatedSpeedSelectedEvent, isOnlySelectedEventSpeedHzChanged } from '../controller/selectedEvent';
import { getVAMasterControllerState } from '../selectors';
import { isSameId } from '../sensors/deviceEntries';
import type { VASelectedEvent } from '../types';

const speedIn = (series: readonly VATrendlineSeries[], { eventID, deviceID }: VASelectedEvent): number | null => {
  for (const { eventIDs, speedHzList, ...line } of series) {
    const place = isSameId(line.deviceID, deviceID) ? eventIDs.findIndex(id => isSameId(id, eventID)) : -1;
    if (place >= 0) return speedHzList[place] ?? null;
  }
  return null;
};

export function* readSpeedOfEvent(series: readonly VATrendlineSeries[]) {
  const { qSettings, appliedSettings } = yield* selectState(getVAMasterControllerState);
  const { selectedEvent } = qSettings;
  const speedHz = selectedEvent.speedHz ?? speedIn(series, selectedEvent);
  if (speedHz === selectedEvent.speedHz) return;
  const event = getUpdatedSpeedSelectedEvent(selectedEvent, speedHz);
  yield* put(VAMasterControllerActions.modifyVASetting('selectedEvent', event));
  // Marks the speed as applied. Otherwise the next apply would send it to the cloud as a correction by the user.
  if (isOnlySelectedEventSpeedHzChanged(event, appliedSettings.selectedEvent)) {
    yield* put(VAMasterControllerActions.vaSettingApplied(['selectedEvent']));
  }
}
