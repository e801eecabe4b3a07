import { action } from '@/core/sagas/operation';

/** The current organisation as the service sends it; fields not named here travel along. */
export interface OrgDetailsRecord {
  name: string;
  slug: string;
  suborgs?: { name: string; slug: string }[];
}

export interface OrgUpdateRequest {
  name: string;
  url: string;
  slug: string;
}

export const OrgUpdateActions = {
  fetchOrgDetails: action('FEATURES/ORG_SETTINGS/ORG_UPDATE/FETCH', (slug: string) => ({ payload: { slug } })),
  orgDetailsSuccess: action('FEATURES/ORG_SETTINGS/ORG_UPDATE/FETCH/SUCCESS', (data: OrgDetailsRecord) => ({ data })),
  orgDetailsFailure: action('FEATURES/ORG_SETTINGS/ORG_UPDATE/FETCH/FAILURE'),
  orgDetailsReset: action('FEATURES/ORG_SETTINGS/ORG_UPDATE/RESET'),
  updateOrg: action('FEATURES/ORG_SETTINGS/ORG_UPDATE/UPDATE_ORG', (payload: OrgUpdateRequest) => ({ payload })),
  updateOrgSuccess: action('FEATURES/ORG_SETTINGS/ORG_UPDATE/UPDATE_ORG/SUCCESS', (data: OrgDetailsRecord) => ({
    data,
  })),
  updateOrgFailure: action('FEATURES/ORG_SETTINGS/ORG_UPDATE/UPDATE_ORG/FAILURE', (error: unknown) => ({ error })),
};

export const OrgUpdateActionTypes = {
  FETCH_ORG_DETAILS: OrgUpdateActions.fetchOrgDetails.type,
  ORG_DETAILS_SUCCESS: OrgUpdateActions.orgDetailsSuccess.type,
  ORG_DETAILS_FAILURE: OrgUpdateActions.orgDetailsFailure.type,
  RESET_ORG_DETAILS: OrgUpdateActions.orgDetailsReset.type,
  UPDATE_ORG: OrgUpdateActions.updateOrg.type,
  UPDATE_ORG_SUCCESS: OrgUpdateActions.updateOrgSuccess.type,
  UPDATE_ORG_FAILURE: OrgUpdateActions.updateOrgFailure.type,
} as const;
