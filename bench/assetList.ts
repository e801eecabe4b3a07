// How the asset list feels with 1,000 groups and 10,000 sensors on a phone that is four times slower than this machine.
import type { Browser, Page } from 'playwright-core';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { assetCard, Ids } from '@/e2e/harness/assets';
import { control } from '@/e2e/harness/page';
import { withLargeWorld } from './inBrowser/largeWorld';
import { mark, workBetweenMarks } from './inBrowser/mainThread';
import { scrollFrames } from './inBrowser/scrollFrames';
import { untilDrawn } from './inBrowser/untilDrawn';
import { median } from './lib/median';

const slowdown = 4;

/**
 * A group counts as open once its name is drawn in the breadcrumbs. Its test ID is derived from
 * the name by the same helper for every group, so the names below have to match the groups in the
 * sample world.
 */
const openGroup = (page: Page, name: string) =>
  untilDrawn(page, convertToUpperCaseAndReplace(`${Ids.BREADCRUMBS}/${name}`), () => assetCard(page, name).click());

const measure = async (page: Page, browser: Browser) => {
  // Turns each stretch between two marks into the time of a slower phone. The optional work limits
  // what is counted to one kind of browser event; without it the default of workBetweenMarks
  // applies.
  const timesOf = async (run: () => Promise<unknown>, work?: 'FunctionCall') =>
    (await workBetweenMarks(browser, page, run, work)).map(ms => ms * slowdown);
  console.log(`scrolling: ${await scrollFrames(page)}`);

  const openings: number[] = [];
  for (const name of ['Compressor Station', 'Line 1', 'Line 10', 'Line 11', 'Line 12']) {
    // Going back to the top and both pauses lie outside timesOf, so only the opening is measured
    // and each group is opened from the same level.
    openings.push(...(await timesOf(() => openGroup(page, name))));
    await page.waitForTimeout(1500);
    await control(page, `${Ids.BREADCRUMBS}/ASSETS`).click();
    await page.waitForTimeout(1500);
  }
  console.log(
    `a group opens in ${median(openings).toFixed(0)} ms (goal: 100), longest ${Math.max(...openings).toFixed(0)} ms`,
  );

  await control(page, Ids.BTN_DEVICE_SEARCH).click();
  await page.waitForTimeout(1000);
  const text = 'bearing';
  const field = control(page, Ids.DEVICE_SEARCH_BAR);
  // Three marks enclose two stretches: the first holds the typing, the second the 1500 ms after
  // it, in which the rows appear. The typing is divided by the 7 letters of the text, so a sum of
  // 70 ms would print as 10.0 ms a key.
  const [typing = 0, result = 0] = await timesOf(async () => {
    await page.evaluate(mark);
    await field.pressSequentially(text, { delay: 150 });
    await page.evaluate(mark);
    await page.waitForTimeout(1500);
    await page.evaluate(mark);
  }, 'FunctionCall');
  console.log(
    `a key press in the search: ${(typing / text.length).toFixed(1)} ms of script (goal: 16); then the rows found: ${result.toFixed(0)} ms`,
  );
};

void withLargeWorld({ width: 412, height: 915 }, measure);
