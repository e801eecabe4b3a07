import { action } from '@/core/sagas/operation';

/** Which optional features are on, for an organisation and each of its sub-organisations. */
export type OrgFeatureConfig = {
  suborg_uuid: string;
  /** A feature is on only with the text "true". */
  features: { unique_name: string; feature_config: string }[];
}[];

export const GetFeatureConfigActions = {
  fetchOrgFeatureConfig: action('FEATURES/ORG_SETTINGS/FEATURE_CONFIG/FETCH', (slug: string) => ({ slug })),
  fetchOrgFeatureConfigSuccess: action(
    'FEATURES/ORG_SETTINGS/FEATURE_CONFIG/FETCH/SUCCESS',
    (response: OrgFeatureConfig) => ({ response }),
  ),
  fetchOrgFeatureConfigFailure: action('FEATURES/ORG_SETTINGS/FEATURE_CONFIG/FETCH/FAILURE'),
  resetOrgFeatureConfig: action('FEATURES/ORG_SETTINGS/FEATURE_CONFIG/RESET'),
};

export const GetFeatureConfigActionTypes = {
  FETCH_ORG_FEATURE_CONFIG: GetFeatureConfigActions.fetchOrgFeatureConfig.type,
  FETCH_ORG_FEATURE_CONFIG_SUCCESS: GetFeatureConfigActions.fetchOrgFeatureConfigSuccess.type,
  FETCH_ORG_FEATURE_CONFIG_FAILURE: GetFeatureConfigActions.fetchOrgFeatureConfigFailure.type,
  RESET_ORG_FEATURE_CONFIG: GetFeatureConfigActions.resetOrgFeatureConfig.type,
} as const;
