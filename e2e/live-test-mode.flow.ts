// Reading a sensor for a test, and live mode for people without network or account.
import type { Page } from 'playwright-core';
import { control, expectText, flow, shown, type World } from './harness';
import { chartPage } from './harness/analysis';
import { Ids } from './harness/assets';
import { card, connectLive } from './harness/live';

const overlay = (page: Page, name: string) => control(page, `FEATURES/COMMON/NO_INTERNET_SCREEN/BTN_${name}`);

const expectCards = async (page: Page, count: number) => {
  const cards = page.getByTestId(/^FEATURES\/DEVICE\/LIVE\/SENSOR_LIST\/(?!BTN)/).filter({ visible: true });
  if ((await cards.count()) !== count) throw new Error(`${await cards.count()} cards instead of ${count}`);
};

const readTest = async ({ cloud, picture }: World, page: Page) => {
  await expectText(page, 'About Test Mode');
  await page.getByText('Yes', { exact: true }).click();
  await expectText(page, 'Test Mode');
  await connectLive(page, cloud, 'new-legacy');
  await expectCards(page, 10);
  await picture(page, 'live-test-mode');
  await card(page, 'ACCELEROMETER:_3200_ODR').click();
  await expectText(page, 'Fetching 3200 Hz accel. data');
  await chartPage(page, 'VA event data graph').getByRole('img').first().waitFor();
  await expectText(page, 'TVE value is not calculated in test mode');
  await picture(page, 'live-test-analysis');
  if ((await cloud.requests('POST', 'mobile_device_data')).length > 0) throw new Error('A test was uploaded');
};

flow("test mode reads one rate, from a sensor's menu", async world => {
  const page = await world.openSignedIn('admin@acme.test', { size: 'tablet' });
  await expectText(page, 'Compressor Station');
  await shown(page, 'Sensor').click();
  await page.getByTestId(`${Ids.SESNOR_MENU}/Test Mode`).click();
  await readTest(world, page);
});

flow('test mode reads one rate, from the page that says there is no network', async world => {
  const page = await world.openSignedIn('admin@acme.test');
  await expectText(page, 'Compressor Station');
  await world.cloud.setOnline(false);
  await overlay(page, 'VIEW_TEST_MODE').click();
  await readTest(world, page);
});

flow('who is not signed in reads a sensor of the plant, and only on the phone', async ({ open, cloud, picture }) => {
  const page = await open();
  await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_EMAIL').waitFor();
  await cloud.setOnline(false);
  await overlay(page, 'VIEW_LIVE').click();
  await connectLive(page, cloud, 'provisioned');
  await card(page, 'ACCELEROMETER').click();
  await chartPage(page, 'VA event data graph').getByRole('img').first().waitFor();
  await picture(page, 'live-signed-out');
});
