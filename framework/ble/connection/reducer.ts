import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { reducerOf } from '@/core/reducer';
import { BLEFrameworkMasterControllerActions } from '../master/actions';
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
  /** A connection was asked for but hasn't begun, because an earlier link is still being ended. */
  isWaiting: boolean;
  /** The latest connection that was asked for only serves to make a sensor blink. */
  isForWink: boolean;
  /** The present link only serves to make a sensor blink. */
  isWinkLink: boolean;
  /** The sensor of the latest connection that was asked for. */
  sensorId?: string;
  /** The sensor that the user is done with: it is connected again only when the user asks for it. */
  leftSensorId?: string;
}

const none: ConnectRequestState = { isWaiting: false, isForWink: false, isWinkLink: false };

/**
 * Tells links that the user asked for from those of a wink. A wink's link keeps its mark until the next link begins,
 * even if the user picks a sensor meanwhile.
 */
export const connectRequestReducer = reducerOf(none, on => {
  on(actions.connectDevice, (state, { device, isForWink }) => ({
    ...state,
    isWaiting: true,
    isForWink,
    sensorId: device.id,
    leftSensorId: isForWink ? state.leftSensorId : undefined,
  }));
  on(actions.leaveDevice, state => ({ ...state, leftSensorId: state.sensorId }));
  on(BLEFrameworkMasterControllerActions.startBleFrameworkModules, state => ({ ...state, leftSensorId: undefined }));
  on(actions.disconnectDevice, state => ({ ...state, isWaiting: false }));
  on(actions.updateConnectionState, (state, update) => {
    if (update.state === ConnectionStateType.CONNECTING)
      return { ...state, isWaiting: false, isWinkLink: state.isForWink };
    return update.state === ConnectionStateType.DISCONNECTED ? { ...state, isWinkLink: false } : state;
  });
});
