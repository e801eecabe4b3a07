// Trend analysis: a waterfall of spectra and the orbits of a shaft.
import { control, eventually, flow } from './harness';
import {
  chartPage,
  chooseSetting,
  confirmSensors,
  openTrend,
  Orbit,
  saveSettings,
  sensorBox,
  Waterfall,
} from './harness/analysis';

// The highest value is set by hand, then the number of spectra is changed, and the value must
// outlive the redrawing.
flow('a waterfall keeps its range when its number of events changes', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openTrend(page, 'WATERFALL');
  await sensorBox(page, 'COMPRESSOR_GEARBOX_DRIVE_END').click();
  await page.getByText('Axial 3200').click();
  await confirmSensors(page);
  // A locator is looked up anew at each use, so this one still finds the field after the chart has
  // been drawn again.
  const highest = control(page, `${Waterfall}/CHART_CUSTOMIZATIONS/X-AXIS_RANGE/INPUT_MAX`);
  // The chart first fills in a maximum of its own above 30,000. Waiting for it makes sure that the
  // 30000 typed below is a real change and is not overwritten by late data.
  await eventually('the range of the spectra', async () => Number(await highest.inputValue()) > 30_000);
  await picture(page, 'waterfall');
  await highest.fill('30000');
  await highest.press('Enter');
  await page.getByText('Settings').filter({ visible: true }).first().click();
  const count = control(page, `${Waterfall}/SETTINGS/EVENT_COUNT/INPUT_NUMBER`);
  await count.fill('5');
  await count.press('Enter');
  await picture(page, 'waterfall-settings');
  await saveSettings(page);
  // The range is read only after the chart with five spectra is there; before that it would still
  // be the old drawing's.
  await chartPage(page, 'TA Waterfall chart').getByRole('img', { name: '5 spectra' }).waitFor();
  await picture(page, 'waterfall-five');
  if ((await highest.inputValue()) !== '30000') throw new Error('The range is lost');
});

flow('an event of a shaft is drawn as three orbits', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openTrend(page, 'ORBIT_PLOT');
  await sensorBox(page, 'COMPRESSOR_GEARBOX_DRIVE_END').click();
  await confirmSensors(page);
  // Three directions give three pairs, and each pair has its own chart page.
  const orbits = ['Hori-Vert', 'Hori-Axi', 'Vert-Axi'].map(pair => chartPage(page, `TA Orbit plot ${pair}`));
  for (const orbit of orbits) await orbit.getByText(/Please select ODR and datapoint/).waitFor();
  await control(page, `${Orbit}/BTN_SETTINGS`).click();
  await chooseSetting(page, 'ODR', 'SELECTEDODR/3200');
  await page.getByText('Select Datapoint').click();
  // The pattern is tied to the end of the id, so an id that merely contains 1X further up does not
  // match.
  await page.getByTestId(/SELECTEDORBITPLOTDP\/1X$/).click();
  // The last visible button is taken, in case another sheet with the same button lies beneath this
  // one.
  await page.getByTestId('BOTTOM_SHEET/DONE').filter({ visible: true }).last().click();
  await saveSettings(page);
  for (const orbit of orbits) await orbit.getByRole('img').first().waitFor();
  await picture(page, 'orbits');
  const asked = await cloud.requests('GET', '/orbit_plot');
  // One answer has to serve all three charts; a request for each of them would make this 3.
  if (asked.length !== 1) throw new Error(`The orbits were asked for ${asked.length} times`);
});
