import type { Page } from 'playwright-core';
import { eventually, expectNoText, expectText, flow, PASSWORD } from './harness';
import { mailedLink } from './harness/mails';
import { submitEmail } from './harness/signIn';

const form = (page: Page, name: string) => page.getByTestId(`FEATURES/AUTH/RESET_PASSWORD_FORM/${name}`);

const typeNewPassword = async (page: Page, password: string) => {
  await form(page, 'INPUT_PASSWORD').fill(password);
  await form(page, 'INPUT_RETYPE_PASSWORD').fill(password);
};

flow('an invited user sets a password and is in', async ({ open, cloud, picture }) => {
  const page = await open({ link: await mailedLink(cloud, 'invited@acme.test', 'invite-accepted') });
  await form(page, 'INPUT_PASSWORD').waitFor();
  await typeNewPassword(page, 'New-password-1');
  await form(page, 'BTN_SET_RESET').click();
  await picture(page, 'invite-terms');
  await form(page, 'ACCEPT_TERMS').click();
  await form(page, 'BTN_SET_RESET').click();
  await expectText(page, 'Invitation accepted successfully');
  await eventually('the organisations are asked for', async () => (await cloud.requests('GET', /^orgs$/)).some(({ hasBearer }) => hasBearer));
  await picture(page, 'invite-accepted');
  const asked = JSON.stringify(await cloud.requests());
  for (const secret of ['Invite-pass-1', 'New-password-1']) if (asked.includes(secret)) throw new Error('A password stands in the request log');
});

flow('an invitation waits for the sign-in, also past a mistyped password', async ({ open, cloud, picture }) => {
  const page = await open({ link: await mailedLink(cloud, 'user@acme.test', 'invite-accepted') });
  await expectText(page, 'Please login to accept the invitation');
  const password = page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_PASSWORD');
  await password.fill('Mistyped-pass-1');
  await page.getByTestId('FEATURES/AUTH/LOGIN/BTN_LOGIN').click();
  await expectText(page, 'Email address or password is incorrect');
  await picture(page, 'invite-mistyped');
  await password.fill(PASSWORD);
  await page.getByTestId('FEATURES/AUTH/LOGIN/BTN_LOGIN').click();
  await expectText(page, 'Invitation accepted successfully');
});

flow('a signed-in user accepts at once; a link for somebody else asks first', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('user@acme.test');
  await cloud.post('link', { url: await mailedLink(cloud, 'user@acme.test', 'invite-accepted') });
  await expectText(page, 'Invitation accepted successfully');
  await cloud.post('link', { url: await mailedLink(cloud, 'invited@acme.test', 'invite-accepted') });
  await expectText(page, 'Another user is already logged in. Do you wish to logout and continue Accept Invite?');
  await picture(page, 'invite-other-user');
  await page.getByText('Cancel', { exact: true }).filter({ visible: true }).click();
  await expectNoText(page, 'Another user is already logged in');
});

flow('who is blocked or has accepted before is told so and goes on to the sign-in', async ({ open, cloud }) => {
  const answers = { blocked: 'This user is blocked. Please contact Org Administrator', accepted: 'Invite has already been accepted' };
  for (const [name, answer] of Object.entries(answers)) {
    const page = await open({ link: await mailedLink(cloud, `${name}@acme.test`, 'invite-accepted') });
    await expectText(page, answer);
    await page.getByTestId('FEATURES/AUTH/LOGIN/BTN_NEXT').click();
    await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_PASSWORD').waitFor();
    await expectText(page, `${name}@acme.test`);
  }
});

flow('an invitation is accepted at the provider of the address', async ({ open, cloud, picture }) => {
  const page = await open({ link: await mailedLink(cloud, 'invited@federated.test', 'invite-accepted') });
  await expectText(page, "Please tap the 'Proceed' button below to accept the invite");
  await picture(page, 'invite-federated');
  const opening = page.waitForEvent('popup');
  await page.getByTestId('FEATURES/AUTH/ACCEPT_INVITE/BTN_PROCEED').click();
  await (await opening).getByText('invited@federated.test').click();
  await expectText(page, 'Invitation accepted successfully');
});

