// A sensor beside the machine, read over Bluetooth.
import { control, expectText, flow } from './harness';
import { sensorOf } from './harness/radio';

const list = 'FEATURES/DEVICE/LIVE/SENSOR_LIST';

flow('a new sensor is read live, from one value to its analysis', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await expectText(page, 'Compressor Station');
  await page.getByText('LIVE', { exact: true }).click();
  await expectText(page, 'Press the Blue Button');
  const sensor = sensorOf(cloud, 'new-cellular');
  await sensor.change({ timeScale: 0.01 });
  await sensor.pressButton();
  await expectText(page, 'Device not provisioned');
  await page.getByText('OK', { exact: true }).click();
  await control(page, `${list}/SURFACE_TEMPERATURE`).click();
  await expectText(page, 'Surface Temperature');
  const chart = page.frameLocator('iframe[title="live mode chart"]');
  await chart.getByRole('img').first().waitFor();
  await picture(page, 'live-chart');
  await control(page, 'FEATURES/DEVICE/LIVE/CHART/BTN_BACK').click();
  await control(page, `${list}/SURFACE_TEMPERATURE`).getByText('°F').waitFor();
  await picture(page, 'live-value');
  await control(page, `${list}/ACCELEROMETER`).click();
  await expectText(page, 'Processing sensor data for VA');
  await picture(page, 'live-steps');
  await page.frameLocator('iframe[title="VA event data graph"]').getByRole('img').first().waitFor();
  await expectText(page, /^Unprovisioned device/);
  await picture(page, 'live-analysis');
});
