/*
 * Turns the callbacks of followRadio and followLocation into store updates. Each generator opens a
 * queue, puts one action per report in the order taken, and closes the queue however it ends.
 */
import { call, put, take } from 'typed-redux-saga';
import { describeError } from '@/core/logging/describeError';
import type { BleState } from '@/core/phone/bluetooth.types';
import { getOrCreateManager } from '../manager';
import { eventQueue } from '../queues';
import { BLELocationActions, type LocationStateTypes } from './actions';
import { followLocation } from './locationState';
import { followRadio } from './radioReports';

/** Runs until it is cancelled. */
export function* initiateBLEPermissionAndStateListener() {
  const reports = yield* call(() => eventQueue<BleState>(report => followRadio(getOrCreateManager(), report)));
  try {
    while (true) yield* put(BLELocationActions.updateBleState(yield* take(reports)));
  } catch (error) {
    // A failure ends the radio's watch with a warning only; cancellation skips this block and goes
    // straight to finally.
    console.warn('BLE Status checking error: ', describeError(error));
  } finally {
    reports.close();
  }
}

/** Runs until it is cancelled. */
export function* initiateLocationPermissionAndStateListener() {
  const reports = yield* call(() =>
    eventQueue<{ state: LocationStateTypes }>(r => followLocation(state => r({ state }))),
  );
  try {
    // Nothing catches here, so an error also ends the saga that forked this listener.
    while (true) yield* put(BLELocationActions.updateLocationState((yield* take(reports)).state));
  } finally {
    reports.close();
  }
}
