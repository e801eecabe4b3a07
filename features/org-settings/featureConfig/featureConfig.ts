// Which optional features are on, for the organisation and each of its sub-organisations.
import { list, listOf, record, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { httpGet } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';

export type OrgFeatureConfig = {
  suborg_uuid: string;
  /** A feature is on only with the text "true". */
  features: { unique_name: string; feature_config: string }[];
}[];

const base = 'FEATURES/ORG_SETTINGS/FEATURE_CONFIG';

export const GetFeatureConfigActions = {
  fetchOrgFeatureConfig: action(`${base}/FETCH`, (slug: string) => ({ slug })),
  fetchOrgFeatureConfigSuccess: action(`${base}/FETCH/SUCCESS`, (response: OrgFeatureConfig) => ({ response })),
  fetchOrgFeatureConfigFailure: action(`${base}/FETCH/FAILURE`),
  resetOrgFeatureConfig: action(`${base}/RESET`),
};
const Actions = GetFeatureConfigActions;

export const GetFeatureConfigActionTypes = {
  FETCH_ORG_FEATURE_CONFIG: Actions.fetchOrgFeatureConfig.type,
  FETCH_ORG_FEATURE_CONFIG_SUCCESS: Actions.fetchOrgFeatureConfigSuccess.type,
  FETCH_ORG_FEATURE_CONFIG_FAILURE: Actions.fetchOrgFeatureConfigFailure.type,
  RESET_ORG_FEATURE_CONFIG: Actions.resetOrgFeatureConfig.type,
} as const;

const place = { suborg_uuid: text, features: list(record({ unique_name: text, feature_config: text })) };

const features = question({
  asks: Actions.fetchOrgFeatureConfig,
  answers: Actions.fetchOrgFeatureConfigSuccess,
  fails: Actions.fetchOrgFeatureConfigFailure,
  forgets: Actions.resetOrgFeatureConfig,
  send: async ({ slug }) =>
    listOf<OrgFeatureConfig[number]>(
      await httpGet(`orgs/${slug}/org_features`, null, undefined, APIServices.HOST),
      place,
    ),
});

export const watchGetFeatureConfig = features.watch;
export const getFeatureConfigReducer = features.slice<{ featureConfig?: OrgFeatureConfig }>({}, ({ response }) => ({
  featureConfig: response,
}));
