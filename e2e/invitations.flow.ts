import { eventually, expectNoText, expectText, flow } from './harness';
import { mailedLink } from './harness/mails';
import { passwordForm, typeNewPassword } from './harness/newPassword';
import { loginField, submitPassword } from './harness/signIn';
import { storeText } from './harness/store';

flow('an invited user sets a password and is in', async ({ open, cloud, picture }) => {
  const page = await open({ link: await mailedLink(cloud, 'invited@acme.test', 'invite-accepted') });
  await passwordForm(page, 'INPUT_PASSWORD').waitFor();
  await typeNewPassword(page, 'New-password-1');
  await passwordForm(page, 'BTN_SET_RESET').click();
  await picture(page, 'invite-terms');
  await passwordForm(page, 'ACCEPT_TERMS').click();
  await passwordForm(page, 'BTN_SET_RESET').click();
  await expectText(page, 'Invitation accepted successfully');
  await eventually('the organisations are asked for', async () =>
    (await cloud.requests('GET', /^orgs$/)).some(({ hasBearer }) => hasBearer),
  );
  await picture(page, 'invite-accepted');
  const asked = JSON.stringify(await cloud.requests());
  for (const secret of ['Invite-pass-1', 'New-password-1'])
    if (asked.includes(secret)) throw new Error('A password stands in the request log');
});

flow('an acceptance that failed after the password was set is made up for', async ({ open, cloud }) => {
  const link = await mailedLink(cloud, 'invited@acme.test', 'invite-accepted');
  const page = await open({ link });
  await cloud.fault({ path: 'users/invite/accept', status: 500, times: 1 });
  await typeNewPassword(page, new URL(link).searchParams.get('password') ?? '');
  await passwordForm(page, 'ACCEPT_TERMS').click();
  await passwordForm(page, 'BTN_SET_RESET').click();
  await expectText(page, 'Failed to accept Invite');

  const later = await open({ link });
  await expectText(later, 'Invitation accepted successfully');
  await expectText(later, 'Compressor Station');
});

flow('an invitation waits for the sign-in, also past a mistyped password', async ({ open, cloud, picture }) => {
  const page = await open({ link: await mailedLink(cloud, 'user@acme.test', 'invite-accepted') });
  await expectText(page, 'Please login to accept the invitation');
  await submitPassword(page, 'Mistyped-pass-1');
  await expectText(page, 'Email address or password is incorrect');
  await picture(page, 'invite-mistyped');
  await submitPassword(page);
  await expectText(page, 'Invitation accepted successfully');
});

flow(
  'a signed-in user accepts at once; a link for somebody else asks first',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('user@acme.test');
    await cloud.openLink(await mailedLink(cloud, 'user@acme.test', 'invite-accepted'));
    await expectText(page, 'Invitation accepted successfully');
    await cloud.openLink(await mailedLink(cloud, 'invited@acme.test', 'invite-accepted'));
    await expectText(page, 'Another user is already logged in. Do you wish to logout and continue Accept Invite?');
    await picture(page, 'invite-other-user');
    await page.getByText('Cancel', { exact: true }).filter({ visible: true }).click();
    await expectNoText(page, 'Another user is already logged in');
  },
);

flow(
  'an invitation for somebody else leads from the field mode over the log-out to its form',
  async ({ openSignedIn, cloud }) => {
    const page = await openSignedIn('user@acme.test', { size: 'tablet' });
    await expectText(page, 'Compressor Station');
    await page.getByText('LIVE', { exact: true }).click();
    await expectNoText(page, 'Compressor Station');
    await cloud.openLink(await mailedLink(cloud, 'invited@acme.test', 'invite-accepted'));
    await page.getByText('Yes', { exact: true }).click();
    await passwordForm(page, 'INPUT_PASSWORD').waitFor();
    await expectNoText(page, /^LIVE$/);
  },
);

flow('who is blocked or has accepted before is told so and goes on to the sign-in', async ({ open, cloud }) => {
  const answers = {
    blocked: 'This user is blocked. Please contact Org Administrator',
    accepted: 'Invite has already been accepted',
  };
  for (const [name, answer] of Object.entries(answers)) {
    const page = await open({ link: await mailedLink(cloud, `${name}@acme.test`, 'invite-accepted') });
    await expectText(page, answer);
    await loginField(page, 'BTN_NEXT').click();
    await loginField(page, 'INPUT_PASSWORD').waitFor();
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
  await expectText(page, 'Compressor Station');
  if ((await storeText(page)).split('Invitation accepted successfully').length !== 2)
    throw new Error('The success is told twice');
});

flow('an invitation for somebody else at the same provider signs nobody in', async ({ open, cloud }) => {
  const page = await open({ link: await mailedLink(cloud, 'invited@federated.test', 'invite-accepted') });
  const opening = page.waitForEvent('popup');
  await page.getByTestId('FEATURES/AUTH/ACCEPT_INVITE/BTN_PROCEED').click();
  await (await opening).getByText('someone@federated.test').click();
  await expectText(page, 'Failed to accept Invite');
  await eventually(
    'his session is gone',
    async () => !(await page.evaluate(() => JSON.stringify(localStorage))).includes('eyJ'),
  );
});

flow('an invitation whose user can not be looked up says so and lets go', async ({ open, cloud, picture }) => {
  await cloud.fault({ path: 'id_provider', status: 500, times: 1 });
  const link = await mailedLink(cloud, 'invited@acme.test', 'invite-accepted');
  const page = await open({ link });
  await expectText(page, 'Failed to accept Invite');
  await picture(page, 'invite-failed');
  await cloud.openLink(link);
  await passwordForm(page, 'INPUT_PASSWORD').waitFor();
});
