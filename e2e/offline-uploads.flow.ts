import type { Page } from 'playwright-core';
import type { OfflineCaptures } from '@/features/device/field-capture/simulatedCaptures';
import { drawMachine } from '@/local-cloud/pictures/drawing';
import { control, eventually, expectText, flow, type World } from './harness';
import { assetCard, openGroups } from './harness/assets';
import { sidebar } from './harness/menu';
import { openPhotos, tile, uploadedPhotos } from './harness/photos';

type CapturingWindow = Window & { offlineCaptures: OfflineCaptures };

const drawn = (seed: number) => ({
  locallySelectedUri: `data:image/jpeg;base64,${drawMachine(seed).toString('base64')}`,
});

/** What the field screens save: three photos, and where and how the sensor sits. */
const capture = async (page: Page, ...deviceIds: number[]) => {
  for (const id of deviceIds) {
    const photos = { overall_machine: drawn(id), install: drawn(id + 1), additional_photo: [drawn(id + 2)] };
    await page.evaluate(
      async ([deviceId, taken]) => {
        const app = (window as unknown as CapturingWindow).offlineCaptures;
        await app.insertDevice(deviceId, `SN${100_000 + deviceId}`, 'organisation', 'acme', 'NORMAL');
        await app.saveOfflineModePhotosToDB({ ...app.getInitialPhotoData(), ...taken }, deviceId, 'acme');
        await app.insertDeviceLocation(deviceId, 'acme', '51.5', '4.25');
        await app.insertDeviceOrientation(deviceId, 'acme', '4.2');
      },
      [id, photos] as const,
    );
  }
};

const waiting = (page: Page) =>
  page.evaluate(() => (window as unknown as CapturingWindow).offlineCaptures.readWaitingCaptures());

const nothingWaits = (page: Page) =>
  eventually(
    'nothing left on the phone',
    async () => {
      const { hasPhotos, hasOthers } = await waiting(page);
      return !hasPhotos && !hasOthers;
    },
    60_000,
  );

/** The cloud shows each of the three captures, and none twice. */
const expectOnce = (cloud: World['cloud'], deviceId: number) =>
  eventually(`three captures of sensor ${deviceId}`, async () => {
    const arrived = await uploadedPhotos(cloud, deviceId);
    const shown = await cloud.get<string[]>(`photos/acme/${deviceId}`);
    return arrived.filter(({ key }) => shown.some(name => key.endsWith(name))).length === 3;
  });

flow('what is captured without network outlives a reload, and a log-out warns of it', async world => {
  const { cloud, openSignedIn, picture } = world;
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await assetCard(page, 'Rolling Mill').waitFor();
  await cloud.setOnline(false);
  await capture(page, 9);
  await page.reload();
  await eventually('all still there', async () => {
    const { hasPhotos, hasOthers } = await waiting(page);
    return hasPhotos && hasOthers;
  });
  await cloud.fault({ method: 'POST', path: 'device_photos_meta', status: 403 });
  await cloud.setOnline(true);
  await sidebar(page, 'LOG_OUT_ITEM').click();
  await expectText(page, 'Photos saved in offline are still pending to be uploaded, do you still want to logout?');
  await picture(page, 'offline-logout');
  await control(page, 'SRC/CONFIG/LOGOUT_DIALOG/BTN_NO').click();
  await eventually(
    'three tries',
    async () => (await cloud.requests('POST', 'device_photos_meta')).length === 3,
    30_000,
  );
  await cloud.clearFaults();

  await openGroups(page, 'Water Works', 'Pump House');
  await assetCard(page, 'Pump House Drive End').click();
  await openPhotos(page);
  await picture(page, 'offline-failed-photos');
  for (const place of ['OVERALL_MACHINE', 'INSTALL', 'ADDITIONAL_PHOTO_0']) {
    // Until the phone's own photos are read, a press would ask for another one.
    await tile(page, place).locator('img').first().waitFor();
    await tile(page, place).click();
  }
  await nothingWaits(page);
  await expectOnce(cloud, 9);
  await picture(page, 'offline-sent-by-hand');
});

flow('of five sensors one photo is refused: the others arrive, whatever the network does', async world => {
  const { cloud, openSignedIn, picture } = world;
  const page = await openSignedIn('installer@acme.test');
  await assetCard(page, 'Rolling Mill').waitFor();
  await cloud.setOnline(false);
  const sensors = [9, 18, 19, 28, 29];
  await capture(page, ...sensors);
  await cloud.fault({ method: 'PUT', path: 'device_photos/19/.*install', status: 403 });
  await cloud.fault({ path: 'device_photos', delayMs: 300 });
  await cloud.setOnline(true);
  await eventually('a first photo', async () => (await uploadedPhotos(cloud, 9)).length > 0, 40_000);
  await cloud.setOnline(false);
  await page.waitForTimeout(3000);
  await cloud.setOnline(true);
  const refused = () => cloud.requests('PUT', /device_photos\/19\/.*install/);
  await eventually('three tries', async () => (await refused()).length >= 3, 90_000);
  await expectText(page, 'Photos wait on this phone', 90_000);
  await picture(page, 'offline-photos-wait');
  await eventually(
    'all but one',
    async () => {
      const arrived = await Promise.all(sensors.map(id => uploadedPhotos(cloud, id)));
      return arrived.flat().length >= 14 && !(await waiting(page)).hasOthers;
    },
    60_000,
  );
  for (const id of sensors.filter(sensor => sensor !== 19)) await expectOnce(cloud, id);
  if (!(await waiting(page)).hasPhotos) throw new Error('The refused photo is no longer on the phone');
});

flow('a page that is killed while it sends goes on when it is opened again', async ({ cloud, openSignedIn }) => {
  const page = await openSignedIn('installer@acme.test');
  await assetCard(page, 'Rolling Mill').waitFor();
  await cloud.setOnline(false);
  await capture(page, 9);
  await cloud.fault({ method: 'PUT', path: 'device_photos', delayMs: 2000, times: 3 });
  await cloud.setOnline(true);
  await eventually(
    'the announcement',
    async () => (await cloud.requests('POST', 'device_photos_meta')).length === 1,
    40_000,
  );
  const again = await page.context().newPage();
  const address = page.url();
  await page.close();
  await again.goto(address);
  await assetCard(again, 'Rolling Mill').waitFor();
  await nothingWaits(again);
  await expectOnce(cloud, 9);
});
