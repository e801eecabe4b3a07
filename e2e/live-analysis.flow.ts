// A sensor of the plant is read whole over Bluetooth, and its analysis opens.
import type { Page } from 'playwright-core';
import { eventually, expectText, flow } from './harness';
import { chartPage } from './harness/analysis';
import { card, openLive } from './harness/live';
import { storeText } from './harness/store';

const spectrum = (page: Page) => chartPage(page, 'VA event data graph').getByRole('img').first();

flow('a sensor of the plant is read whole, sent to the cloud and analysed there', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test');
  await openLive(page, cloud, 'provisioned');
  await card(page, 'ACCELEROMETER').click();
  await expectText(page, 'Uploading sensor data to cloud for VA');
  const uploads = () => cloud.requests('POST', 'devices/62/mobile_device_data');
  // Nine recordings, and the energy before them.
  await eventually('the uploads', async () => (await uploads()).length === 10);
  await picture(page, 'live-upload');
  await spectrum(page).waitFor();
  const [energy] = (await uploads()).map(({ body }) => body as { data: { data: { ts: number }[] } });
  const event = Math.floor(energy!.data.data[0]!.ts / 1000);
  await eventually('the new event', async () => (await cloud.requests('GET', `event_id=${event}`)).length > 0);
  // Looks into the store, because the new point lies too close to the one before to be touched.
  await eventually('the new point', async () => (await storeText(page)).includes(`[${event},1.55`));
  await picture(page, 'live-online-analysis');
});

flow('without network the same sensor is analysed on the phone', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openLive(page, cloud, 'provisioned');
  await cloud.setOnline(false);
  await expectText(page, 'Internet is offline');
  await picture(page, 'live-offline');
  await page.getByText('Skip for now', { exact: true }).click();
  await card(page, 'ACCELEROMETER').click();
  await expectText(page, 'Fetching 3200 Hz accel. data');
  if (await page.getByText('Uploading sensor data to cloud for VA').count()) throw new Error('An upload is promised');
  await spectrum(page).waitFor();
  const trendline = chartPage(page, 'VA trendline graph');
  const line = (await trendline.getByRole('img').boundingBox())!;
  await page.touchscreen.tap(line.x + line.width / 2, line.y + line.height / 2);
  await trendline.getByText(/^1\.55\d* in\/s/).waitFor();
  await picture(page, 'live-offline-analysis');
});
