// How two choices of an event, or of its narrowband, differ.
import { deepEqual } from '@/core/utils/deep';
import type { VAGroupedNarrowband, VASelectedEvent } from '../types';

export const noSelectedEvent: VASelectedEvent = { eventID: null, deviceID: null, nbDPID: null, speedHz: null };

export const getUpdatedSpeedSelectedEvent = (event: VASelectedEvent, speedHz: number | null): VASelectedEvent => ({
  ...event,
  speedHz,
});

const isSamePoint = (a: VASelectedEvent, b: VASelectedEvent) => a.eventID === b.eventID && a.nbDPID === b.nbDPID;

export const isOnlySelectedEventSpeedHzChanged = (a: VASelectedEvent, b: VASelectedEvent): boolean =>
  isSamePoint(a, b) && a.deviceID === b.deviceID && a.speedHz !== b.speedHz;

export const isOnlySpeedHzOrDeviceIDChanged = (a: VASelectedEvent, b: VASelectedEvent): boolean =>
  isSamePoint(a, b) && (a.deviceID !== b.deviceID || a.speedHz !== b.speedHz);

/** A group that was only built again draws the same trendline. */
export const isAllOrbitPlotRelatedNBKeysSame = (a: VAGroupedNarrowband, b: VAGroupedNarrowband): boolean =>
  a.name === b.name && a.nb_type === b.nb_type && deepEqual(a.deviceNBDataMap, b.deviceNBDataMap);
