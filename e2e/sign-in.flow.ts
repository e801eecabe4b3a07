/*
 * Signs in, signs out and comes back in the ways a user can meet: with a password, through an
 * outside provider, by a redirect link and after a reload. The flows check three sides at once:
 * what the screen says, which requests the cloud has recorded and what is left in local storage.
 * Faults set on the cloud stand for expired sessions, lost answers and slow ones. Such a fault is
 * set before the step that is to run into it.
 */
import type { Page } from 'playwright-core';
import { closeToast, eventually, expectNoText, expectText, flow, PASSWORD, signIn } from './harness';
import { sidebar } from './harness/menu';
import { loginField, submitEmail, submitPassword } from './harness/signIn';
import { storeText } from './harness/store';

flow(
  'a mistyped password is refused, the right one signs in, and a reload keeps the session',
  async ({ open, cloud, picture }) => {
    const page = await open();
    // Collecting starts before the first password is typed, so the search for clear passwords
    // below covers the console from the beginning.
    const lines: string[] = [];
    page.on('console', line => lines.push(line.text()));
    await picture(page, 'auth-email-phone');
    await signIn(page, 'admin@acme.test', 'Mistyped-pass-1');
    await expectText(page, 'Email address or password is incorrect');
    await picture(page, 'auth-refused-phone');
    // The address is kept after the refusal, so just the password is given again.
    await submitPassword(page);
    await loginField(page, 'INPUT_PASSWORD').waitFor({ state: 'detached' });
    // The anchors keep out longer paths such as orgs/acme/devices. A request without a bearer
    // would not prove that somebody is signed in.
    await eventually('the organisations are asked for with a bearer', async () =>
      (await cloud.requests('GET', /^orgs$/)).some(({ hasBearer }) => hasBearer),
    );

    await page.reload();
    await eventually(
      'the organisations are asked for again',
      async () => (await cloud.requests('GET', /^orgs$/)).length > 1,
    );
    if (await loginField(page, 'INPUT_EMAIL').isVisible()) throw new Error('The reload asks to sign in again');

    const kept = await page.evaluate(() => JSON.stringify(window.localStorage));
    const asked = JSON.stringify(await cloud.requests());
    // The refused password is looked for as well as the right one. Each is searched in local
    // storage, in the recorded requests and in the console, and the error names the place but not
    // the password.
    for (const password of [PASSWORD, 'Mistyped-pass-1']) {
      for (const [place, text] of Object.entries({ kept, asked, lines: lines.join('\n') })) {
        if (text.includes(password)) throw new Error(`A password stands in clear: ${place}`);
      }
    }

    // Ended elsewhere while the app was closed.
    await cloud.fault({ service: 'userpool', path: '', status: 400, body: { __type: 'NotAuthorizedException' } });
    await page.reload();
    await expectText(page, 'Your session has ended. Please log in again.');
    await loginField(page, 'INPUT_EMAIL').waitFor();
  },
);

flow('every account that can not sign in is told why', async ({ open, picture }) => {
  const page = await open({ size: 'tablet' });
  const refusals: [account: string, message: string][] = [
    ['unconfirmed@acme.test', 'Account is not verified, click Resend Verification'],
    ['reset@acme.test', 'Password Reset is yet'],
    ['stranger@acme.test', 'User does not exist'],
  ];
  for (const [account, message] of refusals) {
    await signIn(page, account);
    await expectText(page, message);
    await picture(page, `auth-${account}`);
    // Going back returns to the address field, where the next account of the list begins.
    await loginField(page, 'BTN_BACK').click();
  }
});

flow('a challenge that no screen answers leaves the sign-in usable', async ({ open, cloud }) => {
  const page = await open();
  // Counts the calls to the user pool since the start of the flow, which is why each round below
  // compares with its own earlier count.
  const poolCalls = async () => (await cloud.requests('POST')).filter(({ service }) => service === 'userpool').length;
  for (const account of ['mfa@acme.test', 'authenticator@acme.test', 'new@acme.test']) {
    const before = await poolCalls();
    await signIn(page, account);
    // A sign-in makes at least two calls to the pool before its challenge is known. With 2 calls
    // made before, the wait ends at 4.
    await eventually(`${account} is challenged`, async () => (await poolCalls()) >= before + 2);
    await loginField(page, 'BTN_BACK').click();
  }
  // An ordinary account on the same page shows that the three abandoned challenges have left
  // nothing behind that blocks a sign-in.
  await signIn(page, 'user@acme.test');
  await loginField(page, 'INPUT_PASSWORD').waitFor({ state: 'detached' });
});

