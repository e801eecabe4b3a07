// A sensor of the plant is read whole over Bluetooth, and its analysis opens.
import { eventually, expectText, flow } from './harness';
import { chartPage } from './harness/analysis';
import { card, openLive } from './harness/live';

flow('a sensor of the plant is read whole, sent to the cloud and analysed there', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test');
  await openLive(page, cloud, 'provisioned');
  await picture(page, 'live-provisioned');
  await card(page, 'ACCELEROMETER').click();
  await expectText(page, 'Uploading sensor data to cloud for VA');
  await eventually('uploads', async () => (await cloud.requests('POST', 'mobile_device_data')).length >= 10);
  await picture(page, 'live-upload');
  await chartPage(page, 'VA event data graph').getByRole('img').first().waitFor();
  await page.waitForTimeout(3000);
  await picture(page, 'live-online-analysis');
});
