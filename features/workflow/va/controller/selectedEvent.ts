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

/** A tap corrects no speed: the line under the finger may still tell the one from before a correction. */
export const tappedEvent = (chosen: VASelectedEvent, tapped: VASelectedEvent): VASelectedEvent =>
  isSameEvent(chosen, tapped) ? getUpdatedSpeedSelectedEvent(tapped, chosen.speedHz ?? tapped.speedHz) : tapped;

const isSamePoint = (a: VASelectedEvent, b: VASelectedEvent) => a.eventID === b.eventID && a.nbDPID === b.nbDPID;

export const isOnlySelectedEventSpeedHzChanged = (a: VASelectedEvent, b: VASelectedEvent): boolean =>
  isSamePoint(a, b) && a.deviceID === b.deviceID && a.speedHz !== b.speedHz;

export const isOnlySpeedHzOrDeviceIDChanged = (a: VASelectedEvent, b: VASelectedEvent): boolean =>
  isSamePoint(a, b) && (a.deviceID !== b.deviceID || a.speedHz !== b.speedHz);

/** A group that was only built again draws the same trendline. */
export const isAllOrbitPlotRelatedNBKeysSame = (a: VAGroupedNarrowband, b: VAGroupedNarrowband): boolean =>
  a.name === b.name && a.nb_type === b.nb_type && deepEqual(a.deviceNBDataMap, b.deviceNBDataMap);
