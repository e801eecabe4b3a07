import { type FetchStatus, reducerOf } from '@/core/reducer';
import { GetFeatureConfigActions as Actions, type OrgFeatureConfig } from './actions';

const initialState: { status: FetchStatus; featureConfig?: OrgFeatureConfig } = { status: 'INIT' };

/** Another organisation's features never count: the former ones are dropped as soon as new ones are asked for. */
export const getFeatureConfigReducer = reducerOf(initialState, on => {
  on(Actions.fetchOrgFeatureConfig, () => ({ status: 'PROGRESS' }));
  on(Actions.fetchOrgFeatureConfigSuccess, (_, { response }) => ({ status: 'SUCCESS', featureConfig: response }));
  on(Actions.fetchOrgFeatureConfigFailure, state => ({ ...state, status: 'ERROR' }));
  on(Actions.resetOrgFeatureConfig, () => initialState);
});