const openProvider = async (page: Page) => {
  // The wait has to begin before the address is sent, or a window that opens quickly would be
  // missed. It is therefore not awaited until after the submit.
  const opening = page.waitForEvent('popup');
  await submitEmail(page, 'someone@federated.test');
  const provider = await opening;
  await provider.getByText('Sign in as').waitFor();
  return provider;
};

/** The window opens after an answer of the cloud, and browsers block those that come too long after the press. */
const refuseWindows = (page: Page) =>
  page.evaluate(() => {
    // Keeps the real function and puts it back at the first call. That one call returns null, as
    // in a browser that blocks the window, and the next one opens normally.
    const openWindow = window.open;
    window.open = () => {
      window.open = openWindow;
      return null;
    };
  });

flow(
  'signs in at the provider of the address, after a blocked and a closed window and a refusal',
  async ({ open, picture, cloud }) => {
    const page = await open();
    await refuseWindows(page);
    await submitEmail(page, 'someone@federated.test');
    await expectText(page, 'User sign in was cancelled');
    // The same message is expected again after the closed window. If this toast stayed, the second
    // check would pass on the old one.
    await closeToast(page, 'User sign in was cancelled');
    await (await openProvider(page)).close();
    await expectText(page, 'User sign in was cancelled');

    await (await openProvider(page)).getByText('Somebody who was not invited').click();
    await expectText(page, 'Invalid User');
    await picture(page, 'auth-uninvited');
    await page.getByText('Ok', { exact: true }).click();
    await expectNoText(page, 'Invalid User');

    await (await openProvider(page)).getByText('Refused by the provider').click();
    await expectText(page, 'Authentication Failed');
    await page.getByText('Ok', { exact: true }).click();

    // After three failed attempts on the same page the fourth must go through, so none of them may
    // leave a half-finished sign-in behind.
    await (await openProvider(page)).getByText('someone@federated.test').click();
    await eventually('the federated user asks for his organisations', async () =>
      (await cloud.requests('GET', /^orgs$/)).some(({ hasBearer }) => hasBearer),
    );
    await loginField(page, 'INPUT_EMAIL').waitFor({ state: 'detached' });
  },
);

flow('a redirect that this app did not ask for signs nobody in', async ({ open, picture }) => {
  // The app has started no sign-in here, so it has no state of its own that could match the one in
  // the link.
  const page = await open({ link: 'zidurudevadedidiruv://amplify_oauth_signin?code=stolen&state=foreign' });
  await expectText(page, 'Authentication Failed');
  await picture(page, 'auth-foreign');
  await page.getByText('Ok', { exact: true }).click();
  await loginField(page, 'INPUT_EMAIL').waitFor();
});

flow('the answer of a provider signs in although the phone has ended the app meanwhile', async ({ open }) => {
  const page = await open({ size: 'tablet' });
  const provider = await openProvider(page);
  // The link is read and not pressed, because pressing it would carry the answer straight to the
  // waiting app. A relative href is resolved against the provider's page.
  const choice = new URL(
    (await provider.getByText('someone@federated.test').getAttribute('href')) ?? '',
    provider.url(),
  );
  // With no redirects followed, the response itself is returned, and its location header still
  // holds the answer of the provider.
  const { location = '' } = (await page.request.get(choice.href, { maxRedirects: 0 })).headers();
  const answer = new URL(location);
  // Leaving the page ends the running app and all it had in memory. What it needs to accept the
  // answer must therefore have been stored before.
  await page.goto('about:blank');
  // The answer's query is passed on unchanged inside the app's own link. Encoding keeps its
  // question mark and ampersands from being read as part of the outer address.
  await page.goto(
    `${answer.origin}/?link=${encodeURIComponent(`zidurudevadedidiruv://amplify_oauth_signin${answer.search}`)}`,
  );
  await expectText(page, 'Finn');

  await sidebar(page, 'LOG_OUT_ITEM').click();
  await page.getByTestId('SRC/CONFIG/LOGOUT_DIALOG/BTN_YES').click();
  await loginField(page, 'INPUT_EMAIL').fill('user@acme.test');
  // The answer has been used up by now. After the log-out it must not be tried a second time,
  // which would end in this message.
  await expectNoText(page, 'Authentication Failed');
});

