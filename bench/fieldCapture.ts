// What captures cost that wait on the phone: reading the next ones to send, saving one more, and the memory of all.
import type { Page } from 'playwright-core';
import type { OfflineCaptures } from '@/features/device/field-capture/simulatedCaptures';
import { assetCard } from '@/e2e/harness/assets';
import { signIn } from '@/e2e/harness/signIn';
import { drawMachine } from '@/local-cloud/pictures/drawing';
import { withApp } from './inBrowser/withApp';
import { medianOf } from './lib/median';

type CapturingWindow = Window & { offlineCaptures: OfflineCaptures };

const photo = `data:image/jpeg;base64,${drawMachine(1).toString('base64')}`;

/** Five photos of one sensor. */
const capture = (page: Page, deviceId: number) =>
  page.evaluate(
    async ([id, locallySelectedUri]) => {
      const app = (window as unknown as CapturingWindow).offlineCaptures;
      await app.insertDevice(id, `SN${id}`, 'organisation', 'acme', 'NORMAL');
      const taken = { locallySelectedUri };
      const photos = { overall_machine: taken, install: taken, name_plate: taken, additional_photo: [taken, taken] };
      await app.saveOfflineModePhotosToDB(photos, id, 'acme');
    },
    [deviceId, photo] as const,
  );

const readNext = (page: Page) =>
  page.evaluate(async () => {
    const app = (window as unknown as CapturingWindow).offlineCaptures;
    const start = performance.now();
    await app.getPhotos({ status: ['INIT'], failureRetryCountCondition: '<3', priority: 'NORMAL', limit: 3 });
    return performance.now() - start;
  });

const saveLocation = (page: Page) =>
  page.evaluate(async () => {
    const app = (window as unknown as CapturingWindow).offlineCaptures;
    const start = performance.now();
    await app.insertDeviceLocation(1, 'acme', '51.5', '4.25');
    return performance.now() - start;
  });

const savePhoto = (page: Page) =>
  page.evaluate(async uri => {
    const app = (window as unknown as CapturingWindow).offlineCaptures;
    const photos = { ...app.getInitialPhotoData(), install: { locallySelectedUri: uri } };
    const start = performance.now();
    await app.saveOfflineModePhotosToDB(photos, 1, 'acme');
    return performance.now() - start;
  }, photo);

const usedMegabytes = async (page: Page) => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await tools.send('Runtime.getHeapUsage');
  await tools.detach();
  return usedSize / 1e6;
};

void withApp({}, async page => {
  await signIn(page, 'installer@acme.test');
  await assetCard(page, 'Rolling Mill').waitFor();
  const fill = async (from: number, to: number) => {
    for (let id = from; id <= to; id += 1) await capture(page, id);
    return usedMegabytes(page);
  };
  const few = await fill(1, 10);
  const many = await fill(11, 100);
  console.log('500 photos of 100 sensors wait:');
  console.log(
    `the next three sensors are read in ${(await medianOf(21, () => readNext(page))).toFixed(1)} ms (goal: 20)`,
  );
  console.log(`a position is saved in ${(await medianOf(21, () => saveLocation(page))).toFixed(1)} ms (goal: 50)`);
  console.log(`a photo is saved in ${(await medianOf(21, () => savePhoto(page))).toFixed(1)} ms (goal: 50)`);
  console.log(`the page's memory went from ${few.toFixed(1)} MB with 50 photos to ${many.toFixed(1)} MB with 500`);
});
