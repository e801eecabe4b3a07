// Vibration analysis, from the choice of sensors to the spectrum and waveform of one event, and its settings.
import type { Page } from 'playwright-core';
import { control, eventually, expectNoText, expectText, flow } from './harness';
import {
  chartPage,
  Charts,
  chooseSetting,
  confirmSensors,
  EventChart,
  expectChartPages,
  expectCharts,
  openSetting,
  openWorkflow,
  saveSettings,
  Selection,
  sensorBox,
  Tools,
} from './harness/analysis';
import { openMenu } from './harness/menu';
import { switchOrganisation } from './harness/organisations';

/**
 * These three give locators, not elements: they can be used before the charts exist and again
 * after a reload or a change of sensors.
 */
const trendline = (page: Page) => chartPage(page, 'VA trendline graph');
const eventChart = (page: Page) => chartPage(page, 'VA event data graph');
const spectrum = (page: Page) => eventChart(page).getByRole('img').first();

flow(
  'six sensors of two devices are analysed, from the trendline to a waveform',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('admin@acme.test');
    await openWorkflow(page, 'VA_CARD');
    // Ticks 61/0 to 62/2, six in all, which is the most the analysis takes.
    for (const device of ['61', '62']) for (const axis of [0, 1, 2]) await sensorBox(page, `${device}/${axis}`).click();
    const seventh = sensorBox(page, '63/0');
    await seventh.click();
    if ((await seventh.getAttribute('aria-checked')) === 'true') throw new Error('A seventh sensor was chosen');
    await picture(page, 'analysis-sensors');
    await confirmSensors(page);
    await spectrum(page).waitFor();
    // Collects the distinct events asked for. Several requests for one event, such as one for each
    // sensor, count once, so the size grows only when another event is loaded.
    const events = async () =>
      new Set((await cloud.requests('GET', '/event_data')).map(({ path }) => /event_id=(\w+)/.exec(path)?.[1]));
    const before = (await events()).size;
    const line = (await trendline(page).getByRole('img').boundingBox())!;
    // Taps the middle of the trendline: a line at x 20 and 300 wide is touched at 170.
    await page.touchscreen.tap(line.x + line.width / 2, line.y + line.height / 2);
    await eventually('the spectra of another event', async () => (await events()).size > before);

    await control(page, `${Tools}/CHECK_BOX/PEAK_SEARCH`).click();
    await picture(page, 'analysis-peaks');
    await control(page, `${Tools}/CHECK_BOX/HARMONICS`).click();
    await control(page, `${Tools}/HARMONICS/BTN_LOCK`).click();
    await picture(page, 'analysis-harmonics');

    await control(page, `${EventChart}/BTN_TOGGLE_DOMAIN/TIME`).click();
    await control(page, `${Tools}/CHECK_BOX/DELTA_MARKERS`).click();
    await eventually('the waveforms', async () => (await cloud.requests('GET', '/time_domain_analysis')).length >= 2);
    await picture(page, 'analysis-waveform');
    await control(page, `${EventChart}/BTN_KURTOSIS_CREST_FACTOR`).click();
    await expectText(page, 'Crest Factor');
    await picture(page, 'analysis-kurtosis');
    // The dialog ignores presses right after it has opened, as the second half of a double press.
    await page.waitForTimeout(500);
    // A point near the top edge, so that the press falls on the backdrop beside the dialog and not
    // on the dialog itself.
    await page.getByTestId('MODAL/BACKDROP').click({ position: { x: 200, y: 20 } });
    await expectNoText(page, 'Crest Factor');

    await control(page, `${EventChart}/BTN_DEVICE_IMAGES`).click();
    await expectText(page, 'Overall Machine View');
    await page.evaluate('phoneBack()');
    await spectrum(page).waitFor();
    // The markers were ticked before the pictures were opened and must have survived them.
    if (!(await control(page, `${Tools}/CHECK_BOX/DELTA_MARKERS`).isChecked()))
      throw new Error('The pictures cost the tools of the chart');

    await control(page, `${Charts}/TREND_LINE_CHART_LAYOUT/SELECT_SENSOR`).click();
    // The six sensors are still ticked, so these presses take device 61 out again. What remains is
    // 62, the Compressor Gearbox Drive End expected below.
    for (const axis of ['61/0', '61/1', '61/2']) await sensorBox(page, axis).click();
    await confirmSensors(page);
    await expectCharts(page, 'Compressor Gearbox Drive End');
    // The new choice must replace the charts; a second analysis on top would make four pages.
    await expectChartPages(page, 2);
    if (!(await control(page, `${Tools}/CHECK_BOX/HARMONICS`).isChecked()))
      throw new Error('Other sensors cost the tools of the chart');
    await control(page, `${Charts}/BTN_BACK`).click();
    await control(page, `${Selection}/VA_CARD`).waitFor();
    // No chart may stay behind under the choice of analyses.
    await expectChartPages(page, 0);
  },
);