flow('an invitation for somebody else at the same provider signs nobody in', async ({ open, cloud }) => {
  const page = await open({ link: await mailedLink(cloud, 'invited@federated.test', 'invite-accepted') });
  const opening = page.waitForEvent('popup');
  await page.getByTestId('FEATURES/AUTH/ACCEPT_INVITE/BTN_PROCEED').click();
  await (await opening).getByText('someone@federated.test').click();
  await expectText(page, 'Failed to accept Invite');
  await eventually('his session is gone', async () => !(await page.evaluate(() => JSON.stringify(localStorage))).includes('eyJ'));
});

flow('an invitation whose user can not be looked up says so and lets go', async ({ open, cloud, picture }) => {
  await cloud.fault({ path: 'id_provider', status: 500, times: 1 });
  const link = await mailedLink(cloud, 'invited@acme.test', 'invite-accepted');
  const page = await open({ link });
  await expectText(page, 'Failed to accept Invite');
  await picture(page, 'invite-failed');
  await cloud.post('link', { url: link });
  await form(page, 'INPUT_PASSWORD').waitFor();
});

flow('a password is reset twice in a run', async ({ open, cloud, picture }) => {
  const page = await open();
  await submitEmail(page, 'user@acme.test');
  for (const password of ['Second-pass-1', 'Third-pass-1']) {
    const sent = (await cloud.get<unknown[]>('mails')).length;
    await page.getByTestId('FEATURES/AUTH/LOGIN/FORGOT_PASSWORD').click();
    await eventually('the mail is sent', async () => (await cloud.get<unknown[]>('mails')).length > sent);
    await cloud.post('link', { url: await mailedLink(cloud, 'user@acme.test', 'forgot-password') });
    await form(page, 'INPUT_PASSWORD').waitFor();
    await picture(page, 'reset-password');
    const isBackTaken = await page.evaluate(() => (window as unknown as { phoneBack: () => boolean }).phoneBack());
    if (isBackTaken) throw new Error('The password step under this screen takes the back key');
    await typeNewPassword(page, password);
    await form(page, 'BTN_SET_RESET').click();
    await expectText(page, 'New Password set successfully');
    await form(page, 'INPUT_PASSWORD').waitFor({ state: 'detached' });
  }
  await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_PASSWORD').fill('Third-pass-1');
  await page.getByTestId('FEATURES/AUTH/LOGIN/BTN_LOGIN').click();
  await expectText(page, 'Assets');
});

flow('the reset link of the signed-in user asks first and goes on after the log-out', async ({ open, cloud }) => {
  const page = await open({ size: 'tablet' });
  await submitEmail(page, 'user@acme.test');
  await page.getByTestId('FEATURES/AUTH/LOGIN/FORGOT_PASSWORD').click();
  const link = await mailedLink(cloud, 'user@acme.test', 'forgot-password');
  await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_PASSWORD').fill(PASSWORD);
  await page.getByTestId('FEATURES/AUTH/LOGIN/BTN_LOGIN').click();
  await expectText(page, 'Uma');
  await cloud.post('link', { url: link });
  await expectText(page, 'The user is already logged in. Do you wish to logout and continue Password Reset');
  await page.getByText('Yes', { exact: true }).click();
  await form(page, 'INPUT_PASSWORD').waitFor();
  await typeNewPassword(page, 'Second-pass-1');
  await form(page, 'BTN_SET_RESET').click();
  await expectText(page, 'New Password set successfully');
});

flow('a sign-up with an expired code gets another mail, whose link confirms it', async ({ open, cloud, picture }) => {
  const page = await open();
  await submitEmail(page, 'unconfirmed@acme.test');
  await page.getByTestId('FEATURES/AUTH/LOGIN/BTN_BACK').click();
  const expired = await mailedLink(cloud, 'unconfirmed@acme.test', 'verify-email');
  await cloud.post('link', { url: expired });
  await page.getByTestId('FEATURES/AUTH/VERIFICATION/BTN_RESEND').click();
  await picture(page, 'verify-expired');
  await expectText(page, 'Verification email sent successfully');
  const fresh = await eventually('a new link', async () => {
    const link = await mailedLink(cloud, 'unconfirmed@acme.test', 'verify-email');
    return link === expired ? undefined : link;
  });
  await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_EMAIL').waitFor();
  await cloud.post('link', { url: fresh });
  await expectText(page, 'User Verification Successful');
  await picture(page, 'verify-confirmed');
});
