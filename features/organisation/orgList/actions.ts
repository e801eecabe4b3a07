/*
 * Defines the actions for fetching the list of organisations: the request carries nothing, a
 * success the records as `response`, and a failure a text.
 */
import { action } from '@/core/sagas/operation';
import type { OrganizationRecord } from '../types';

export const OrgListActions = {
  fetchOrgList: action('FEATURES/ORGANISATION/FETCH_LIST_PROGRESS'),
  fetchOrgListSuccess: action(
    'FEATURES/ORGANISATION/FETCH_LIST_SUCCESS',
    (response: readonly OrganizationRecord[]) => ({ response }),
  ),
  fetchOrgListFailure: action('FEATURES/ORGANISATION/FETCH_LIST_FAILURE', (error: string) => ({ error })),
};

/**
 * Read from the creators, so a changed type string reaches both forms.
 */
export const OrgListActionTypes = {
  FETCH_ORG_LIST_PROGRESS: OrgListActions.fetchOrgList.type,
  FETCH_ORG_LIST_SUCCESS: OrgListActions.fetchOrgListSuccess.type,
  FETCH_ORG_LIST_FAILURE: OrgListActions.fetchOrgListFailure.type,
} as const;
