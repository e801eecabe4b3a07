import { type FetchStatus, reducerOf } from '@/core/reducer';
import type { RoleRecord } from '../types';
import { RoleListActions } from './actions';

const initialState: { status: FetchStatus; roles: readonly RoleRecord[] } = { status: 'INIT', roles: [] };

export const RolesDataReducer = reducerOf(initialState, on => {
  on(RoleListActions.fetchRoles, () => ({ status: 'PROGRESS', roles: [] }));
  on(RoleListActions.fetchRolesSuccess, (_, { payload }) => ({ status: 'SUCCESS', roles: payload }));
  on(RoleListActions.fetchRolesFailure, state => ({ ...state, status: 'ERROR' }));
  on(RoleListActions.resetState, () => initialState);
});
