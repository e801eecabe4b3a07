/*
 * Keeps the organisation list beside the state of its fetch. A request or a failure moves `status`
 * alone, so the list fetched before stays readable; a success replaces both, with the records
 * sorted and linked.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import type { OrganizationRecord } from '../types';
import { OrgListActions } from './actions';
import { postProcessOrgsAndSuborgs } from './prepareOrgList';

export interface OrgListState {
  status: FetchStatus;
  orgList: readonly OrganizationRecord[];
}

export const orgList = reducerOf<OrgListState>({ status: 'INIT', orgList: [] }, on => {
  on(OrgListActions.fetchOrgList, state => ({ ...state, status: 'PROGRESS' }));
  on(OrgListActions.fetchOrgListSuccess, (_, { response }) => ({
    status: 'SUCCESS',
    orgList: postProcessOrgsAndSuborgs(response),
  }));
  on(OrgListActions.fetchOrgListFailure, state => ({ ...state, status: 'ERROR' }));
});
