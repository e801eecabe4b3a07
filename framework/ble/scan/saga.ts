// Scans while radio, location and connection allow it. Every action that could matter starts the scan anew.
import type { Task } from 'redux-saga';
import { cancel, fork, put, take } from 'typed-redux-saga';
import type { BleState } from '@/core/phone/bluetooth.types';
import { BLELocationActions, locationStatesForScanning, LocationStateTypes } from '../checks/actions';
import { ConnectionManagerActions, ConnectionStateType } from '../connection/actions';
import { queueOf } from '../queues';
import { ScanningHandlerActions, type ScanningFilter } from './actions';
import { ScanningTask } from './scanningTask';

const { updateBleState, updateLocationState } = BLELocationActions;
const { updateConnectionState } = ConnectionManagerActions;
const { setScanningCustomizations, setScanStop, scanDisabled, scanEnabled } = ScanningHandlerActions;

interface Facts {
  radio: BleState;
  location: LocationStateTypes;
  connection: ConnectionStateType;
  isStopped: boolean;
  isLostDeviceCheckEnabled: boolean;
  filter?: ScanningFilter;
}

/**
 * With the radio unknown no scan can start, so the first one waits at least for a report of
 * PoweredOn.
 */
const unknown: Facts = {
  radio: 'Unknown',
  location: LocationStateTypes.LOCATION_STATE_UNKNOWN,
  connection: ConnectionStateType.DISCONNECTED,
  isStopped: false,
  isLostDeviceCheckEnabled: true,
};

type Fact = ReturnType<
  | typeof updateBleState
  | typeof updateLocationState
  | typeof updateConnectionState
  | typeof setScanStop
  | typeof setScanningCustomizations
>;

/**
 * Returns a new object each time, so the shared starting facts are never changed.
 */
const learn = (facts: Facts, action: Fact): Facts => {
  switch (action.type) {
    case updateBleState.type:
      return { ...facts, radio: action.state };
    case updateLocationState.type:
      return { ...facts, location: action.state };
    case updateConnectionState.type:
      return { ...facts, connection: action.state };
    case setScanStop.type:
      return { ...facts, isStopped: action.isScanStopped };
    case setScanningCustomizations.type: {
      // An action without the flag turns the lost device check off, although it starts out on. One
      // without a filter removes the earlier filter, and ScanningTask then lets every sensor
      // through.
      const { isLostDeviceCheckEnabled = false, scanningFilterFunction: filter } = action;
      return { ...facts, isLostDeviceCheckEnabled, filter };
    }
  }
};

/**
 * A connection that is being made or stands also rules scanning out, so the list is not refreshed
 * until the link has ended.
 */
const isScanAllowed = ({ radio, location, connection, isStopped }: Facts) =>
  radio === 'PoweredOn' &&
  locationStatesForScanning.includes(location) &&
  connection === ConnectionStateType.DISCONNECTED &&
  !isStopped;

export function* watchBLEScanningHandlerSaga() {
  const news = yield* queueOf(
    updateLocationState,
    updateBleState,
    setScanningCustomizations,
    updateConnectionState,
    setScanStop,
  );
  let facts = unknown;
  let scan: Task | undefined;
  while (true) {
    facts = learn(facts, yield* take(news));
    if (isScanAllowed(facts)) {
      // The old scan has to end before the new one is forked, or two would report into the same
      // list. A fresh scan first waits a second, so three changes within 300 ms cancel two scans
      // that never reached the phone and start the radio once.
      if (scan) yield* cancel(scan);
      scan = yield* fork(ScanningTask(facts.isLostDeviceCheckEnabled, facts.filter));
      yield* put(scanEnabled());
      console.info('Scanning Enabled');
    } else if (scan) {
      // A scan that failed has already ended by itself, but its task is still kept here.
      // Cancelling it then does nothing, and the status still turns to disabled. Clearing the
      // variable keeps later changes from reporting that again.
      yield* cancel(scan);
      scan = undefined;
      yield* put(scanDisabled());
      console.info('Scanning Disabled');
    }
  }
}
