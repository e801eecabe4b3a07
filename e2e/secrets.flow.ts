// The roads on which passwords and one-time codes travel: none may leave a copy on the way.
import type { Page } from 'playwright-core';
import { expectText, flow, phoneRecords } from './harness';
import { mailedLink } from './harness/mails';
import { passwordForm, typeNewPassword } from './harness/newPassword';
import { loginField, submitEmail } from './harness/signIn';

/**
 * Serves both forms; an invitation also asks for the terms, which have to be accepted before the
 * button is pressed.
 */
const setPassword = async (page: Page, password: string, isInvitation: boolean) => {
  await typeNewPassword(page, password);
  if (isInvitation) await passwordForm(page, 'ACCEPT_TERMS').click();
  await passwordForm(page, 'BTN_SET_RESET').click();
};

/** The files that the app keeps in the browser, the log among them. */
const fileTexts = (page: Page) =>
  page.evaluate(async () => {
    // IndexedDB answers through events, so they are wrapped in promises. A failed opening rejects
    // with a readable message and thereby fails the flow.
    const database = await new Promise<IDBDatabase>((resolve, reject) => {
      const opening = indexedDB.open('files');
      opening.addEventListener('success', () => resolve(opening.result));
      opening.addEventListener('error', () => reject(new Error('The files could not be opened')));
    });
    const rows = await new Promise<Blob[]>(resolve => {
      const reading = database.transaction('rows').objectStore('rows').getAll() as IDBRequest<Blob[]>;
      reading.addEventListener('success', () => resolve(reading.result));
    });
    // The blobs have been handed out by now and can be read after the connection is closed.
    database.close();
    return (await Promise.all(rows.map(row => row.text()))).join('\n');
  });

/**
 * Storage objects turn into plain key and value pairs here, so names are searched as well as
 * contents.
 */
const entries = (page: Page) => page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));

flow('passwords and codes of a reset, a verification and an invitation leave no copy', async ({ open, cloud }) => {
  const page = await open({ settings: { IS_TEST_ENABLED: true } });
  const lines: string[] = [];
  // Listens before the first form is filled in, because console lines from before the listener
  // would be missing from the search.
  page.on('console', line => lines.push(line.text()));

  await submitEmail(page, 'user@acme.test');
  await loginField(page, 'FORGOT_PASSWORD').click();
  const reset = await mailedLink(cloud, 'user@acme.test', 'forgot-password');
  await cloud.openLink(reset);
  await setPassword(page, 'Second-pass-1', false);
  await expectText(page, 'New Password set successfully');

  const verification = await mailedLink(cloud, 'unconfirmed@acme.test', 'verify-email');
  await cloud.openLink(verification);
  await page.getByTestId('FEATURES/AUTH/VERIFICATION/BTN_LOGIN').click();

  await cloud.openLink(await mailedLink(cloud, 'invited@acme.test', 'invite-accepted'));
  await setPassword(page, 'Third-pass-1', true);
  await expectText(page, 'Invitation accepted successfully');

  // Collected only after all three journeys, so that one search covers everything they left
  // behind.
  const places = {
    console: lines.join('\n'),
    files: await fileTexts(page),
    entries: await entries(page),
    phone: JSON.stringify(await phoneRecords(page)),
    requests: JSON.stringify(await cloud.requests()),
  };
  // Guards against an empty proof: if logging were off, no secret could be found in either place
  // and the flow would pass for nothing.
  for (const log of [places.console, places.files]) {
    if (!log.includes('handleDeepLink input url')) throw new Error('The app has logged nothing, so this shows nothing');
  }
  // Takes the codes from the mailed links and looks for them behind the word "code" with only
  // signs between, so both code=123 and "code":"123" match. The bare digits might turn up by
  // chance, for instance inside a time.
  const codes = [reset, verification].map(link => new RegExp(`code\\W+${new URL(link).searchParams.get('code')}`, 'i'));
  // Invite-pass-1 is not typed in this flow, yet it is searched for like the two passwords that
  // are.
  for (const secret of [/Second-pass-1/, /Third-pass-1/, /Invite-pass-1/, ...codes]) {
    for (const [place, text] of Object.entries(places))
      if (secret.test(text)) throw new Error(`${secret} stands in: ${place}`);
  }
});
