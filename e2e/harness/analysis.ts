// The screens of vibration analysis, as flows use them.
import type { Page } from 'playwright-core';
import { openMenu, sidebar } from './menu';
import { control, eventually, expectText } from './page';

const workflow = 'FEATURES/WORKFLOW';
const analysis = `${workflow}/VIBRATION_ANALYSIS`;
const settings = `${workflow}/VIBRATIONAN_ALYSIS/VA_SETTINGS`;

/** The choice of analyses: "VA_CARD" and "TA_CARD" stand below it. */
export const Selection = `${workflow}/WORKFLOW_SELECTION`;
export const Charts = `${analysis}/VA_CHARTS`;
export const EventChart = `${Charts}/EVENT_DATA_CHART_LAYOUT`;
export const Tools = `${Charts}/BOTTOM_SETTINGS`;
export const Waterfall = `${analysis}/TA/WATERFALL`;
export const Orbit = `${analysis}/TA/ORBITPLOT`;

export const openWorkflow = async (page: Page, card: 'VA_CARD' | 'TA_CARD') => {
  await openMenu(page);
  await sidebar(page, 'WORKFLOW_ITEM').click();
  await control(page, `${Selection}/${card}`).click();
};

export const openTrend = async (page: Page, trend: 'WATERFALL' | 'ORBIT_PLOT') => {
  await openWorkflow(page, 'TA_CARD');
  await control(page, `${Selection}/TA_CARD/SELECT_TREND/${trend}`).click();
  await control(page, `${Selection}/TA_CARD/SELECT_TREND/BTN_OK`).click();
};

/** `name` is a device's name, or "61/0" for the first sensor of device 61. */
export const sensorBox = (page: Page, name: string) => control(page, `${analysis}/SELECT_SENSOR_ITEM/${name}`);

export const confirmSensors = (page: Page) => control(page, `${analysis}/SELECT_SENSOR/BTN_NEXT`).click();

/** One of the pages with charts, by its title. */
export const chartPage = (page: Page, title: string) => page.frameLocator(`iframe[title="${title}"]`);

/** Both charts of a sensor's analysis, with all its axes. */
export const expectCharts = async (page: Page, sensor: string) => {
  await expectText(page, `${sensor} - Axial, Horizontal, Vertical`);
  for (const chart of ['VA trendline graph', 'VA event data graph'])
    await chartPage(page, chart).getByRole('img').first().waitFor();
};

/** An analysis has two pages with charts, and leaves none behind. */
export const expectChartPages = (page: Page, count: 0 | 2) =>
  eventually(`${count} pages with charts`, async () => (await page.locator('iframe[title^="VA "]').count()) === count);

/** The sheet of a setting in the drawer; `choose` ticks its rows by the ends of their test ids. */
export const openSetting = async (page: Page, name: string) => {
  await control(page, `${settings}/${name}`).click();
  return {
    choose: (row: string) => page.getByTestId(`${analysis}/SETTINGS_SIDEBAR/BOTTOM_SHEET/${row}`).click(),
    done: async () => {
      const button = page.getByTestId('BOTTOM_SHEET/DONE').filter({ visible: true }).last();
      await button.click();
      await button.waitFor({ state: 'hidden' });
    },
  };
};

export const chooseSetting = async (page: Page, name: string, row: string) => {
  const sheet = await openSetting(page, name);
  await sheet.choose(row);
  await sheet.done();
};

export const saveSettings = (page: Page) => control(page, `${settings}/BTN_SAVE`).click();
