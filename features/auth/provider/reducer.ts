/*
 * Holds what is known about who signs in the users of a domain. A lookup moves the status to
 * FETCHING and then to READY or ERROR; a reset returns to the start. The provider's type and name
 * change only with a success or a reset, so during a lookup they may still belong to an earlier
 * domain.
 */
import { reducerOf } from '@/core/reducer';
import { AuthProviderActions } from './actions';

export enum PROVIDER_STATUS {
  INIT,
  FETCHING,
  READY,
  ERROR,
}

export interface AuthProviderState {
  status: PROVIDER_STATUS;
  /** "normal" users sign in with a password, "federated" ones at the provider of that name. */
  providerType: 'normal' | 'federated';
  providerName: string;
}

const initial: AuthProviderState = { status: PROVIDER_STATUS.INIT, providerType: 'normal', providerName: '' };

export const provider = reducerOf<AuthProviderState>(initial, on => {
  on(AuthProviderActions.getProviderForDomain, state => ({ ...state, status: PROVIDER_STATUS.FETCHING }));
  // "Sample" gives a federated user with that provider name; undefined or null gives a normal one.
  on(AuthProviderActions.handleProviderSuccess, (_, { payload }) => ({
    status: PROVIDER_STATUS.READY,
    providerType: payload ? 'federated' : 'normal',
    providerName: payload ?? '',
  }));
  on(AuthProviderActions.handleProviderError, state => ({ ...state, status: PROVIDER_STATUS.ERROR }));
  on(AuthProviderActions.resetProviderState, () => initial);
});