const stored = (page: Page) => page.evaluate(() => JSON.stringify(window.localStorage));

/** The cloud must still be told that the session has ended, and needs its token for that. */
const isOnlyEndLeft = async (page: Page) => {
  // Key and value are joined into one text, so the pattern below finds a trace of the user in
  // either of them.
  const left = Object.entries(JSON.parse(await stored(page)) as Record<string, string>).map(entry => entry.join(' '));
  const found = left.filter(entry => /VTAWSStorage|eyJ|LAST_USER_ROLE/.test(entry));
  // Exactly one entry may match, and it has to be the one for ended sessions. An empty result
  // fails as well, for then the cloud could no longer be told.
  return found.length === 1 && found[0]!.includes('endedSessions');
};

flow('a log-out leaves nothing of the user, also when the cloud is gone', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  const logOut = async () => {
    await sidebar(page, 'LOG_OUT_ITEM').click();
    await expectText(page, 'Are you sure you want to log out?');
    await picture(page, 'auth-log-out');
    await page.getByTestId('SRC/CONFIG/LOGOUT_DIALOG/BTN_YES').click();
    await loginField(page, 'INPUT_EMAIL').waitFor();
  };
  // Without a registered token the log-out would have nothing to take back, and the check for the
  // DELETE would depend on timing.
  await eventually(
    'the push token is registered',
    async () => (await cloud.requests('POST', 'notif_token')).length > 0,
  );
  await logOut();
  // Looked at once, without waiting: the request must have been made by the time the sign-in
  // screen is back.
  if ((await cloud.requests('DELETE', 'notif_token')).length !== 1) throw new Error('The push token stays registered');
  await eventually(
    'nothing of the user in storage',
    async () => !/VTAWSStorage|admin@acme|FCM_TOKEN|eyJ/.test(await stored(page)),
  );
  // Case is ignored, so the organisation is found by its name as well as by its slug.
  if (/acme|eyJ/i.test(await storeText(page))) throw new Error('The store still knows the user');
  if ((await loginField(page, 'INPUT_EMAIL').inputValue()) !== '')
    throw new Error('The next user reads the address of the last one');

  await signIn(page, 'user@acme.test');
  await expectText(page, 'Uma');
  // Both the push token and the user pool now get no answer. The second log-out must reach the
  // sign-in screen all the same and keep just what is needed to end the session later.
  await cloud.fault({ path: 'notif_token', drop: true });
  await cloud.fault({ service: 'userpool', path: '.*', drop: true });
  await logOut();
  await eventually('only the session that is still to be ended', () => isOnlyEndLeft(page));
});

flow('a log-out ends also when the network drops half-way', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await eventually(
    'the push token is registered',
    async () => (await cloud.requests('POST', 'notif_token')).length > 0,
  );
  // Holds the answer back for a minute, so that the log-out is still waiting for it when the
  // network drops.
  await cloud.fault({ path: 'notif_token', method: 'DELETE', delayMs: 60_000 });
  await sidebar(page, 'LOG_OUT_ITEM').click();
  await page.getByTestId('SRC/CONFIG/LOGOUT_DIALOG/BTN_YES').click();
  await cloud.setOnline(false);
  // The browser context is cut off too, on top of the network state set through the cloud, so no
  // request gets out by another way.
  await page.context().setOffline(true);
  await expectText(page, 'No internet connection');
  await eventually('the session is gone', () => isOnlyEndLeft(page));
  await expectNoText(page, 'Add / Replace Photos');
  await picture(page, 'auth-log-out-offline');
  // The browser is connected first, so that requests can already pass when the app learns that the
  // network is back.
  await page.context().setOffline(false);
  await cloud.setOnline(true);
  await loginField(page, 'INPUT_EMAIL').waitFor();
  // The entry kept for the cloud must go as well once the session has been ended there. This can
  // take a while after the return of the network, hence the limit of a minute.
  await eventually('the end of the session', async () => !/VTAWSStorage|eyJ/.test(await stored(page)), 60_000);
});
