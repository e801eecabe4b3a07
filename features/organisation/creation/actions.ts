/*
 * Defines the actions that request, conclude and reset the creation of an organisation or a
 * sub-organisation. The request creators wrap their argument as `payload`. An organisation's
 * outcome then carries `data` or `error`, while a sub-organisation's outcome carries nothing
 * beyond its type. Both constant maps read their strings from the creators, so each type is
 * written once and the two forms can't drift apart.
 */
import { action } from '@/core/sagas/operation';

export interface OrgCreateRequest {
  org_name: string;
  slug: string;
  country_code: string;
}

export interface SubOrgCreateRequest {
  /** The organisation that receives the sub-organisation. */
  orgSlug: string;
  subOrgName: string;
  subOrgSlug: string;
}

export const orgCreateActions = {
  createOrg: action('FEATURES/ORGANISATION/CREATE', (payload: OrgCreateRequest) => ({ payload })),
  createOrgSuccess: action('FEATURES/ORGANISATION/CREATE/SUCCESS', (data: unknown) => ({ data })),
  createOrgFailure: action('FEATURES/ORGANISATION/CREATE/FAILURE', (error: unknown) => ({ error })),
  resetCreateOrg: action('FEATURES/ORGANISATION/CREATE/RESET'),
};

export const ORG_CREATE_ACTIONS = {
  ORG_CREATE: orgCreateActions.createOrg.type,
  ORG_CREATE_SUCCESS: orgCreateActions.createOrgSuccess.type,
  ORG_CREATE_FAILURE: orgCreateActions.createOrgFailure.type,
  RESET_ORG_CREATE: orgCreateActions.resetCreateOrg.type,
} as const;

/**
 * `initSubOrg` carries what the creation starts from, and the reducer keeps it as `org`. The later
 * actions don't repeat it, so it has to be sent before `createSubOrg` if it is to be there.
 */
export const subOrgCreateActions = {
  initSubOrg: action('FEATURES/ORGANISATION/SUB_ORG/INIT', (payload: unknown) => ({ payload })),
  createSubOrg: action('FEATURES/ORGANISATION/SUB_ORG/CREATE', (payload: SubOrgCreateRequest) => ({ payload })),
  createSubOrgSuccess: action('FEATURES/ORGANISATION/SUB_ORG/SUCCESS'),
  createSubOrgFailure: action('FEATURES/ORGANISATION/SUB_ORG/FAILURE'),
  resetSubOrg: action('FEATURES/ORGANISATION/SUB_ORG/RESET'),
};

export const SUB_ORG_CREATE_ACTIONS = {
  SUB_ORG_INIT: subOrgCreateActions.initSubOrg.type,
  SUB_ORG_CREATE: subOrgCreateActions.createSubOrg.type,
  SUB_ORG_SUCCESS: subOrgCreateActions.createSubOrgSuccess.type,
  SUB_ORG_FAILURE: subOrgCreateActions.createSubOrgFailure.type,
  SUB_ORG_RESET: subOrgCreateActions.resetSubOrg.type,
} as const;
