import type { FrameLocator, Page } from 'playwright-core';
import { DeviceDetailsTestIDs as Ids } from '@/features/device/device-details/testIds';
import { control, eventually, flow, pressUntil, uncovered, type World } from './harness';
import { assetCard, openGroups } from './harness/assets';

const chartPage = (page: Page): FrameLocator => page.locator('iframe').filter({ visible: true }).first().contentFrame();

const openSensor = async (page: Page) => {
  await openGroups(page, 'Rolling Mill', 'Reheat Furnace');
  await assetCard(page, 'Reheat Furnace Non-drive End').click();
};

const card = (page: Page, name: string) => chartPage(page).getByRole('button', { name });

const openChart = async (page: Page, name: string) => {
  await card(page, name).waitFor();
  await uncovered(page);
  await card(page, name).click();
  await chartPage(page).locator('canvas').first().waitFor();
};

/** The card's value, which follows the sensor while its chart is open. */
const valueOf = async (page: Page, name: string) => card(page, name).locator('b').textContent();

const expectLiveValues = async (page: Page, name: string) => {
  const first = await valueOf(page, name);
  await eventually('another live value', async () => (await valueOf(page, name)) !== first);
};

const rangesAsked = async (cloud: World['cloud']) =>
  (await cloud.requests('GET', /historical_data\?/)).map(({ path }) => /start=\d+/.exec(path)?.[0]);

flow('live values, other sensors, a chosen time, and live values again', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  // Whoever only waits gets them all the same.
  await cloud.fault({ path: 'mqtt-stream', status: 500, times: 1 });
  await openSensor(page);
  await control(page, `${Ids.TAB}/DEVICEDATA`).click();
  await openChart(page, 'Surface Temperature');
  await expectLiveValues(page, 'Surface Temperature');
  await picture(page, 'data-live');

  const sheet = `${Ids.DEVICE_DATA}/BOTTOM_SHEET`;
  await control(page, `${Ids.DEVICE_DATA}/FILTER`).click();
  await control(page, `${sheet}/TVE`).click();
  await control(page, `${sheet}/ACCELEROMETER`).click();
  await picture(page, 'data-groups');
  await page.getByText('Done').click();
  await card(page, 'Axial 100').waitFor();
  await card(page, 'Total Vibration Energy').waitFor({ state: 'detached' });
  await expectLiveValues(page, 'Surface Temperature');

  await control(page, `${Ids.DEVICE_DATA}/BTN_TOGGLE/HISTORICAL`).click();
  await eventually('the last day of the open chart', async () => (await rangesAsked(cloud)).length === 1);
  await chartPage(page).locator('canvas').first().waitFor();
  await picture(page, 'data-historical');
  await control(page, `${Ids.DEVICE_DATA}/DATE_RANGE`).click();
  await page.getByTestId('CALENDAR/PREVIOUS_MONTH').click();
  await page.getByText('15', { exact: true }).filter({ visible: true }).first().click();
  await page.getByTestId(`${Ids.DEVICE_DATA}/DATE_RANGE_DIALOG/BTN_SAVE`).click();
  await eventually('the open chart over the chosen time', async () => new Set(await rangesAsked(cloud)).size === 2);
  await chartPage(page).locator('canvas').first().waitFor();
  await picture(page, 'data-range');

  await page.reload();
  await openSensor(page);
  await control(page, `${Ids.TAB}/DEVICEDATA`).click();
  await openChart(page, 'Surface Temperature');
  await expectLiveValues(page, 'Surface Temperature');
});

flow('the dashboard tab fills, follows its range and leads to the alarms', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await cloud.fault({ path: 'generic_dashboard', status: 503, times: 1 });
  await openSensor(page);
  const widgets = chartPage(page).locator('main > section');
  await eventually(
    'all widgets with their readings',
    async () => (await widgets.locator('canvas').count()) >= 4,
    40_000,
  );
  await picture(page, 'sensor-dashboard');
  const asked = async () => (await cloud.requests('GET', 'generic_dashboard_widget')).length;
  const before = await asked();
  await control(page, `${Ids.SENSOR_DASHBOARD}/SELECT_DATE_RANGE`).click();
  await control(page, `${Ids.SENSOR_DASHBOARD}/BOTTOM_SHEET/LAST_MONTH`).click();
  await eventually('the widgets asked anew', async () => (await asked()) === 2 * before);
  await page.getByText('Done').click();
  await picture(page, 'sensor-dashboard-month');
  const severity = chartPage(page).getByRole('button', { name: /Critical|High|Moderate|Low/ });
  // The sheet still covers the page while it slides away.
  await pressUntil(
    'the alarms',
    async () => (await severity.count()) > 0 && severity.first().click(),
    async () => !(await control(page, Ids.BTN_BACK).isVisible()),
  );
  await picture(page, 'sensor-dashboard-alarms');
});
