// The identity settings that the platform keeps for an organisation: fetched first, then applied.
import type { AuthConfiguration } from '@/core/identity/types';
import { action } from '@/core/sagas/operation';

export const configureActions = {
  requestConfigs: action('FEATURES/AUTH/CONFIGURE/REQUEST', (payload: string) => ({ payload })),
  requestConfigSuccess: action('FEATURES/AUTH/CONFIGURE/REQUEST/SUCCESS', (payload: AuthConfiguration) => ({
    payload,
  })),
  requestConfigFailure: action('FEATURES/AUTH/CONFIGURE/REQUEST/FAILURE', (payload: unknown) => ({ payload })),
  configureAmplify: action('FEATURES/AUTH/CONFIGURE/INIT', (payload: AuthConfiguration | null) => ({ payload })),
  configureAmplifySuccess: action('FEATURES/AUTH/CONFIGURE/SUCCESS'),
  configureAmplifyFailure: action('FEATURES/AUTH/CONFIGURE/ERROR', (payload: unknown) => ({ payload })),
};

export const CONFIGURE_ACTIONS = {
  AMPLIFY_CONFIG_REQUEST: configureActions.requestConfigs.type,
  AMPLIFY_REQUEST_SUCCESS: configureActions.requestConfigSuccess.type,
  AMPLIFY_REQUEST_FAILURE: configureActions.requestConfigFailure.type,
  AMPLIFY_CONFIG_INIT: configureActions.configureAmplify.type,
  AMPLIFY_CONFIG_SUCCESS: configureActions.configureAmplifySuccess.type,
  AMPLIFY_CONFIG_FAILURE: configureActions.configureAmplifyFailure.type,
} as const;
