// Views of the analysis that users share as links.
import type { Page } from 'playwright-core';
import { control, eventually, expectText, flow, phoneRecords } from './harness';
import {
  chartPage,
  Charts,
  confirmSensors,
  expectChartPages,
  expectCharts,
  openTrend,
  openWorkflow,
  Orbit,
  Selection,
  sensorBox,
  Tools,
  Waterfall,
} from './harness/analysis';
import { Ids } from './harness/assets';
import type { Cloud } from './harness/cloud';

/** Presses a share button and gives the link that went to the phone's share sheet. */
const share = async (page: Page, button: string): Promise<string> => {
  // Records only pile up, so the number of earlier ones is the index of the next. With two records
  // before the press, the new link is at index 2, and an old link can't be mistaken for it.
  const before = (await phoneRecords(page, 'share')).length;
  await control(page, button).click();
  const record = await eventually('the share sheet', async () => (await phoneRecords(page, 'share'))[before]);
  return String(record.args[1]);
};

/** Opens a link in the app as it stands after a start. */
const reopen = async (page: Page, cloud: Cloud, url: string) => {
  // The reload drops what the app holds in memory, so whatever shows afterwards must come from the
  // link or from storage. The search button tells that the app has started and can take a link.
  await page.reload();
  await control(page, Ids.BTN_DEVICE_SEARCH).waitFor();
  await cloud.openLink(url);
};

flow('a shared spectrum opens with its sensors and tools', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openWorkflow(page, 'VA_CARD');
  await sensorBox(page, '61/0').click();
  await sensorBox(page, '62/1').click();
  await confirmSensors(page);
  const chart = chartPage(page, 'VA event data graph');
  const spectrum = chart.getByRole('img').first();
  await spectrum.waitFor();
  // Matches the button only while it isn't pressed. Waiting for it proves that the sensor is
  // hidden, both after the click and again after the link was opened.
  const hidden = chart.getByRole('button', { name: 'Compressor Motor Drive End', pressed: false });
  await chart.getByRole('button', { name: 'Compressor Motor Drive End' }).click();
  await hidden.waitFor();
  await control(page, `${Tools}/CHECK_BOX/PEAK_SEARCH`).click();
  // The speed belongs to the event on display, so the same text after reopening points to the same
  // event.
  const speed = await page
    .getByText(/^Speed: /)
    .first()
    .innerText();
  const link = await share(page, `${Charts}/BTN_SHARE`);
  await reopen(page, cloud, link);
  await spectrum.waitFor();
  await expectText(page, speed);
  await hidden.waitFor();
  await picture(page, 'analysis-link');
  // The tick is read at once and not awaited, which works because the spectrum and the hidden
  // sensor were awaited before.
  if (!(await control(page, `${Tools}/CHECK_BOX/PEAK_SEARCH`).isChecked())) throw new Error('The peaks are lost');
  // Turns the device ids in the link into unknown ones, "61_" into "999991_" and "62_" into
  // "999992_", while the rest of the link stays valid.
  await cloud.openLink(link.replace(/6([12])_/g, '99999$1_'));
  await expectText(page, 'No matching sensors found!');
});

flow('links open in their own units, one analysis in place of the other, and nothing stays behind', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test');
  // Unlike reopen, this doesn't reload the app, so each link meets what the one before has left.
  const follow = (query: string) => cloud.openLink(cloud.portalLink(`acme/app/workflow/vibration-analysis${query}`));
  await follow('?sensorKeys=62');
  await expectCharts(page, 'Compressor Gearbox Drive End');
  await follow('?sensorKeys=63&amplitude=rms&frequencyUnit=hz');
  await expectCharts(page, 'Compressor Screw Drive End');
  await expectText(page, /^Speed: .* Hz$/);
  // One analysis has two chart pages. Four would mean that the second link was laid over the first
  // instead of replacing it.
  await expectChartPages(page, 2);
  await picture(page, 'analysis-link-units');
  // A link without any sensors must give a message and still leave a usable choice of analyses.
  await follow('');
  await expectText(page, 'Invalid data.');
  await control(page, `${Selection}/VA_CARD`).click();
  await sensorBox(page, '61/0').click();
  // Device 63 came from the second link, so a tick here would be left over from it.
  if (await sensorBox(page, '63/0').isChecked())
    throw new Error('The sensors of a link are ticked in the next analysis');
  await confirmSensors(page);
  await expectChartPages(page, 2);
});

flow('a shared waterfall opens again', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openTrend(page, 'WATERFALL');
  await sensorBox(page, 'COMPRESSOR_GEARBOX_DRIVE_END').click();
  await page.getByText('Axial 3200').click();
  await confirmSensors(page);
  const spectra = chartPage(page, 'TA Waterfall chart').getByRole('img', { name: '20 spectra' });
  await spectra.waitFor();
  const link = await share(page, `${Waterfall}/BTN_SHARE`);
  // The number is changed so that the result can't come from a default or from the earlier screen:
  // seven spectra are drawn only if the link is obeyed.
  await reopen(page, cloud, link.replace('eventCount=20', 'eventCount=7'));
  await chartPage(page, 'TA Waterfall chart').getByRole('img', { name: '7 spectra' }).waitFor();
  await picture(page, 'waterfall-link');
});

flow('a shared orbit opens again', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openTrend(page, 'ORBIT_PLOT');
  await sensorBox(page, 'COMPRESSOR_GEARBOX_DRIVE_END').click();
  await confirmSensors(page);
  // The locator outlives the reload, since it is looked up again each time it is awaited.
  const trendline = chartPage(page, 'VA trendline graph').getByRole('img').first();
  await trendline.waitFor();
  const link = await share(page, `${Orbit}/BTN_SHARE`);
  await reopen(page, cloud, link);
  await trendline.waitFor();
  await expectText(page, 'Compressor Gearbox Drive End');
  await picture(page, 'orbit-link');
});
