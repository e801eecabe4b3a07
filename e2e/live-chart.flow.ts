// One value of a sensor beside the machine, polled into a chart.
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { eventually, expectNoText, expectText, flow, phoneRecords, type World } from './harness';
import { card, liveControl, openLive } from './harness/live';
import { storeText } from './harness/store';

const openTemperature = async ({ openSignedIn, cloud }: World) => {
  const page = await openSignedIn('admin@acme.test');
  const sensor = await openLive(page, cloud, 'provisioned');
  await page.clock.install();
  await card(page, 'SURFACE_TEMPERATURE').click();
  await page.frameLocator('iframe[title="live mode chart"]').getByRole('img').first().waitFor();
  const asked = () => sensor.asked('m2d_sensor_data');
  /** Moves the app's clock forward step by step, and waits for the sensor, whose clock is the real one. */
  const poll = async (seconds: number) => {
    for (let passed = 0; passed < seconds; passed += 5) {
      const before = await asked();
      await page.clock.fastForward(5000);
      await eventually('the next question', async () => (await asked()) > before);
      await eventually('its answer', async () => (await storeText(page)).includes('"readWrapperData"'));
    }
  };
  return { page, poll };
};

const locks = async (page: Page) => (await phoneRecords(page, 'orientation')).map(({ args }) => args[0]);
const goBack = (page: Page) => page.evaluate('phoneBack()');

flow('a temperature moves along its chart, which is turned, saved and mailed', async world => {
  const { page, poll } = await openTemperature(world);
  await poll(20);
  await world.picture(page, 'live-temperature');
  await liveControl(page, 'BTN_SAVE').click();
  await liveControl(page, 'CSV_NAME').fill('Hall 1/2');
  await liveControl(page, 'BTN_SAVE_CSV').click();
  await expectText(page, 'Special characters not allowed except Underscore, Comma and Hyphen');
  await liveControl(page, 'CSV_NAME').fill('Hall 1');
  const download = page.waitForEvent('download');
  await liveControl(page, 'BTN_SAVE_CSV').click();
  const [names, units, ...rows] = (await readFile(await (await download).path(), 'utf8')).trim().split('\n');
  const values = rows.map(row => Number(row.split(',').at(-1)));
  if (!names?.endsWith(',Surface Temperature') || !units?.endsWith(',°F') || values.length < 4)
    throw new Error(`The table holds\n${[names, units, ...rows].join('\n')}`);
  // 40 degrees Celsius, give or take 5.
  if (!values.every(value => value > 94 && value < 114)) throw new Error(`No such temperatures: ${values.join()}`);
  await expectText(page, 'File saved inside File Manager/Documents/Veltrane Cloud Portal');
  await liveControl(page, 'BTN_MAIL').click();
  const mail = await eventually('the mail', async () => (await phoneRecords(page, 'mail'))[0]);
  if (!JSON.stringify(mail.args).includes('/Surface_Temperature_')) throw new Error('The mail has no table');

  await liveControl(page, 'BTN_ROTATE').click();
  await eventually('the turn', async () => (await locks(page)).at(-1) === 'landscapeLeft');
  await page.setViewportSize({ width: 915, height: 412 });
  await liveControl(page, 'CHART/BTN_BACK').waitFor({ state: 'hidden' });
  await liveControl(page, 'BTN_MAIL').waitFor();
  await world.picture(page, 'live-turned');
  await goBack(page);
  await eventually('the turn back', async () => (await locks(page)).at(-1) === 'portrait');
  await page.setViewportSize({ width: 412, height: 915 });
  await liveControl(page, 'CHART/BTN_BACK').waitFor();
  await goBack(page);
  await card(page, 'SURFACE_TEMPERATURE').getByText('°F').waitFor();
});

flow('polling warns before it ends, and goes on for who wants it, also without network', async world => {
  const { page, poll } = await openTemperature(world);
  await poll(240);
  if (await page.getByText('Sensor Data Reading').count()) throw new Error('Warned too early');
  await poll(30);
  await expectText(page, 'Sensor Data Reading will Timeout');
  await world.picture(page, 'live-timeout');
  await page.getByText('Yes', { exact: true }).click();
  await poll(60);
  await expectNoText(page, 'Sensor Data Reading');
  await world.cloud.setOnline(false);
  await poll(20);
  await expectText(page, 'Surface Temperature');
});
