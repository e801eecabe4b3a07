// What readings cost on a phone that is four times slower: a live value, a chart of many readings, a busy dashboard.
// Counted in work of the processor, so that what else runs here changes little.
import type { Browser, Page } from 'playwright-core';
import { assetCard, openGroups } from '@/e2e/harness/assets';
import { openMenu, sidebar } from '@/e2e/harness/menu';
import { control, pressUntil, uncovered } from '@/e2e/harness/page';
import { DashboardScreenTestIDs } from '@/features/dashboard/testIds';
import { DeviceDetailsTestIDs as Ids } from '@/features/device/device-details/testIds';
import { functionNames } from './inBrowser/functionNames';
import { withLargeWorld } from './inBrowser/largeWorld';
import { mark, workBetweenMarks } from './inBrowser/mainThread';
import { medianOf } from './lib/median';

const slowdown = 4;
const runs = 5;

/** Marks when the first readings have arrived, and when the chart page has first drawn. Runs in both. */
const notes = `${functionNames}
  window.forget = () => { window.isMarked = false; };
  window.forget();
  const once = note => { if (!window.isMarked) note(); window.isMarked = true; };
  // The first message after a drawing comes when it is done.
  const markDrawn = () => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => { ${mark}; };
    port2.postMessage('drawn');
  };
  const ownFetch = window.fetch;
  window.fetch = async (...args) => {
    const answer = await ownFetch(...args);
    if (!String(args[0]).includes('historical_data')) return answer;
    const text = await answer.text();
    once(() => { ${mark}; });
    return new Response(text, { status: answer.status });
  };
  const ownStroke = CanvasRenderingContext2D.prototype.stroke;
  CanvasRenderingContext2D.prototype.stroke = function (...args) { once(markDrawn); return ownStroke.apply(this, args); };`;

const chartFrame = async (page: Page) =>
  (await (await page.locator('iframe').filter({ visible: true }).first().elementHandle())!.contentFrame())!;

/** Work from the first readings until the first lines are drawn, and from there to the end of the run. */
const workAround = async (browser: Browser, page: Page, run: () => Promise<unknown>, waitMs: number) => {
  for (const place of [page, await chartFrame(page)]) await place.evaluate('window.forget()');
  const [toFirst = 0, toEnd = 0] = await workBetweenMarks(browser, page, async () => {
    await run();
    await page.waitForTimeout(waitMs);
    await page.evaluate(mark);
  });
  return { toFirst: toFirst * slowdown, toEnd: toEnd * slowdown };
};

const liveSeconds = 20;

const measureSensor = async (browser: Browser, page: Page) => {
  await openGroups(page, 'Compressor Station');
  await assetCard(page, 'Compressor Station Drive End').click();
  // The dashboard tab has buttons about the same reading, but only cards open.
  const card = page
    .frameLocator('iframe >> visible=true')
    .locator('button[aria-expanded]', { hasText: 'Total Vibration Energy' });
  // A screen that is still being read may miss a press.
  await pressUntil(
    'the Data tab',
    () => control(page, `${Ids.TAB}/DEVICEDATA`).click(),
    () => card.isVisible(),
  );
  // A press on a card that stands open would close it, and there would be nothing to measure.
  const fold = async (isOpen: boolean) => {
    await uncovered(page);
    if ((await card.getAttribute('aria-expanded')) !== String(isOpen)) await card.click();
  };
  await fold(true);
  await page.waitForTimeout(3000);
  const [live = 0] = await workBetweenMarks(
    browser,
    page,
    async () => {
      await page.evaluate(mark);
      await page.waitForTimeout(liveSeconds * 1000);
      await page.evaluate(mark);
    },
    'FunctionCall',
  );
  const perValue = (live * slowdown) / liveSeconds;
  console.log(`a live value from the broker to the chart: ${perValue.toFixed(1)} ms of script (goal 16)`);

  await control(page, `${Ids.DEVICE_DATA}/BTN_TOGGLE/HISTORICAL`).click();
  await page.waitForTimeout(3000);
  const openChart = async () => {
    await fold(false);
    await page.waitForTimeout(500);
    return (await workAround(browser, page, () => fold(true), 1500)).toFirst;
  };
  const opening = await medianOf(runs, openChart);
  console.log(`a chart of 5,000 readings opens ${opening.toFixed(0)} ms after its answer (goal 150)`);
  await control(page, Ids.BTN_BACK).click();
};

const measureDashboard = async (browser: Browser, page: Page) => {
  await openMenu(page);
  await sidebar(page, 'DASHBOARD_LIST').getByRole('button').first().click();
  await sidebar(page, 'DASHBOARD_LIST/MACHINE_HEALTH').click();
  await page.waitForTimeout(3000);
  await control(page, DashboardScreenTestIDs.BTN_SIDEBAR_MENU).click();
  await page.waitForTimeout(1000);
  const open = () => sidebar(page, 'DASHBOARD_LIST/MANY_LINES').click();
  const { toFirst, toEnd } = await workAround(browser, page, open, 8000);
  console.log(`first of 20 widgets with 5,000 readings: ${toFirst.toFixed(0)} ms after its readings (goal 300)`);
  console.log(`all of them: ${(toFirst + toEnd).toFixed(0)} ms after the first readings (goal 3000)`);
};

void withLargeWorld(
  { width: 412, height: 915 },
  async (page, browser) => {
    await page.context().addInitScript(notes);
    await page.evaluate(notes);
    await measureSensor(browser, page);
    await measureDashboard(browser, page);
  },
  // The chart pages then run in one thread with the app, as their work is counted too.
  ['--disable-features=IsolateSandboxedIframes'],
);
