/*
 * Keeps how far the opening of an analysis has come as a single status: PROGRESS from the start,
 * then SUCCESS or ERROR, and INIT again after a reset.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { VARouteParamHandlerActions as Actions } from './actions';

export interface VARouteParamHandlerState {
  status: FetchStatus;
}

const initial: VARouteParamHandlerState = { status: 'INIT' };

export const vaRouteParamHandlerReducer = reducerOf(initial, on => {
  on(Actions.startVARouteParamHandling, () => ({ status: 'PROGRESS' }));
  on(Actions.vaRouteParamHandlingSuccess, () => ({ status: 'SUCCESS' }));
  on(Actions.vaRouteParamHandlingFailure, () => ({ status: 'ERROR' }));
  on(Actions.resetVARouteParamHandling, () => initial);
});
