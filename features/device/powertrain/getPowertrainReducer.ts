/*
 * Tracks the fetch of one powertrain record. Each step replaces the whole state, so the record
 * exists only after a success and is gone once another fetch starts or fails.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { GetPowertrainActions, type PowertrainRecord } from './actions';

interface GetPowertrainState {
  status: FetchStatus;
  powertrain?: PowertrainRecord;
}

const initialState: GetPowertrainState = { status: 'INIT' };

export const getPowertrain = reducerOf(initialState, on => {
  on(GetPowertrainActions.getPowertrain, () => ({ status: 'PROGRESS' }));
  on(GetPowertrainActions.getPowertrainSuccess, (_, { payload }) => ({ status: 'SUCCESS', powertrain: payload }));
  on(GetPowertrainActions.getPowertrainFailure, () => ({ status: 'ERROR' }));
});
