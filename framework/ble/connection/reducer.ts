import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { reducerOf } from '@/core/reducer';
import { ConnectionManagerActions as actions, ConnectionStateType } from './actions';

interface ConnectionManagerState {
  state: ConnectionStateType;
  device?: BLEDevice;
  /** The last failure, until the next change of state. */
  error?: unknown;
}

export const ConnectionManagerReducer = reducerOf<ConnectionManagerState>(
  { state: ConnectionStateType.DISCONNECTED },
  on => {
    on(actions.updateConnectionState, (_, { state, device }) => ({ state, device }));
    on(actions.connectionManagerError, (state, { error }) => ({ ...state, error }));
  },
);

interface ConnectRequestState {
  /** A connect was asked for and hasn't begun: an earlier link is still being ended. */
  isWaiting: boolean;
  /** The latest connect only makes a sensor wink. */
  isForWink: boolean;
  /** And so does the link that is there now. */
  isWinkLink: boolean;
}

const none: ConnectRequestState = { isWaiting: false, isForWink: false, isWinkLink: false };

/** Whose link it is: until the next one begins, a wink's link stays the wink's, whatever was picked meanwhile. */
export const connectRequestReducer = reducerOf(none, on => {
  on(actions.connectDevice, (state, { isForWink }) => ({ ...state, isWaiting: true, isForWink }));
  on(actions.disconnectDevice, state => ({ ...state, isWaiting: false }));
  on(actions.updateConnectionState, (state, update) => {
    if (update.state === ConnectionStateType.CONNECTING)
      return { ...state, isWaiting: false, isWinkLink: state.isForWink };
    return update.state === ConnectionStateType.DISCONNECTED ? { ...state, isWinkLink: false } : state;
  });
});
