/*
 * Keeps the sub-organisations together with the status of their load. A request and a failure
 * change the status alone, success replaces the list with a sorted copy, and a reset brings the
 * initial state back.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import type { SubOrganization } from '../types';
import { SubOrgListActions } from './actions';

export interface SubOrgListState {
  status: FetchStatus;
  subOrgList: readonly SubOrganization[];
}

const initial: SubOrgListState = { status: 'INIT', subOrgList: [] };

/** An entry without a name stays where the service put it. */
const byName = (a: SubOrganization, b: SubOrganization) => (a.name && b.name ? a.name.localeCompare(b.name) : 0);

/**
 * The array and its entries are copied first, because `sort` works in place and the payload is
 * readonly.
 */
export const getAtoZSortedSuborgList = (subOrgs: readonly SubOrganization[]): SubOrganization[] =>
  subOrgs.map(subOrg => ({ ...subOrg })).sort(byName);

export const subOrgListReducer = reducerOf(initial, on => {
  // The old list stays readable while a new one loads.
  on(SubOrgListActions.fetchSubOrgList, state => ({ ...state, status: 'PROGRESS' }));
  on(SubOrgListActions.fetchSubOrgListSuccess, (_, { payload }) => ({
    status: 'SUCCESS',
    subOrgList: getAtoZSortedSuborgList(payload),
  }));
  on(SubOrgListActions.fetchSubOrgListFailure, state => ({ ...state, status: 'ERROR' }));
  on(SubOrgListActions.fetchSubOrgListReset, () => initial);
});
