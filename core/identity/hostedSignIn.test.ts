// Hosted sign-in against a fresh local cloud; a short function stands for the browser and the person in it.
import { RedirectionMode } from '@/core/config/enums';
import { eventInAppBrowserCancelled, nativeEventEmitter } from '@/core/config/events';
import type { Cloud } from '@/local-cloud/core/server';
import { startCloudForApp } from '@/test/cloud';
import type { AuthPageOutcome } from './authBrowser.types';
import type { AuthService as Service } from './AuthService';

/**
 * Plays the browser and the person in it; each test sets its own before it opens a sign-in.
 */
let visit: (url: string) => Promise<AuthPageOutcome>;
// The functions look up visit and leave only when they are called, so a test can exchange them
// after the modules have been loaded.
jest.mock('./authBrowser', () => ({
  pageRedirect: (url: string) => url,
  openAuthPage: (url: string) => visit(url),
  openSignOutPage: (url: string) => leave(url),
}));
let leave = async (_url: string): Promise<boolean> => true;

/**
 * The wait for a late redirect lasts until a test calls this, so no real time has to pass.
 */
let graceOver: () => void = () => undefined;
jest.mock('@/core/api/waitms', () => ({ waitms: () => new Promise<void>(resolve => (graceOver = resolve)) }));

let cloud: Cloud;
let auth: Service;
let openLink: (url: string) => Promise<void>;
const cancelled = jest.fn();

beforeAll(async () => {
  cloud = await startCloudForApp();
  const { AuthService } = await import('./AuthService');
  ({ openLink } = await import('@/core/phone/links'));
  auth = new AuthService();
  auth.configure({});
});
afterAll(() => cloud.close());
beforeEach(() => {
  cancelled.mockReset();
  nativeEventEmitter.addListener(eventInAppBrowserCancelled, cancelled);
});
afterEach(async () => {
  nativeEventEmitter.removeAllListeners(eventInAppBrowserCancelled);
  // The tests share one service and its storage, so each must begin with nobody signed in.
  await auth.signOutCurrentUser();
});

