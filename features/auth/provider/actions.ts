// Who signs in the addresses of an e-mail domain.
import { action } from '@/core/sagas/operation';

/**
 * A success without a provider is a valid answer: the reducer then takes the domain's users for
 * "normal" ones, who sign in with a password.
 */
export const AuthProviderActions = {
  getProviderForDomain: action('FEATURES/AUTH/PROVIDER/GET', (payload: string) => ({ payload })),
  handleProviderSuccess: action('FEATURES/AUTH/PROVIDER/GET/SUCCESS', (payload?: string | null) => ({ payload })),
  handleProviderError: action('FEATURES/AUTH/PROVIDER/GET/FAILURE', (error: string) => ({ error })),
  resetProviderState: action('FEATURES/AUTH/PROVIDER/RESET'),
};

/**
 * The types are read from the creators above, so a renamed action cannot leave an old string
 * behind here.
 */
export const AUTH_PROVIDER_ACTIONS = {
  GET_AUTH_PROVIDER: AuthProviderActions.getProviderForDomain.type,
  AUTH_PROVIDER_SUCCESS: AuthProviderActions.handleProviderSuccess.type,
  AUTH_PROVIDER_FAILURE: AuthProviderActions.handleProviderError.type,
  RESET_AUTH_PROVIDER: AuthProviderActions.resetProviderState.type,
} as const;
