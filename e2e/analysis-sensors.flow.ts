// From a single sensor into its analysis, and back to the sensor.
import { DeviceDetailsTestIDs as Details } from '@/features/device/device-details/testIds';
import { PowertrainsScreenTestIDs as Powertrains } from '@/features/device/powertrain/overview/testIds';
import { atRest, control, flow } from './harness';
import { Charts, expectCharts } from './harness/analysis';
import { assetCard, openGroups } from './harness/assets';
import { openMenu, sidebar } from './harness/menu';

// Both sizes take the same path through the machine's tree. The size goes into title and picture,
// which keeps the two flows apart.
for (const size of ['phone', 'tablet'] as const) {
  flow(`the menu of a machine's sensor leads into the analysis on a ${size}`, async ({ openSignedIn, picture }) => {
    const page = await openSignedIn('admin@acme.test', { size });
    await openMenu(page);
    await (await atRest(sidebar(page, 'POWERTRAINS_ITEM'))).click();
    await (await atRest(control(page, `${Powertrains.TREE_ROW}/COMPRESSOR_TRAIN`))).click();
    // The next press would hit the backdrop while the drawer closes. Where none is shown, the wait
    // is over immediately.
    await page.getByTestId('RIGHT_DRAWER_BACKDROP').waitFor({ state: 'detached' });
    // Device 62 is the Compressor Gearbox Drive End, the name expected over the charts.
    const menu = page.getByTestId('SENSOR/62').getByTestId('SENSOR_LIST_ACTION');
    await menu.click();
    await control(page, 'SENSOR_LIST_ACTION/Vibration Analysis').click();
    await expectCharts(page, 'Compressor Gearbox Drive End');
    await picture(page, `sensor-analysis-${size}`);
    await control(page, `${Charts}/BTN_BACK`).click();
    // Leaving the charts must bring back the machine with this sensor, not the choice of an
    // analysis.
    await menu.waitFor();
  });
}

flow("a sensor's details lead into its analysis and back", async ({ openSignedIn }) => {
  const page = await openSignedIn();
  // The groups are opened from the outside in, as each lies within the one before; the sensor's
  // card is in the last.
  await openGroups(page, 'Compressor Station', 'Compressor Train', 'Compressor Screw');
  await assetCard(page, 'Compressor Screw Drive End').click();
  await control(page, Details.BTN_VA).click();
  await expectCharts(page, 'Compressor Screw Drive End');
  await page.evaluate('phoneBack()');
  // The button that led into the analysis is there again, so one step back ends at the sensor's
  // details.
  await control(page, Details.BTN_VA).waitFor();
});
