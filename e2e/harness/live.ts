// Live mode beside a machine, as flows use it.
import type { Page } from 'playwright-core';
import type { Cloud } from './cloud';
import { control, eventually, expectText } from './page';
import { sensorOf } from './radio';
import { storeText } from './store';

const live = 'FEATURES/DEVICE/LIVE';

export const card = (page: Page, name: string) => control(page, `${live}/SENSOR_LIST/${name}`);
export const liveControl = (page: Page, name: string) => control(page, `${live}/${name}`);

/** Presses the button of a sensor that is a hundred times as fast as a real one, and waits for what it can be asked. */
export const connectLive = async (page: Page, cloud: Cloud, id: string) => {
  const sensor = sensorOf(cloud, id);
  await expectText(page, 'Press the Blue Button');
  await sensor.change({ timeScale: 0.01 });
  await sensor.pressButton();
  await expectText(page, 'Select Sensor');
  return sensor;
};

export const openLive = async (page: Page, cloud: Cloud, id: string) => {
  await expectText(page, 'Compressor Station');
  await page.getByText('LIVE', { exact: true }).click();
  return connectLive(page, cloud, id);
};

/**
 * Moves the page's clock on while a silent sensor is waited for. The sensor has its question before the app knows that
 * it is written, and only then does the app begin to count. No screen shows that, so look into the store.
 */
export const outwait = async (page: Page, ms: number) => {
  await eventually('a written question', async () => (await storeText(page)).includes('"isWriteSuccess":true'));
  await page.clock.fastForward(ms);
};
