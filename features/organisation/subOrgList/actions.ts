/*
 * Defines the messages that a load of one organisation's sub-organisations passes through: a
 * request with the slug, then a list or a failure text, and a reset that carries nothing. Each
 * creator holds its type string, and a second object offers these strings under constant names.
 */
import { action } from '@/core/sagas/operation';
import type { SubOrganization } from '../types';

export const SubOrgListActions = {
  fetchSubOrgList: action('FEATURES/SUB_ORGANISATION/FETCH_LIST_PROGRESS', (slug: string) => ({ payload: { slug } })),
  fetchSubOrgListSuccess: action(
    'FEATURES/SUB_ORGANISATION/FETCH_LIST_SUCCESS',
    (payload: readonly SubOrganization[]) => ({ payload }),
  ),
  fetchSubOrgListFailure: action('FEATURES/SUB_ORGANISATION/FETCH_LIST_FAILURE', (payload: string) => ({ payload })),
  fetchSubOrgListReset: action('FEATURES/SUB_ORGANISATION/FETCH_LIST_RESET'),
};

/**
 * Read off the creators, so a renamed type can't leave the two objects apart.
 */
export const SubOrgListActionTypes = {
  FETCH_SUB_ORG_LIST_PROGRESS: SubOrgListActions.fetchSubOrgList.type,
  FETCH_SUB_ORG_LIST_SUCCESS: SubOrgListActions.fetchSubOrgListSuccess.type,
  FETCH_SUB_ORG_LIST_FAILURE: SubOrgListActions.fetchSubOrgListFailure.type,
  FETCH_SUB_ORG_LIST_RESET: SubOrgListActions.fetchSubOrgListReset.type,
} as const;
