// Asks the organisation service who signs in the addresses of a domain.
import { call, put, takeLatest } from 'typed-redux-saga';
import { recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { failureText, serverErrorCode } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import { toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { AuthProviderActions } from './actions';
import { noteLookedUpDomain } from './lookedUpDomain';

const unknownDomain = 'ORG-SERVICE__DOMAIN-DOES-NOT-EXIST';

/**
 * The domain is trimmed and then encoded, so " device.test " asks for domain=device.test, and a
 * "&" in the input cannot start another parameter.
 */
const readProvider = async (domain: string) => {
  const path = `orgs/id_provider?domain=${encodeURIComponent(domain.trim())}`;
  return recordOf<{ provider?: string }>(await httpGet(path, null, undefined, APIServices.HOST), { provider: text });
};

export function* getProviderSaga({ payload: domain }: ReturnType<typeof AuthProviderActions.getProviderForDomain>) {
  try {
    const { provider } = yield* call(readProvider, domain);
    // Noted before the success is put, so whoever reacts to the new state can already check which
    // domain it belongs to.
    noteLookedUpDomain(domain);
    yield* put(AuthProviderActions.handleProviderSuccess(provider));
  } catch (error) {
    console.error('RESPONSE API ERROR id_provider: ', describeError(error));
    // An unknown domain has no provider of its own: its users have a password here.
    if (serverErrorCode(error) === unknownDomain) {
      // This too is an answer about the domain, so it is noted just like a found provider.
      noteLookedUpDomain(domain);
      yield* put(AuthProviderActions.handleProviderSuccess());
      return;
    }
    const message = failureText(error, 'fetching login identity provider');
    yield* put(toast({ title: 'Login failed', message, kind: 'error' }));
    // No domain is noted on this path: the reducer keeps the earlier provider, and the noted
    // domain still matches it. The message reaches the user by the toast, as the reducer stores
    // only the status.
    yield* put(AuthProviderActions.handleProviderError(message));
  }
}

/**
 * A new lookup cancels the one still running, so a slow answer for an earlier domain cannot
 * replace the later one.
 */
export function* watchProviderSaga() {
  yield* takeLatest(AuthProviderActions.getProviderForDomain.type, getProviderSaga);
}
