import { settings } from '@/core/config/settings';
import type { AuthConfiguration } from '@/core/identity/types';
import { reducerOf } from '@/core/reducer';
import { configureActions } from './actions';

export interface AuthConfigState {
  status: 'INIT' | 'CONFIG_RECEIVED' | 'CONFIGURED' | 'ERROR';
  config: AuthConfiguration | null;
}

/** A phone that can't reach the organisation service still gets a user pool to sign in with. */
const builtInConfig: AuthConfiguration = {
  region: settings.AUTH_REGION,
  userPoolId: settings.AUTH_USER_POOL_ID,
  userPoolWebClientId: settings.AUTH_USER_POOL_WEB_CLIENT,
};

export const ConfigReducer = reducerOf<AuthConfigState>({ status: 'INIT', config: null }, on => {
  on(configureActions.requestConfigSuccess, (state, { payload }) => ({
    ...state,
    status: 'CONFIG_RECEIVED',
    config: payload,
  }));
  on(configureActions.requestConfigFailure, state => ({ ...state, status: 'CONFIG_RECEIVED', config: builtInConfig }));
  on(configureActions.configureAmplifySuccess, state => ({ ...state, status: 'CONFIGURED' }));
  on(configureActions.configureAmplifyFailure, state => ({ ...state, status: 'ERROR' }));
});
