// How two choices of an event, or of its narrowband, differ.
import { deepEqual } from '@/core/utils/deep';
import type { VAGroupedNarrowband, VASelectedEvent } from '../types';

export const noSelectedEvent: VASelectedEvent = { eventID: null, deviceID: null, nbDPID: null, speedHz: null };

export const getUpdatedSpeedSelectedEvent = (event: VASelectedEvent, speedHz: number | null): VASelectedEvent => ({
  ...event,
  speedHz,
});

/** Each axis of a sensor has its own point of the same event. */
export const isSameEvent = (a: VASelectedEvent, b: VASelectedEvent): boolean =>
  a.eventID === b.eventID && a.deviceID === b.deviceID;

/** A tap on the chosen event keeps its speed: the trendline may still hold the speed from before a correction. */
export const tappedEvent = (chosen: VASelectedEvent, tapped: VASelectedEvent): VASelectedEvent =>
  isSameEvent(chosen, tapped) ? getUpdatedSpeedSelectedEvent(tapped, chosen.speedHz ?? tapped.speedHz) : tapped;

const isSamePoint = (a: VASelectedEvent, b: VASelectedEvent) => a.eventID === b.eventID && a.nbDPID === b.nbDPID;

export const isOnlySelectedEventSpeedHzChanged = (a: VASelectedEvent, b: VASelectedEvent): boolean =>
  isSamePoint(a, b) && a.deviceID === b.deviceID && a.speedHz !== b.speedHz;

export const isOnlySpeedHzOrDeviceIDChanged = (a: VASelectedEvent, b: VASelectedEvent): boolean =>
  isSamePoint(a, b) && (a.deviceID !== b.deviceID || a.speedHz !== b.speedHz);

/** Whether both groups draw the same trendline, although they were built separately. */
export const isAllOrbitPlotRelatedNBKeysSame = (a: VAGroupedNarrowband, b: VAGroupedNarrowband): boolean =>
  a.name === b.name && a.nb_type === b.nb_type && deepEqual(a.deviceNBDataMap, b.deviceNBDataMap);
