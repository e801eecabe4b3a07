/*
 * Keeps the list of orphan groups together with the state of the request that reads it. Asking and
 * failing change the status alone, so an older list stays in the store; success replaces both.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { OrphanGroupActions, type OrphanGroupRecord } from './actions';

const initialState: { status: FetchStatus; orphanGroupList: readonly OrphanGroupRecord[] } = {
  status: 'INIT',
  orphanGroupList: [],
};

export const orphanGroupListReducers = reducerOf(initialState, on => {
  on(OrphanGroupActions.getOrphanGroupList, state => ({ ...state, status: 'PROGRESS' }));
  on(OrphanGroupActions.orphanGroupListSuccess, (_, { data }) => ({ status: 'SUCCESS', orphanGroupList: data }));
  on(OrphanGroupActions.orphanGroupListFailure, state => ({ ...state, status: 'ERROR' }));
  on(OrphanGroupActions.resetOrphanGroupList, () => initialState);
});
