// How fast a sensor's details open on a phone that is four times slower than this machine.
import type { Page } from 'playwright-core';
import { assetCard, openGroups } from '@/e2e/harness/assets';
import { control } from '@/e2e/harness/page';
import { DeviceDetailsTestIDs as Ids } from '@/features/device/device-details/testIds';
import { withLargeWorld } from './inBrowser/largeWorld';
import { untilDrawn } from './inBrowser/untilDrawn';
import { workBetweenMarks } from './inBrowser/mainThread';
import { median } from './lib/median';

const slowdown = 4;
const sensors = ['Drive End', 'Non-drive End', 'Inlet', 'Outlet', 'Housing'].map(spot => `Compressor Station ${spot}`);

/**
 * Clicks a tab and waits for something inside it. The drawn ID has to belong to the tab's content,
 * as the tab's own button is there before the click.
 */
const openTab = (page: Page, tab: string, drawn: string) =>
  untilDrawn(page, drawn, () => control(page, `${Ids.TAB}/${tab}`).click());

void withLargeWorld({ width: 412, height: 915 }, async (page, browser) => {
  // Takes the first stretch that was measured, or 0 if there was none. The pause comes after the
  // measurement, so that late work of one step doesn't run into the next one.
  const cost = async (run: () => Promise<unknown>) => {
    const [ms = 0] = await workBetweenMarks(browser, page, run);
    await page.waitForTimeout(1500);
    return ms * slowdown;
  };
  await openGroups(page, 'Compressor Station');
  await page.waitForTimeout(1500);
  const openings: number[] = [];
  const settings: number[] = [];
  for (const sensor of sensors) {
    // The details count as open when the settings tab can be seen, not when its content is loaded.
    // That content is measured on its own in the next step.
    openings.push(
      await cost(() => untilDrawn(page, `${Ids.TAB}/DEVICESETTINGS`, () => assetCard(page, sensor).click())),
    );
    settings.push(await cost(() => openTab(page, 'DEVICESETTINGS', `${Ids.SETTINGS}/GENERAL_SETTINGS`)));
    // Back to the list, where the card of the next sensor has to be found. The group stays the one
    // opened before the loop.
    await control(page, Ids.BTN_BACK).click();
    await page.waitForTimeout(1500);
  }
  // The first opening is kept apart, as it may include work that is done once. The median is taken
  // over the other four.
  const [first = 0, ...later] = openings;
  console.log(
    `the details show their tabs after ${median(later).toFixed(0)} ms, the first time ${first.toFixed(0)} ms (goal: 300)`,
  );
  console.log(`the Settings tab shows the sensor after ${median(settings).toFixed(0)} ms (goal: 200)`);
});
