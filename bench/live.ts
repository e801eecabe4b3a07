// What reading a whole sensor costs the app: thirteen recordings of 4,096 samples, and their energy.
import type { Page } from 'playwright-core';
import { makeCloud, type Cloud } from '@/e2e/harness/cloud';
import { card, connectLive } from '@/e2e/harness/live';
import { exposeStore } from '@/e2e/harness/store';
import { calculateCloudLikeTVE } from '@/features/device/live/energy/cloudLikeTVE';
import { PrepareLive2VaActions } from '@/features/device/live/reading/actions';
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

/** Ends the read once all recordings have arrived: the analysis would open next, which is no part of it. */
const untilRead = (page: Page) =>
  page.evaluate(`new Promise((resolve, reject) => {
    const end = appStore.subscribe(() => {
      const { status } = appStore.getState().features.devices.prepareLive2VA;
      if (!/SUCCESS|ERROR/.test(status)) return;
      end();
      appStore.dispatch(${JSON.stringify(PrepareLive2VaActions.stopLive2VA())});
      if (status === 'FETCH_ERROR') reject(new Error('The sensor was not read'));
      else resolve();
    });
  })`);

const markFrames = (page: Page) =>
  page.evaluate(`(() => {
    const markFrame = () => {
      ${mark};
      requestAnimationFrame(markFrame);
    };
    markFrame();
  })()`);

const openSensor = async (page: Page, cloud: Cloud) => {
  await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_EMAIL').waitFor();
  await cloud.setOnline(false);
  await page.getByText('View LIVE').click();
  await cloud.post('sensors', { id: 'bench', serial_no: 'B1', profile_id: 'default' });
  await connectLive(page, cloud, 'bench');
  await page.getByText('OK', { exact: true }).click();
  await exposeStore(page);
  await card(page, 'ACCELEROMETER').hover();
  await page.waitForTimeout(1000);
};

/** Presses what lies under the pointer: looking for the card and for the end would cost script that no user has. */
const readSensor = async (page: Page) => {
  const read = untilRead(page);
  await page.mouse.down();
  await page.mouse.up();
  await read;
};

energy();
void withApp({}, async (page, cloudUrl, browser) => {
  await openSensor(page, makeCloud(cloudUrl));
  const script = await scriptMs(page, () => readSensor(page));
  console.log(`A whole sensor: ${slow(script)} ms of script on a slow phone (goal: 300)`);
  await page.waitForTimeout(1000);
  const frames = await workBetweenMarks(browser, page, async () => {
    await markFrames(page);
    await readSensor(page);
    // The last frame is the one in which all recordings are worked through.
    await page.waitForTimeout(100);
  });
  console.log(`Longest frame while recordings come in: ${slow(Math.max(...frames))} ms on a slow phone (goal: 50)`);
});
