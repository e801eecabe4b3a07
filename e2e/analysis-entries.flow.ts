// The ways into the analysis from an alarm and from a sensor's menu, and back to where the user came from.
import type { Page } from 'playwright-core';
import { PowertrainsScreenTestIDs as Powertrains } from '@/features/device/powertrain/overview/testIds';
import { atRest, control, expectText, flow } from './harness';
import { alarmCard, alarmLeadingTo, chooseOfAlarm } from './harness/alarms';
import { chartPage, Charts, EventChart } from './harness/analysis';
import { openMenu, sidebar } from './harness/menu';

/**
 * The heading alone would appear without any data, so an image is awaited in both charts as well.
 * The sensor is expected with all three axes, whichever way led to it.
 */
const expectCharts = async (page: Page, sensor: string) => {
  await expectText(page, `${sensor} - Axial, Horizontal, Vertical`);
  for (const chart of ['VA trendline graph', 'VA event data graph'])
    await chartPage(page, chart).getByRole('img').first().waitFor();
};

/**
 * The item's first button is pressed before the entry for asset alarms below it, and only once the
 * menu has stopped moving.
 */
const openAlarmList = async (page: Page) => {
  await openMenu(page);
  await (await atRest(sidebar(page, 'ALARMS_ITEM'))).getByRole('button').first().click();
  await sidebar(page, 'ALARMS_ITEM/ASSET').click();
};

flow('an alarm leads into the analysis, to the pictures and back', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  // Asked for before the list is opened, so that the list finds the alarm on its first load.
  const alarm = await alarmLeadingTo(cloud, 'vibrationAnalysis', 63);
  await openAlarmList(page);
  await chooseOfAlarm(page, alarm, 'Vibration Analysis');
  await expectCharts(page, 'Compressor Screw Drive End');
  await picture(page, 'entry-alarm');
  await control(page, `${EventChart}/BTN_DEVICE_IMAGES`).click();
  await expectText(page, 'Overall Machine View');
  await page.evaluate('phoneBack()');
  // The charts are checked a second time because the pictures lay over them; one step back may
  // close only the pictures.
  await expectCharts(page, 'Compressor Screw Drive End');
  await control(page, `${Charts}/BTN_BACK`).click();
  await alarmCard(page, alarm).waitFor();
});

flow('an alarm leads to its waterfall and back', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  const alarm = await alarmLeadingTo(cloud, 'waterfall', 63);
  await openAlarmList(page);
  await chooseOfAlarm(page, alarm, 'Waterfall');
  await chartPage(page, 'TA Waterfall chart').getByRole('img', { name: '20 spectra' }).waitFor();
  await picture(page, 'entry-waterfall');
  // The phone's own back key is used here, where the flow above ends with the button on the
  // screen; both must return to the alarm.
  await page.evaluate('phoneBack()');
  await alarmCard(page, alarm).waitFor();
});

// Registers one flow for each size. The size is part of the title and of the picture's name, so
// the two don't overwrite each other.
for (const size of ['phone', 'tablet'] as const) {
  flow(`the menu of a machine's sensor leads into the analysis on a ${size}`, async ({ openSignedIn, picture }) => {
    const page = await openSignedIn('admin@acme.test', { size });
    await openMenu(page);
    await (await atRest(sidebar(page, 'POWERTRAINS_ITEM'))).click();
    await (await atRest(control(page, `${Powertrains.TREE_ROW}/COMPRESSOR_TRAIN`))).click();
    // While the drawer with the tree is closing, its backdrop would catch the next press. If there
    // is no backdrop, this wait ends at once.
    await page.getByTestId('RIGHT_DRAWER_BACKDROP').waitFor({ state: 'detached' });
    // A locator is looked up anew on each use, so the same one serves after the return from the
    // charts.
    const menu = page.getByTestId('SENSOR/62').getByTestId('SENSOR_LIST_ACTION');
    await menu.click();
    await control(page, 'SENSOR_LIST_ACTION/Vibration Analysis').click();
    await expectCharts(page, 'Compressor Gearbox Drive End');
    await picture(page, `entry-sensor-${size}`);
    await control(page, `${Charts}/BTN_BACK`).click();
    // The sensor's menu button shows that the user is back at the machine.
    await menu.waitFor();
  });
}
