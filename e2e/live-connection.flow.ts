// Who the sensor at hand is, whose it is, and what happens when it or the network goes.
import type { Page } from 'playwright-core';
import { eventually, expectNoText, expectText, flow, phoneRecords } from './harness';
import { chartPage } from './harness/analysis';
import { card, liveControl, openLive } from './harness/live';
import { openMenu } from './harness/menu';
import { orgButton } from './harness/organisations';

const goBack = (page: Page) => page.evaluate('phoneBack()');
const noDialog = (page: Page) => page.locator('[aria-modal="true"]').waitFor({ state: 'detached' });

/** The user is told, and the app finds the sensor again. */
const lostLink = async (page: Page) => {
  await expectText(page, 'Device disconnected.');
  await page.getByText('OK', { exact: true }).click();
  await expectText(page, 'Select Sensor');
};

flow('a sensor says who it is, and a link that breaks leads back to the connect screen', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test');
  const sensor = await openLive(page, cloud, 'provisioned');
  if ((await sensor.asked('m2d_dev_info')) + (await sensor.asked('m2d_profile_get')) !== 2)
    throw new Error('The sensor was asked more than its name and its profile');
  await liveControl(page, 'DEVICE_INFO').click();
  await expectText(page, 'SN100062');
  await picture(page, 'live-device-info');
  await liveControl(page, 'COPY_DEVICE_INFO').click();
  const copied = await eventually('the copy', async () => (await phoneRecords(page, 'clipboard'))[0]);
  const lines = String(copied.args[0]).split('\n');
  if (lines[0] !== 'Serial Number: SN100062' || lines[4] !== 'Modem FW Version: 3.1') throw new Error(lines.join('\n'));

  await sensor.drop('Connection lost');
  await lostLink(page);
  await card(page, 'HUMIDITY').click();
  await page.frameLocator('iframe[title="live mode chart"]').getByRole('img').first().waitFor();
  await sensor.drop('Connection lost');
  await lostLink(page);
  await goBack(page);
  await expectText(page, 'Live Mode');
  await expectNoText(page, 'Device disconnected.');
  await goBack(page);
  await expectText(page, 'Compressor Station');
});

flow('the app turns to the organisation of the sensor', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await cloud.fault({ method: 'GET', path: 'orgs/beta/devices', delayMs: 1500, times: 1 });
  await openLive(page, cloud, 'beta');
  await expectText(page, /^Switching organization from/);
  await picture(page, 'live-switching');
  await noDialog(page);
  await goBack(page);
  await goBack(page);
  await openMenu(page);
  await orgButton(page, 'BETA').waitFor();
});

flow('a sensor of strangers is read, but its readings stay on the phone', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openLive(page, cloud, 'stranger');
  await expectText(page, /does not belong to any of the organizations/);
  await picture(page, 'live-stranger');
  await page.getByText('OK', { exact: true }).click();
  await card(page, 'ACCELEROMETER').click();
  await chartPage(page, 'VA event data graph').getByRole('img').first().waitFor();
  if ((await cloud.requests('POST', 'mobile_device_data')).length > 0) throw new Error('Readings went to the cloud');
});
