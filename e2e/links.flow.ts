import { control, eventually, expectNoText, expectText, flow, signIn } from './harness';
import { Ids, selectAsset } from './harness/assets';
import { sidebar } from './harness/menu';

flow(
  'an alarm link of another organisation waits for the sign-in and opens there',
  async ({ open, cloud, picture }) => {
    const page = await open({ size: 'tablet', link: cloud.portalLink('beta/app/alarms?alarm_type=SENSOR') });
    await signIn(page, 'admin@acme.test');
    await expectText(page, 'Beta');
    await expectText(page, 'Alarms');
    await eventually(
      'the switch is told',
      async () => (await cloud.requests('POST', 'orgs/beta/mark_last_switch_to')).length > 0,
    );
    await picture(page, 'alarm-link');
  },
);

flow('links to tabs of a sensor open them one after the other', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test');
  const tabs = { settings: 'deviceSettings', data: 'deviceData', activity: 'deviceLogs' };
  for (const [word, tab] of Object.entries(tabs)) {
    await cloud.openLink(cloud.portalLink(`acme/devices/3/${word}`));
    await page
      .locator(`[data-testid="FEATURES/DEVICE/DEVICE_DETAILS/TAB/${tab.toUpperCase()}"][aria-selected="true"]`)
      .waitFor();
  }
});

flow('a link to a sensor of another organisation opens that sensor', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test');
  // The second link finds the first sensor's screen open, which closes with its organisation.
  for (const [path, name] of [
    ['beta/devices/20001/data', 'Paper Machine Drive End'],
    ['acme/devices/3/data', 'Main Drive Drive End'],
  ] as const) {
    await cloud.openLink(cloud.portalLink(path));
    await expectText(page, name);
    await page.frameLocator('iframe').getByRole('button', { name: 'Total Vibration Energy' }).waitFor();
  }
});

flow('a link leaves the field mode for the one signed-in app', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await expectText(page, 'Compressor Station');
  await page.getByText('LIVE', { exact: true }).click();
  await expectNoText(page, 'Compressor Station');
  await cloud.openLink(cloud.portalLink('acme/app/alarms?alarm_type=SENSOR'));
  const logOut = sidebar(page, 'LOG_OUT_ITEM');
  await logOut.filter({ visible: true }).waitFor();
  if ((await logOut.count()) !== 1) throw new Error('The signed-in app runs twice');
  await expectNoText(page, /^LIVE$/);
});

flow(
  'a tapped push of another organisation leads from the asset list to its alarms, and back to other assets',
  async ({ openSignedIn, cloud }) => {
    const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await expectText(page, 'Compressor Station');
    await eventually(
      'the phone to be registered',
      async () => (await cloud.requests('POST', 'notif_token')).length > 0,
    );
    const data = { feature: 'Alarms', url: cloud.portalLink('beta/app/alarms?alarm_type=SENSOR') };
    await cloud.post('push', { slug: 'acme', mode: 'tap', notification: { title: 'Alarm', body: 'Pump 3' }, data });
    await eventually(
      'the assets of the other organisation',
      async () => (await cloud.requests('GET', /^orgs\/beta\/device/)).length > 0,
    );
    await expectNoText(page, 'Compressor Station');
    await page.getByText('Assets', { exact: true }).filter({ visible: true }).first().click();
    await expectText(page, 'Paper Machine');
    await expectNoText(page, 'Compressor Station');
  },
);

flow('a link leaves no question of the last organisation on the screen', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await selectAsset(page, 'Rolling Mill');
  await control(page, Ids.BTN_EDIT_GROUP).click();
  await control(page, Ids.INPUT_CREATE_GROUP).fill('Half a name');
  await cloud.openLink(cloud.portalLink('beta/app/alarms?alarm_type=SENSOR'));
  // What is half written isn't taken away.
  await expectText(page, 'Opens later');
  await control(page, Ids.INPUT_CREATE_GROUP).fill('Rolling Mill');
  await expectNoText(page, 'Edit Group');
  await expectText(page, 'Beta');
});
