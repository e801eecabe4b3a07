import type { Page } from 'playwright-core';
import { control, eventually, expectNoText, expectText, flow, shown } from './harness';
import { captureSensor, chooseOrientation } from './harness/fieldJobs';
import { openMenu, sidebar } from './harness/menu';
import { uploadedPhotos } from './harness/photos';
import { sensorOf } from './harness/radio';
import { assetCard } from './harness/assets';

const offlineButton = (page: Page, name: string) => control(page, `FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_${name}`);

/** The sample sensor "provisioned" sits on this device of the plant. */
const deviceId = 62;

flow('photos taken without network arrive once it is back', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('installer@acme.test');
  await assetCard(page, 'Rolling Mill').waitFor();
  await cloud.setOnline(false);
  await offlineButton(page, 'RETAKE_PHOTOS').click();
  await expectText(page, 'Add / Replace Photos');
  await captureSensor(page);
  await expectText(page, 'Press the blue button to connect to the device');
  // Whoever taps a notice now must not lose the photos.
  await cloud.openLink(cloud.portalLink('acme/app/alarms?alarm_type=SENSOR'));
  await expectText(page, 'Opens later');
  // The phone closes the app before the sensor is connected.
  await page.reload();
  await offlineButton(page, 'RETAKE_PHOTOS').click();
  await expectText(page, /^3 photos of /);
  await picture(page, 'field-left-photos');
  await shown(page, 'Yes, use them').click();
  await chooseOrientation(page);
  await expectText(page, 'Press the blue button to connect to the device');
  await sensorOf(cloud, 'provisioned').pressButton();
  await expectText(page, 'Offline photos saved');
  await offlineButton(page, 'RETAKE_PHOTOS').waitFor();
  await picture(page, 'field-photos-saved');

  // The photos survive a restart and a failed upload, and a log-out asks before it deletes them.
  await cloud.fault({ path: 'photos', status: 503 });
  await page.reload();
  await cloud.setOnline(true);
  await openMenu(page);
  await sidebar(page, 'LOG_OUT_ITEM').click();
  await expectText(page, 'Photos saved in offline are still pending to be uploaded');
  await page.getByTestId('SRC/CONFIG/LOGOUT_DIALOG/BTN_NO').click();
  await cloud.clearFaults();
  await cloud.setOnline(false);
  await offlineButton(page, 'RETAKE_PHOTOS').waitFor();
  await cloud.setOnline(true);
  await eventually('the photos', async () => (await uploadedPhotos(cloud, deviceId)).length === 3, 60_000);
});

flow(
  'a new battery is logged for the sensor that was picked, not for the one that winked',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('installer@acme.test');
    await assetCard(page, 'Rolling Mill').waitFor();
    await cloud.setOnline(false);
    await offlineButton(page, 'BLE_BATTERY_REPLACE').click();
    const [picked, other] = [sensorOf(cloud, 'provisioned'), sensorOf(cloud, 'legacy')];
    await picked.pressButton();
    await other.pressButton();
    await expectText(page, 'Select Device');
    const card = async (sensor: typeof picked) =>
      control(page, `FRAMEWORK/BLE/DEVICE_LIST/${(await sensor.read()).name}`);
    await picture(page, 'field-chooser');
    await control(page, `FRAMEWORK/BLE/DEVICE_LIST/${(await other.read()).name}/BTN_WINK`).click();
    await eventually('its light', async () => (await other.read()).light === 'winking');
    await picture(page, 'field-winking');
    await expectText(page, 'Winked');
    await eventually(
      'the list to unlock',
      async () => {
        await (await card(picked)).click({ timeout: 1000 }).catch(() => undefined);
        return (await page.getByText('Select Device').filter({ visible: true }).count()) === 0;
      },
      30_000,
    );
    await expectText(page, 'Confirm battery replacement');
    await expectText(page, new RegExp(`Sensor ID: ${deviceId}\\n`));
    await cloud.openLink(cloud.portalLink('acme/app/alarms?alarm_type=SENSOR'));
    await expectText(page, 'Opens later');
    await picture(page, 'field-battery');
    await shown(page, 'Yes').click();
    await expectText(page, 'Marked battery replacement for the device');
    await cloud.setOnline(true);
    const resets = await eventually(
      'the cloud to hear of it',
      async () => {
        const found = await cloud.requests('PATCH', 'derived_datapoints');
        return found.length > 0 ? found : undefined;
      },
      60_000,
    );
    if (!resets.every(({ path }) => path.includes(`devices/${deviceId}/`)))
      throw new Error('Another sensor was logged');
  },
);

flow('a sensor restarts once its busy time is over', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('installer@acme.test');
  await assetCard(page, 'Rolling Mill').waitFor();
  // Ten seconds before the end of a busy time.
  await page.clock.setSystemTime(new Date().setHours(10, 15, 50, 0));
  await cloud.setOnline(false);
  await offlineButton(page, 'REBOOT_DEVICE').click();
  await expectText(page, /^Device busy, trying after: 0:0\d$/);
  await picture(page, 'field-reboot-busy');
  await sensorOf(cloud, 'provisioned').pressButton();
  await expectText(page, 'Device is ready to be reboot');
  await expectText(page, 'Device Reboot Successful', 60_000);
  await expectNoText(page, 'Device is ready to be reboot');
  await eventually('the restart', async () => {
    const { log } = await sensorOf(cloud, 'provisioned').read();
    return log.some(({ text }) => text === 'restarts');
  });
});
