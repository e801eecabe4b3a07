// What a change of a sensor's settings costs on a phone four times slower, with 60 datapoints in the profile.
import type { Page } from 'playwright-core';
import { profileOf } from '@/local-cloud/plant/profiles';
import { makeCloud } from '@/e2e/harness/cloud';
import { assetCard, openGroups } from '@/e2e/harness/assets';
import { control } from '@/e2e/harness/page';
import { signIn } from '@/e2e/harness/signIn';
import { DeviceDetailsTestIDs } from '@/features/device/device-details/testIds';
import { DeviceSensorTestIDs as Ids } from '@/features/device/device-settings/testIds';
import { scriptMs } from './inBrowser/scriptMs';
import { withApp } from './inBrowser/withApp';
import { medianOf } from './lib/median';

const runs = 9;
const settleMs = 500;
const rates = [25_600, ...Array.from({ length: 19 }, (_, place) => 100 * (place + 1))];

const largeProfile = () => {
  const profile = profileOf({ id: 1, device_type: 'Korvi1', device_profile_uuid: '1' });
  const [accelerometer] = profile.profile_objects.sensor_configuration;
  const axes = accelerometer!.config.datapoints.slice(0, 3);
  accelerometer!.config.datapoints = rates.flatMap(odr => axes.map(datapoint => ({ ...datapoint, odr })));
  return profile;
};

/**
 * By place: looking for an element would run script of its own. By mouse: a browser follows each touch with the events of
 * a mouse, which costs more than what a mouse alone draws anew.
 */
const costOfPress = async (page: Page, what: string, id: string, below = 0) => {
  const { x, y, width, height } = (await control(page, id).boundingBox())!;
  const press = () =>
    scriptMs(page, async () => {
      await page.mouse.click(x + width / 2, y + height / 2 + below);
      await page.waitForTimeout(settleMs);
    });
  console.log(`${what}: ${(await medianOf(runs, press)).toFixed(1)} ms of script (goal: under 16)`);
};

void withApp({}, async (page, cloudUrl) => {
  await makeCloud(cloudUrl).fault({ method: 'GET', path: 'device_profiles/', status: 200, body: largeProfile() });
  await signIn(page, 'admin@acme.test');
  await openGroups(page, 'Rolling Mill');
  await assetCard(page, 'Rolling Mill Drive End').click();
  await control(page, `${DeviceDetailsTestIDs.TAB}/DEVICESETTINGS`).click();
  await control(page, `${DeviceDetailsTestIDs.SETTINGS}/DEVICE_SETTINGS`).click();
  const card = (place: number) => `${Ids.DEVICE_SENSOR_CARD}/${place}`;
  await control(page, card(0)).waitFor();
  await page.waitForTimeout(2000);
  // Another sensor has changed before: else each second press would bring back what is saved, and end the unsaved work.
  await control(page, `${card(4)}/BTN_SWITCH`).click();
  await page.waitForTimeout(settleMs);
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await costOfPress(page, 'a sensor is switched', `${card(5)}/BTN_SWITCH`);

  await control(page, card(1)).click();
  await page.waitForTimeout(3000);
  await costOfPress(page, 'a rate is switched', `${Ids.ACCELEROMETER_SETTINGS}/ODR/200`);
  await control(page, Ids.BTN_BACK).click();
  await page.waitForTimeout(2000);

  await control(page, card(0)).click();
  await page.waitForTimeout(2000);
  await control(page, Ids.OPERATING_HOURS).click();
  await page.waitForTimeout(3000);
  // Another day has changed before: else each second press would bring back the saved schedule, and its buttons with it.
  await control(page, `${Ids.OPERATING_HOURS}/SAT`).click();
  await page.waitForTimeout(settleMs);
  await costOfPress(page, 'a day is chosen', `${Ids.OPERATING_HOURS}/SUN`);
  const wheelRow = 40;
  await costOfPress(page, 'a wheel turns to the next hour', `${Ids.OPERATING_HOURS}/FROM`, wheelRow);
});
