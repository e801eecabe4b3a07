// Where a chosen event stands on the trendline.
import { put } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import type { VATrendlineSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import type { VAMasterControllerState } from '../controller/reducer';
import { noSelectedEvent } from '../controller/selectedEvent';
import { getVAMasterControllerState } from '../selectors';
import { isSameId } from '../sensors/deviceEntries';
import type { VASelectedEvent, VASettings } from '../types';

interface EventPoint {
  timeMs: number;
  speedHz: number | null;
}

export const findEvent = (
  series: readonly VATrendlineSeries[],
  { eventID, deviceID }: Pick<VASelectedEvent, 'eventID' | 'deviceID'>,
): EventPoint | undefined => {
  for (const line of series) {
    const place = isSameId(line.deviceID, deviceID) ? line.eventIDs.findIndex(id => isSameId(id, eventID)) : -1;
    const point = line.data[place];
    if (point) return { timeMs: point[0], speedHz: line.speedHzList[place] ?? null };
  }
  return undefined;
};

/** The peaks of narrowbands are those of the newest events, so in orders they count from the speed of these. */
export const speedOfNarrowbands = ({ qSettings, trendlineState }: VAMasterControllerState): number | null => {
  for (const { event_id: eventID, device_id: deviceID } of qSettings.deviceEvents) {
    const speedHz = findEvent(trendlineState.chartData, { eventID, deviceID })?.speedHz;
    if (speedHz) return speedHz;
  }
  return qSettings.selectedEvent.speedHz;
};

/**
 * Gives up an event that the new window leaves out. Otherwise its spectrum would stay below a trendline on which it can't
 * be found. The page of the trendline then picks the newest one. Must run before the trendline is emptied.
 */
export function* leaveEventOutside({ selectedEvent, dateTimeRange: { startTS, endTS } }: VASettings) {
  const { trendlineState } = yield* selectState(getVAMasterControllerState);
  const point = findEvent(trendlineState.chartData, selectedEvent);
  if (point && (point.timeMs < startTS || point.timeMs > endTS))
    yield* put(VAMasterControllerActions.modifyVASetting('selectedEvent', noSelectedEvent));
}
