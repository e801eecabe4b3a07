import { eventually, expectNoText, expectText, flow, phoneRecords, shown, type World } from '@/e2e/harness';
import { loginField } from '@/e2e/harness/signIn';

const token = /eyJ[\w-]+\.[\w-]+/;

/** What the bucket holds after "Send Logs". */
const readSentLog = async (cloud: World['cloud']) => {
  const key = await eventually('the log in the bucket', async () => {
    const files = await cloud.get<{ key: string }[]>('files');
    return files.map(file => file.key).find(name => name.endsWith('.log'));
  });
  return { key, text: await (await fetch(`${cloud.url}/control/files/${key}`)).text() };
};

flow('a user switches logs on, sends them and switches them off', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  const version = shown(page, 'v5.11.0');
  await version.waitFor();
  for (let press = 1; press <= 3; press++) await version.click();
  await expectNoText(page, 'Send Logs');
  await version.click();
  await expectText(page, 'Send Logs');
  const haptics = (await phoneRecords(page, 'haptics')).map(({ args }) => args[0]);
  if (haptics.slice(-4).join() !== 'soft,soft,soft,rigid')
    throw new Error(`Other haptics: ${haptics.slice(-4).join()}`);
  await picture(page, 'log-controls');

  await version.click();
  await shown(page, 'Send Logs').click();
  await expectText(page, 'App logs sent');

  const { key, text } = await readSentLog(cloud);
  if (!/dev_admin@acme\.test_\d+\.log$/.test(key)) throw new Error(`Another name: ${key}`);
  for (const line of [
    'File Logger is already enabled: 5',
    'Specifications',
    'Env: \t\t\t\tdev',
    'App Version: \t\t\t5.11.0',
    '"email":"admin@acme.test"',
  ]) {
    if (!text.includes(line)) throw new Error(`The log lacks "${line}":\n${text.slice(0, 2000)}`);
  }
  if (token.test(text) || text.includes('Sample-pass-1')) throw new Error('The log holds a secret');

  await shown(page, 'Disable Logs').click();
  await expectNoText(page, 'Send Logs');
});

flow('a test build mails its log when the phone is shaken', async ({ open }) => {
  const page = await open({ settings: { IS_TEST_ENABLED: true } });
  await loginField(page, 'INPUT_EMAIL').waitFor();
  const pull = { x: 30, y: 0, z: 0 };
  for (let jolt = 1; jolt <= 5; jolt++) {
    await page.evaluate(
      accelerationIncludingGravity =>
        window.dispatchEvent(new DeviceMotionEvent('devicemotion', { accelerationIncludingGravity })),
      pull,
    );
    await page.waitForTimeout(100);
  }
  const mail = await eventually('the mail', async () => (await phoneRecords(page, 'mail'))[0]);
  const { recipients, attachments } = mail.args[0] as { recipients: string[]; attachments: string[] };
  if (recipients.join() !== 'mobile-team@staff.test' || attachments.length !== 1)
    throw new Error(`Another mail: ${JSON.stringify(mail.args)}`);
  await page.waitForTimeout(1000);
  if ((await phoneRecords(page, 'mail')).length !== 1) throw new Error('One burst of shakes gave more than one mail');
});

flow('the log of a whole session holds no secret', async ({ openSignedIn, cloud }) => {
  // A test build logs from its start, sign-in included.
  const page = await openSignedIn('admin@acme.test', { size: 'tablet', settings: { IS_TEST_ENABLED: true } });
  await expectText(page, 'Send Logs');
  await cloud.fault({ path: 'orgs', status: 500, times: 3 });
  await cloud.openLink(`${cloud.url}/acme/auth/verify-email?email=new@acme.test&code=918273&password=Secret-word-9`);
  await shown(page, 'Cancel').click();
  await shown(page, 'Send Logs').click();
  await expectText(page, 'App logs sent');
  const { text } = await readSentLog(cloud);
  if (text.split('\n').length < 40) throw new Error(`The log is too short to show anything:\n${text}`);
  const secrets = [token, /Sample-pass-1/, /918273/, /Secret-word-9/, /X-Amz-Signature/i, /Bearer [^…]/];
  for (const secret of secrets) {
    const line = text.split('\n').find(candidate => secret.test(candidate));
    if (line) throw new Error(`The log holds a secret: ${line}`);
  }
});
