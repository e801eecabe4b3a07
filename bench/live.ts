// What reading a whole sensor costs the app: thirteen recordings of 4,096 samples, and their energy.
import type { Page } from 'playwright-core';
import { makeCloud, type Cloud } from '@/e2e/harness/cloud';
import { card, connectLive } from '@/e2e/harness/live';
import { exposeStore } from '@/e2e/harness/store';
import { calculateCloudLikeTVE } from '@/features/device/live/energy/cloudLikeTVE';
import { samplesOf } from '@/local-cloud/sensors/answers/signals';
import { mark, workBetweenMarks } from './inBrowser/mainThread';
import { scriptMs } from './inBrowser/scriptMs';
import { withApp } from './inBrowser/withApp';
import { median } from './lib/median';

/** Phones are so many times slower than this machine. */
const slowdown = 4;
const slow = (ms: number) => (ms * slowdown).toFixed(0);

const energy = () => {
  const multiplier = 16 / 32_768;
  const tve_data = ['X', 'Y', 'Z'].map(axis =>
    Array.from(samplesOf(axis, 3200, 4096, multiplier), raw => raw * multiplier),
  );
  const times = Array.from({ length: 50 }, () => {
    const start = performance.now();
    calculateCloudLikeTVE({ event_type: 'tve', f_min: 10, f_max: 1500, sampling_frequency: 3200, tve_data });
    return performance.now() - start;
  });
  console.log(`The energy of three axes: ${slow(median(times))} ms on a slow phone (goal: 50)`);
};

/** Sets a mark in each frame until all readings have arrived. */
const untilRead = (page: Page) =>
  page.evaluate(`new Promise((resolve, reject) => {
    const read = () => appStore.getState().features.devices.prepareLive2VA.status;
    const isOver = () => /SUCCESS|ERROR/.test(read());
    const markFrame = () => {
      if (isOver()) return;
      ${mark};
      requestAnimationFrame(markFrame);
    };
    markFrame();
    const end = appStore.subscribe(() => {
      if (!isOver()) return;
      end();
      if (read() === 'FETCH_ERROR') reject(new Error('The sensor was not read'));
      else resolve();
    });
  })`);

const openSensor = async (page: Page, cloud: Cloud) => {
  await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_EMAIL').waitFor();
  await cloud.setOnline(false);
  await page.getByText('View LIVE').click();
  await cloud.post('sensors', { id: 'bench', serial_no: 'B1', profile_id: 'default' });
  await connectLive(page, cloud, 'bench');
  await page.getByText('OK', { exact: true }).click();
  await exposeStore(page);
};

const startReading = async (page: Page) => {
  await card(page, 'ACCELEROMETER').click();
  await page.getByText('Processing sensor data for VA').waitFor();
};

/** Holds back the code of the analysis, which opens afterwards and must not be measured too. */
const holdAnalysis = async (page: Page) => {
  let release = () => {};
  const held = new Promise<void>(resolve => (release = resolve));
  await page.route(/VAStackScreen/, async route => {
    await held;
    await route.continue();
  });
  return () => release();
};

energy();
void withApp({}, async (page, cloudUrl, browser) => {
  await openSensor(page, makeCloud(cloudUrl));
  const letGo = await holdAnalysis(page);
  const script = await scriptMs(page, async () => {
    await startReading(page);
    await untilRead(page);
  });
  console.log(`A whole sensor: ${slow(script)} ms of script on a slow phone (goal: 300)`);
  letGo();
  await page.getByRole('heading', { name: 'Vibration Analysis' }).waitFor();
  await page.waitForTimeout(3000);
  await page.evaluate('phoneBack()');
  await page.getByText('Select Sensor').waitFor();
  await page.waitForTimeout(1000);
  await startReading(page);
  const frames = await workBetweenMarks(browser, page, () => untilRead(page));
  console.log(`Longest frame while recordings come in: ${slow(Math.max(...frames))} ms on a slow phone (goal: 50)`);
});
