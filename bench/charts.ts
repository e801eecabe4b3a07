// What the chart pages cost, in a browser slowed four times, which is nearer to a phone. The first chart and the series
// data are taken by the clock: these two want a machine that does nothing else.
import type { Frame, Page } from 'playwright-core';
import { moveFingers } from '@/e2e/harness/fingers';
import { type OpenStage, openStage, type StageWindow } from './chartPages/openStage';
import { scriptMs } from './inBrowser/scriptMs';
import { medianOf } from './lib/median';

const runs = 9;
const slowdown = 4;
const frames = 12;

const print = (what: string, value: number, goal: number, unit = 'ms') =>
  console.log(`${what}: ${value.toFixed(1)} ${unit} (goal: about ${goal})`);

/**
 * Resolves as soon as the value is set, and gives the clock time of the first stroke, fill or
 * image. That value is written once, so asking late does no harm.
 */
const firstDrawn = (frame: Frame) =>
  frame
    .waitForFunction(() => (window as { firstDrawn?: number }).firstDrawn)
    .then(found => found.jsonValue()) as Promise<number>;

/**
 * Both times come from Date.now on the same machine, one in the frame and one in the stage, so
 * they can be subtracted. Each run opens a fresh page, since a second chart on the same page would
 * not be a first one.
 */
const firstChartMs = async ({ open }: OpenStage) => {
  const { page, frame } = await open('va_trendline_chart', slowdown);
  const drawn = await firstDrawn(frame);
  const started = await page.evaluate(() => (window as unknown as StageWindow).opened.openedAt);
  await page.context().close();
  return drawn - started;
};

const showSpectra = (page: Page, points: number) =>
  page.evaluate(count => {
    const { opened, stage } = window as unknown as StageWindow;
    opened.bridge.setState({ chartOptionsArray: [stage.threeSpectra(count)] });
  }, points);

/** A pixel more or less of width draws the whole chart anew. */
const measureRedraw = async ({ open }: OpenStage) => {
  const { page } = await open('dashboard', slowdown);
  await showSpectra(page, 16_384);
  await page.waitForTimeout(2500);
  let width = 412;
  const redraw = async () => {
    // Starts at the width the stage was opened with, so the first run already changes it to 411,
    // and each later run changes it back or forth.
    width = width === 412 ? 411 : 412;
    await page.setViewportSize({ width, height: 915 });
    await page.waitForTimeout(500);
  };
  const redrawMs = await medianOf(runs, () => scriptMs(page, redraw));
  print('Redraw of three spectra of 16,384 points, script', redrawMs, 50);
  await page.context().close();
};

const measureWaterfall = async ({ open }: OpenStage) => {
  const { page, frame } = await open('waterfall', slowdown);
  // The turn must not start before the waterfall is there. The second after this lets the rest of
  // the first drawing end, so that it isn't counted as turning.
  await firstDrawn(frame);
  await page.waitForTimeout(1000);
  const turn = async () => {
    await moveFingers(page, [
      { x: 150, y: 400 },
      { x: 260, y: 460 },
    ]);
    await page.waitForTimeout(150);
  };
  const turnMs = await medianOf(runs, () => scriptMs(page, turn));
  print('Waterfall of 30 spectra of 4,096 points, script a frame', turnMs / frames, 16);
  await page.context().close();
};

/** 100,000 pairs of numbers: about 2 MB as text. */
const measureTransfer = async ({ open }: OpenStage) => {
  const { page, frame } = await open('dashboard', slowdown);
  await showSpectra(page, 1000);
  await firstDrawn(frame);
  await page.waitForTimeout(1000);
  let points = 33_333;
  const transferMs = await medianOf(runs, async () => {
    // One point more on each run makes every record differ from the last, so the data has to be
    // sent again. The first run has 3 * 33,334 = 100,002 pairs.
    points += 1;
    const started = await page.evaluate(count => {
      const { opened, stage } = window as unknown as StageWindow;
      const record = stage.threeSpectra(count);
      // Taken after the record is made and before it is set, so the making of the samples is left
      // out but the work of sending them is in.
      const now = Date.now();
      opened.bridge.setState({ chartOptionsArray: [record] });
      return now;
    }, points);
    await page.waitForTimeout(900);
    // The last drawing marks the end, because a chart may draw in several steps. It is read once
    // after the pause, so the pause has to outlast the slowest drawing.
    return (await frame.evaluate(() => (window as { lastDrawn?: number }).lastDrawn ?? 0)) - started;
  });
  const size = await page.evaluate(() => (window as unknown as StageWindow).opened.sizes.at(-1) ?? 0);
  print(`Series data of ${(size / 1e6).toFixed(1)} MB from the app to drawn`, transferMs, 250);
  await page.context().close();
};

const measureShare = async ({ open }: OpenStage) => {
  // Not slowed, since this compares lengths of text and no times.
  const { page, frame } = await open('dashboard', 1);
  await firstDrawn(frame);
  const share = await page.evaluate(() => {
    const { opened, stage } = window as unknown as StageWindow;
    const { bridge, sizes } = opened;
    const widgets = Array.from({ length: 12 }, () => stage.threeSpectra(700));
    const whole = JSON.stringify(widgets).length;
    bridge.setState({ chartOptionsArray: widgets });
    // The copy made by with shares the other 11 widgets with the first list, so just one entry is
    // a new object. One whole widget of 12 would be about 8.3 %, which is why a goal of 10 still
    // allows sending that widget in full.
    bridge.setState({ chartOptionsArray: widgets.with(4, { ...widgets[4], chartTitle: 'Changed' }) });
    return ((sizes.at(-1) ?? whole) / whole) * 100;
  });
  print('Changing one of 12 widgets sends', share, 10, '% of the list');
  await page.context().close();
};

const main = async () => {
  // All measurements share this browser, but each opens its own page and closes the context
  // afterwards, so an earlier chart doesn't slow a later one. The browser is closed even if one of
  // them fails.
  const stage = await openStage();
  try {
    print('HTML text to first chart', await medianOf(runs, () => firstChartMs(stage)), 1100);
    await measureRedraw(stage);
    await measureWaterfall(stage);
    await measureTransfer(stage);
    await measureShare(stage);
  } finally {
    await stage.browser.close();
  }
};

main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