flow(
  'settings of the analysis reach the charts when they are saved, and outlast a reload',
  async ({ openSignedIn, cloud, picture }) => {
    const page = await openSignedIn('super@staff.test', { size: 'tablet' });
    await openMenu(page);
    await switchOrganisation(page, 'SELECT_ORG', 'acme');
    // Runs twice, before the settings are changed and after the reload, so both times the same
    // sensor is charted and only the settings can differ.
    const analyse = async () => {
      await openWorkflow(page, 'VA_CARD');
      await sensorBox(page, '61/0').click();
      await confirmSensors(page);
      await spectrum(page).waitFor();
    };
    await analyse();
    await control(page, `${Charts}/BTN_SETTINGS`).click();
    // The state before any change. The number of these requests must stay the same until Save and
    // grow after it.
    const asked = await cloud.requests('GET', '/event_data');
    await chooseSetting(page, 'Y_AXIS_UNIT', 'YAXISUNIT/G');
    await chooseSetting(page, 'VALUE_TYPE', 'VALUETYPE/RMS');
    await chooseSetting(page, 'MARK_NARROWBAND', 'NB/BPFO___________');
    const traces = await openSetting(page, 'ADD_TRACE');
    await traces.choose('ADD_TRACE/COMPRESSOR_GEARBOX_DRIVE_END');
    await picture(page, 'analysis-traces');
    // The two traces chosen here are fetched together: further down, exactly one request must
    // carry both of their ids, joined by an encoded comma.
    await traces.choose('ADD_TRACE/COMPRESSOR_GEARBOX_DRIVE_END/SURFACE_TEMPERATURE');
    await traces.choose('ADD_TRACE/COMPRESSOR_GEARBOX_DRIVE_END/HUMIDITY');
    await traces.done();
    await picture(page, 'analysis-settings');
    // The choices are only a draft until they are saved, so none of them may have loaded new
    // spectra.
    if ((await cloud.requests('GET', '/event_data')).length > asked.length)
      throw new Error('Charts changed before Save');
    await saveSettings(page);
    // Exactly one request: saving must not store the unit twice.
    await eventually('the unit to be kept', async () => (await cloud.requests('PUT', 'users/units')).length === 1);
    await eventually('new spectra', async () => (await cloud.requests('GET', '/event_data')).length > asked.length);
    await eventually('two traces', async () => (await cloud.requests('GET', 'dpids=6214%2C6216')).length === 1);
    await trendline(page).getByText('Humidity').waitFor();
    await picture(page, 'analysis-saved');
    // Clears what the page holds in memory, so the values found in the settings afterwards must
    // have been stored.
    await page.reload();
    await analyse();
    await control(page, `${Charts}/BTN_SETTINGS`).click();
    await expectText(page, 'RMS');
    await expectText(page, 'G');
  },
);
