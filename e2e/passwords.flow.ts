// Links that the user pool mails: a new password, and the confirmation of a sign-up.
import { eventually, expectText, flow } from './harness';
import { mailedLink } from './harness/mails';
import { passwordForm, typeNewPassword } from './harness/newPassword';
import { loginField, submitEmail, submitPassword } from './harness/signIn';

flow('a password is reset twice in a run', async ({ open, cloud, picture }) => {
  const page = await open();
  await submitEmail(page, 'user@acme.test');
  for (const password of ['Second-pass-1', 'Third-pass-1']) {
    const sent = (await cloud.get<unknown[]>('mails')).length;
    await loginField(page, 'FORGOT_PASSWORD').click();
    await eventually('the mail is sent', async () => (await cloud.get<unknown[]>('mails')).length > sent);
    const link = await mailedLink(cloud, 'user@acme.test', 'forgot-password');
    await cloud.openLink(link);
    await passwordForm(page, 'INPUT_PASSWORD').waitFor();
    // The user taps the link in the mail once more: a second screen opens over the first one.
    await cloud.openLink(link);
    await eventually(
      'the second screen',
      async () => (await page.getByTestId('FEATURES/AUTH/RESET_PASSWORD_FORM/INPUT_PASSWORD').count()) === 2,
    );
    await picture(page, 'reset-password');
    const isBackTaken = await page.evaluate(() => (window as unknown as { phoneBack: () => boolean }).phoneBack());
    if (isBackTaken) throw new Error('The password step under this screen takes the back key');
    await typeNewPassword(page, password);
    await passwordForm(page, 'BTN_SET_RESET').click();
    await expectText(page, 'New Password set successfully');
    await passwordForm(page, 'INPUT_PASSWORD').waitFor({ state: 'detached' });
  }
  await submitPassword(page, 'Third-pass-1');
  await expectText(page, 'Assets');
});

flow('who must reset his password gets in by the mailed link, which starts the app', async ({ open, cloud }) => {
  const before = await open();
  await submitEmail(before, 'reset@acme.test');
  await loginField(before, 'FORGOT_PASSWORD').click();
  const page = await open({ link: await mailedLink(cloud, 'reset@acme.test', 'forgot-password') });
  await typeNewPassword(page, 'Second-pass-1');
  await passwordForm(page, 'BTN_SET_RESET').click();
  await expectText(page, 'New Password set successfully');
  await loginField(page, 'BTN_NEXT').click();
  await submitPassword(page, 'Second-pass-1');
  await expectText(page, 'Assets');
});

flow('the reset link of the signed-in user asks first and goes on after the log-out', async ({ open, cloud }) => {
  const page = await open({ size: 'tablet' });
  await submitEmail(page, 'user@acme.test');
  await loginField(page, 'FORGOT_PASSWORD').click();
  const link = await mailedLink(cloud, 'user@acme.test', 'forgot-password');
  await submitPassword(page);
  await expectText(page, 'Uma');
  await cloud.openLink(link);
  await expectText(page, 'The user is already logged in. Do you wish to logout and continue Password Reset');
  await page.getByText('Yes', { exact: true }).click();
  await passwordForm(page, 'INPUT_PASSWORD').waitFor();
  await typeNewPassword(page, 'Second-pass-1');
  await passwordForm(page, 'BTN_SET_RESET').click();
  await expectText(page, 'New Password set successfully');
});

flow('a sign-up with an expired code gets another mail, whose link confirms it', async ({ open, cloud, picture }) => {
  const page = await open();
  await submitEmail(page, 'unconfirmed@acme.test');
  await loginField(page, 'BTN_BACK').click();
  const expired = await mailedLink(cloud, 'unconfirmed@acme.test', 'verify-email');
  await cloud.openLink(expired);
  await page.getByTestId('FEATURES/AUTH/VERIFICATION/BTN_RESEND').click();
  await picture(page, 'verify-expired');
  await expectText(page, 'Verification email sent successfully');
  const fresh = await eventually('a new link', async () => {
    const link = await mailedLink(cloud, 'unconfirmed@acme.test', 'verify-email');
    return link === expired ? undefined : link;
  });
  await loginField(page, 'INPUT_EMAIL').waitFor();
  await cloud.openLink(fresh);
  await expectText(page, 'User Verification Successful');
  await picture(page, 'verify-confirmed');
});
