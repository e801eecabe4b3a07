// From an alarm into the analysis of its sensor, and back to the alarm.
import type { Page } from 'playwright-core';
import { atRest, control, expectText, flow } from './harness';
import { alarmCard, alarmCards, alarmLeadingTo, chooseOfAlarm } from './harness/alarms';
import {
  chartPage,
  Charts,
  confirmSensors,
  EventChart,
  expectCharts,
  openWorkflow,
  sensorBox,
} from './harness/analysis';
import { openMenu, sidebar } from './harness/menu';
import { websockets } from './harness/websockets';

/**
 * The name under which the analysis shows device 63, to which the alarms in these flows lead.
 */
const sensor = 'Compressor Screw Drive End';

/**
 * The entry for asset alarms lies under the alarms item, so the item's first button is pressed
 * before it. The item must have come to rest first, as the menu may still be moving when it is
 * opened.
 */
const openAlarmList = async (page: Page) => {
  await openMenu(page);
  await (await atRest(sidebar(page, 'ALARMS_ITEM'))).getByRole('button').first().click();
  await sidebar(page, 'ALARMS_ITEM/ASSET').click();
};

flow('an alarm leads into the analysis, to the pictures and back', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  // The alarm exists before the list is opened, so there is no need to wait for a websocket here.
  const alarm = await alarmLeadingTo(cloud, 'vibrationAnalysis', 63);
  await openAlarmList(page);
  await chooseOfAlarm(page, alarm, 'Vibration Analysis');
  await expectCharts(page, sensor);
  await picture(page, 'alarm-analysis-phone');
  await control(page, `${EventChart}/BTN_DEVICE_IMAGES`).click();
  await expectText(page, 'Overall Machine View');
  // Passed as text because phoneBack is a global of the page, which the compiler doesn't know
  // here.
  await page.evaluate('phoneBack()');
  // Going back from the pictures must uncover the same charts, not leave the analysis.
  await expectCharts(page, sensor);
  await control(page, `${Charts}/BTN_BACK`).click();
  await alarmCard(page, alarm).waitFor();
});

flow('an alarm leads to its waterfall and back', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn();
  const alarm = await alarmLeadingTo(cloud, 'waterfall', 63);
  await openAlarmList(page);
  await chooseOfAlarm(page, alarm, 'Waterfall');
  // The name of the image tells how many spectra it holds, so this waits for the complete drawing
  // and not just for the screen.
  await chartPage(page, 'TA Waterfall chart').getByRole('img', { name: '20 spectra' }).waitFor();
  await picture(page, 'alarm-waterfall');
  await page.evaluate('phoneBack()');
  await alarmCard(page, alarm).waitFor();
});

flow('an alarm opens the analysis of its own sensor, though another one is open', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openWorkflow(page, 'VA_CARD');
  // Three axes each of devices 61 and 62. Device 63 is left out on purpose: its name in the
  // heading can then come only from the alarm.
  for (const axis of ['61/0', '61/1', '61/2', '62/0', '62/1', '62/2']) await sensorBox(page, axis).click();
  await confirmSensors(page);
  await chartPage(page, 'VA trendline graph').getByRole('img').first().waitFor();

  await cloud.openLink(cloud.portalLink('acme/app/alarms?alarm_type=ASSET'));
  await expectText(page, 'Asset Alarms');
  await alarmCards(page).first().waitFor();
  // Unlike in the flows above, the list is already open when the alarm is asked for, so the page
  // must be connected to learn of it.
  await websockets(cloud, 'device');
  const alarm = await alarmLeadingTo(cloud, 'vibrationAnalysis', 63);
  await chooseOfAlarm(page, alarm, 'Vibration Analysis');
  await expectText(page, `${sensor} - Axial, Horizontal, Vertical`);
  await picture(page, 'alarm-analysis-tablet');
  // Back must lead to the alarm, although an older analysis was opened before it.
  await control(page, `${Charts}/BTN_BACK`).click();
  await alarmCard(page, alarm).waitFor();
});