/** Presses one of the page's choices and gives where it leads. */
const choose = async (url: string, as: string): Promise<string> => {
  const page = await (await fetch(url)).text();
  // Expects href before id in the link, and turns the escaped ampersands back, without which the
  // query would be broken.
  const href = new RegExp(`href="([^"]*)" id="${as}"`).exec(page)![1]!.replace(/&#38;/g, '&');
  // The redirect leads to a link of the app, which fetch couldn't follow; only its address is
  // wanted.
  const answer = await fetch(new URL(href, url), { redirect: 'manual' });
  return answer.headers.get('location')!;
};

/**
 * A timer runs after the promise steps already queued, which is enough for whatever doesn't wait
 * for the network.
 */
const aMoment = () => new Promise(resolve => setTimeout(resolve, 0));

/** Gives the redirect once the app has been handed it. */
const signInAs = async (as: string, mode = RedirectionMode.SIGN_IN): Promise<string> => {
  // Resolves when the page has answered, which may be before the code has been changed into
  // tokens. Tests that need the session await getCurrentSession() afterwards.
  const address = await new Promise<string>(resolve => {
    visit = async url => {
      const answer = await choose(url, as);
      resolve(answer);
      return { kind: 'returned', url: answer };
    };
    auth.navigateToFederatedIdentityProvider('Sample-Sign-In', mode);
  });
  await aMoment();
  return address;
};

test('the redirect becomes a session, for which callers wait', async () => {
  await signInAs('someone@federated.test');
  expect((await auth.getCurrentSession()).idToken.payload.email).toBe('someone@federated.test');
});

test('whoever answers his invitation with another account at the provider stays who he is', async () => {
  await signInAs('someone@federated.test');
  await auth.getCurrentSession();
  // The invitation has a redirect of its own, and only there are the two email addresses compared.
  // The second session is refused, and the first stays stored.
  await signInAs('invited@federated.test', RedirectionMode.ACCEPT_INVITE);
  expect((await auth.getCurrentSession()).idToken.payload.email).toBe('someone@federated.test');
});

test('only an answer to an open sign-in may put words into a dialog', async () => {
  const { answersOwnSignIn } = await import('./hostedExchange');
  const { REDIRECT_SIGN_IN_URL } = await import('@/core/config/constants');
  const refusal = `${REDIRECT_SIGN_IN_URL}?error=access_denied&error_description=Call+us`;
  await openLink(refusal);
  expect(await answersOwnSignIn(refusal)).toBe(false);
  // With this outcome the opener does nothing more, so the sign-in stays open for the link that
  // follows.
  visit = async () => ({ kind: 'delivered' });
  auth.navigateToFederatedIdentityProvider('Sample-Sign-In', RedirectionMode.SIGN_IN);
  await aMoment();
  // The same link as before, without a state. It now counts as an answer because a sign-in is
  // open, though it could not sign anybody in.
  await openLink(refusal);
  expect(await answersOwnSignIn(refusal)).toBe(true);
});

test('nobody meets the session that the last one has left open at the provider', async () => {
  await signInAs('someone@federated.test');
  await auth.getCurrentSession();
  const visited: string[] = [];
  // Gives the number of pages visited so far, which is at least 1. So 'see(url) === 0' is false
  // and 'see(url) > 0' is true, and both note the visit.
  const see = (url: string) => visited.push(new URL(url).pathname);
  // The user closes the page before it has ended the session.
  leave = async url => see(url) === 0;
  await auth.signOutCurrentUser();
  leave = async url => see(url) > 0;
  await new Promise<void>(resolve => {
    visit = async url => {
      see(url);
      resolve();
      return { kind: 'delivered' };
    };
    auth.navigateToFederatedIdentityProvider('Sample-Sign-In', RedirectionMode.SIGN_IN);
  });
  // The first log-out page is the failed one at sign-out. The account stayed noted, so the next
  // sign-in closes its session before it opens the provider's page.
  expect(visited).toEqual(['/logout', '/logout', '/oauth2/authorize']);
});

test('a used redirect does not sign in again', async () => {
  const address = await signInAs('someone@federated.test');
  await auth.getCurrentSession();
  await auth.signOutCurrentUser();
  // The first use has removed the started sign-in, so the same link finds nothing that it could
  // answer.
  await openLink(address);
  await expect(auth.getCurrentSession()).rejects.toThrow('No current user');
});

test('a redirect that answers no sign-in of this app signs nobody in, and does not disturb one that is open', async () => {
  let page = '';
  visit = async url => {
    page = url;
    return { kind: 'delivered' };
  };
  auth.navigateToFederatedIdentityProvider('Sample-Sign-In', RedirectionMode.SIGN_IN);
  await aMoment();
  const foreign = new URL(page);
  // The page hands the state back in its redirect, so this one carries a real code but not the
  // state that the app has stored.
  foreign.searchParams.set('state', 'foreign');
  await openLink(await choose(foreign.toString(), 'someone@federated.test'));
  await expect(auth.getCurrentSession()).rejects.toThrow('No current user');

  // The foreign link has left the stored sign-in alone, so the right redirect still completes it.
  await openLink(await choose(page, 'someone@federated.test'));
  await expect(auth.getCurrentSession()).resolves.toBeTruthy();
});

test('a refusal at the provider leaves nobody signed in', async () => {
  expect(await signInAs('uninvited')).toContain('error=');
  await expect(auth.getCurrentSession()).rejects.toThrow('No current user');
  // The page did return, with an error in its link, and that is not a cancellation.
  expect(cancelled).not.toHaveBeenCalled();
});

test('a closed page is reported once, with the redirect it was opened for', async () => {
  visit = async () => ({ kind: 'cancelled', isSure: true });
  auth.navigateToFederatedIdentityProvider('Sample-Sign-In', RedirectionMode.SIGN_IN);
  await aMoment();
  // Comparing the whole list of calls also proves that there was just one.
  expect(cancelled.mock.calls).toEqual([[{ redirectUrl: 'zidurudevadedidiruv://amplify_oauth_signin' }]]);
});

test('a redirect that comes shortly after the page seemed closed wins', async () => {
  let page = '';
  visit = async url => {
    page = url;
    // An unsure closing makes the app wait before it reports, and here that wait ends only with
    // graceOver().
    return { kind: 'cancelled', isSure: false };
  };
  auth.navigateToFederatedIdentityProvider('Sample-Sign-In', RedirectionMode.SIGN_IN);
  await aMoment();
  await openLink(await choose(page, 'someone@federated.test'));
  await expect(auth.getCurrentSession()).resolves.toBeTruthy();
  // The wait ends after the redirect has closed the sign-in, so there is nothing left to report.
  graceOver();
  await aMoment();
  expect(cancelled).not.toHaveBeenCalled();
});
