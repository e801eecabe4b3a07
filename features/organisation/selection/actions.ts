/*
 * Defines the steps of a change of organisation and the two cases in which none is selected. A
 * switch and its success carry the whole entry, so the reducer can store it without a lookup. The
 * constants take their values from the creators, which keeps both in step.
 */
import { action } from '@/core/sagas/operation';
import type { OrgEntry } from '../types';

export const OrgSelectActions = {
  switchOrg: action('FEATURES/ORGANISATION/SWITCH_INIT', (payload: OrgEntry) => ({ payload })),
  switchOrgSuccess: action('FEATURES/ORGANISATION/SWITCH_SUCCESS', (payload: OrgEntry) => ({ payload })),
  switchOrgFailure: action('FEATURES/ORGANISATION/SWITCH_FAILED', (error: string) => ({ error })),
  selectOrg: action('FEATURES/ORGANISATION/SWITCH/SELECT_ORG'),
  noOrgFound: action('FEATURES/ORGANISATION/SWITCH/NO_ORG_FOUND'),
};

export const OrgSelectorActionTypes = {
  SWITCH_ORG_INIT: OrgSelectActions.switchOrg.type,
  SWITCH_ORG_SUCCESS: OrgSelectActions.switchOrgSuccess.type,
  SWITCH_ORG_FAILED: OrgSelectActions.switchOrgFailure.type,
  SWITCH_ORG_SELECT: OrgSelectActions.selectOrg.type,
  NO_ORG_FOUND: OrgSelectActions.noOrgFound.type,
} as const;
