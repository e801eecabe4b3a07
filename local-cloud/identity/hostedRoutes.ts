// The hosted pages, on which the people of a federated domain sign in at their own provider.
import { createHash, randomBytes } from 'node:crypto';
import { invalid } from '../core/errors';
import { isRecord } from '../core/fields';
import { page, redirect, Reply, route, type Route } from '../core/route';
import { inWorld } from '../core/world';
import { findAccount, type Account } from './accounts';
import { signInPage } from './hostedPage';
import { openSession } from './sessions';

const open = { open: true };

/**
 * What has to be remembered between the sign-in page and the token request, so that the second can
 * be held against the first. validUntil is in milliseconds.
 */
type Grant = { account: Account; challenge: string; redirectUri: string; validUntil: number };

/**
 * Keyed by the code that the app gets in its redirect.
 */
const grants = inWorld(() => new Map<string, Grant>());

/** The app's own scheme on phones, its page on this machine in browsers: anything else would hand codes to strangers. */
const isOurs = (address: string): boolean =>
  /^(zidurudevadedidiruv:\/\/amplify_oauth_\w+|http:\/\/(127\.0\.0\.1|localhost)(:\d+)?\/amplify_oauth_\w+)$/.test(
    address,
  );

/**
 * Puts the answer and the client's state on the redirect address, and throws when that address is
 * not registered. The state goes back unchanged, as the app compares it with the one it sent.
 */
const returnAddress = (query: URLSearchParams, answer: Record<string, string>): string => {
  const address = query.get('redirect_uri') ?? '';
  if (!isOurs(address)) throw invalid('The redirect address is not registered');
  return `${address}?${new URLSearchParams({ ...answer, state: query.get('state') ?? '' })}`;
};

/**
 * The keys are the values of 'as' that the sign-in page offers besides the people's addresses.
 */
const refusals: Record<string, { error: string; error_description: string }> = {
  uninvited: { error: 'invalid_request', error_description: 'PreSignUp failed with error User+not+invited' },
  refused: { error: 'access_denied', error_description: 'The provider refused the sign-in' },
};

/**
 * Keeps the challenge and the redirect address of this sign-in under a random code. The app has
 * 300,000 milliseconds, five minutes, to exchange it.
 */
const grantCode = (account: Account, query: URLSearchParams): string => {
  const code = randomBytes(24).toString('base64url');
  grants().set(code, {
    account,
    challenge: query.get('code_challenge') ?? '',
    redirectUri: query.get('redirect_uri') ?? '',
    validUntil: Date.now() + 300_000,
  });
  return code;
};

const oauthError = (error: string): Reply =>
  new Reply(400, JSON.stringify({ error }), { 'Content-Type': 'application/json' });

/**
 * Exchanges a code for tokens. An unknown, used or expired code and a wrong verifier all get the
 * same invalid_grant.
 */
const changeCode = (body: unknown): object => {
  const {
    code = '',
    code_verifier = '',
    redirect_uri,
    grant_type,
  } = (isRecord(body) ? body : {}) as Record<string, string>;
  const grant = grants().get(code);
  // Deleted before anything is checked, so a code is spent by the first attempt, even a failed
  // one.
  grants().delete(code);
  // The app sent this hash when it asked for the code and shows the verifier behind it only now,
  // so a code caught on the way is useless without the verifier.
  const challenge = createHash('sha256').update(code_verifier).digest('base64url');
  const isRight =
    grant && grant.challenge === challenge && grant.redirectUri === redirect_uri && grant.validUntil > Date.now();
  if (!isRight || grant_type !== 'authorization_code') return oauthError('invalid_grant');
  // The same tokens as after a password sign-in, renamed below to the field names of OAuth.
  const { IdToken, AccessToken, RefreshToken, ExpiresIn } = openSession(grant.account);
  return {
    id_token: IdToken,
    access_token: AccessToken,
    refresh_token: RefreshToken,
    expires_in: ExpiresIn,
    token_type: 'Bearer',
  };
};

export const routes: Route[] = [
  route(
    'oauth2',
    'GET',
    'authorize',
    ({ query }) => {
      // Called only for its check: an unregistered address is refused before the page is shown.
      // The address it returns is not used.
      returnAddress(query, {});
      return page(signInPage(query));
    },
    open,
  ),
  route(
    'login',
    'GET',
    'answer',
    ({ query }) => {
      // Looked up before the accounts, so the two failing choices go back to the app as an error
      // in the redirect and not as an error page here.
      const refusal = refusals[query.get('as') ?? ''];
      if (refusal) return redirect(returnAddress(query, refusal));
      const account = findAccount(query.get('as') ?? '');
      // Accounts with a password belong to the pool itself and cannot be opened through the
      // provider, where no password is asked for.
      if (!account || account.password) throw invalid('The provider does not know this person');
      return redirect(returnAddress(query, { code: grantCode(account, query) }));
    },
    open,
  ),
  route('oauth2', 'POST', 'token', ({ body }) => changeCode(body), open),
  route(
    'portal',
    'GET',
    'logout',
    ({ query }) => {
      const address = query.get('logout_uri') ?? '';
      // Checked directly, since the way back from a log-out carries neither a state nor an answer.
      if (!isOurs(address)) throw invalid('The log-out address is not registered');
      return redirect(address);
    },
    open,
  ),
];
