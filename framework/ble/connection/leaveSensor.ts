import type { Dispatch } from 'redux';
import type { StoreAction } from '@/core/reducer';
import { ConnectionManagerActions } from './actions';

/** Ends the link to a sensor that the user has turned down, or that was refused and told so. */
export const leaveSensor = (dispatch: Dispatch<StoreAction>): void => {
  dispatch(ConnectionManagerActions.leaveDevice());
  dispatch(ConnectionManagerActions.disconnectDevice());
};
