import { eventually, expectNoText, expectText, flow, phoneRecords, shown } from '@/e2e/harness';

const token = /eyJ[\w-]+\.[\w-]+/;

flow('a user switches logs on, sends them and switches them off', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  const version = shown(page, 'v5.11.0');
  await version.waitFor();
  for (let press = 1; press <= 3; press++) await version.click();
  await expectNoText(page, 'Send Logs');
  await version.click();
  await expectText(page, 'Send Logs');
  const haptics = (await phoneRecords(page, 'haptics')).map(({ args }) => args[0]);
  if (haptics.slice(-4).join() !== 'soft,soft,soft,rigid') throw new Error(`Other haptics: ${haptics.slice(-4).join()}`);
  await picture(page, 'log-controls');

  await version.click();
  await shown(page, 'Send Logs').click();
  await expectText(page, 'App logs sent');

  const key = await eventually('the log in the bucket', async () => {
    const files = await cloud.get<{ key: string }[]>('files');
    return files.map(file => file.key).find(name => name.endsWith('.log'));
  });
  if (!/dev_admin@acme\.test_\d+\.log$/.test(key)) throw new Error(`Another name: ${key}`);
  const text = await (await fetch(`${cloud.url}/control/files/${key}`)).text();
  for (const line of ['File Logger is already enabled: 5', 'Specifications', 'Env: \t\t\t\tdev', 'App Version: \t\t\t5.11.0', '"email":"admin@acme.test"']) {
    if (!text.includes(line)) throw new Error(`The log lacks "${line}":\n${text.slice(0, 2000)}`);
  }
  if (token.test(text) || text.includes('Sample-pass-1')) throw new Error('The log holds a secret');

  await shown(page, 'Disable Logs').click();
  await expectNoText(page, 'Send Logs');
});
