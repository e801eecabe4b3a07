// What the analysis charts cost under a finger, in a browser slowed four times, which is nearer to a phone.
import type { Page } from 'playwright-core';
import { moveFingers } from '@/e2e/harness/fingers';
import { oscilloscopeChartPageHtml } from '@/components/webview/generated/chartPages';
import { chartPageEvent } from '@/components/webview/chartPage/messages';
import { DomainType } from '@/core/config/enums';
import { launchChromium } from '@/scripts/lib/launchChromium';
import { openStage, type StageWindow } from './chartPages/openStage';
import { graphicsProcess } from './inBrowser/graphicsProcess';
import { scriptMs } from './inBrowser/scriptMs';
import { medianOf } from './lib/median';

const runs = 9;
const slowdown = 4;
/**
 * Divides the script time of a whole gesture into a figure per frame. The result is right only as
 * long as a gesture spans about this many frames, so it has to change together with the gestures.
 */
const frames = 12;

const print = (what: string, value: number, goal: number) =>
  console.log(`${what}: ${value.toFixed(1)} ms (goal: below ${goal})`);

/**
 * A peak stands at every 16th point, which is 16 * 1.5625 = 25 Hz apart, the same as
 * selectedEventSpeedHz. In the first series the point at 25 Hz has the height 0.01 + 1 / 2 = 0.51,
 * and the peaks shrink from there on. Later series start lower, so that the curves differ.
 */
const spectra = (count: number, points: number) => ({
  currentDomainType: DomainType.FREQUENCY,
  unit: 'inches/second',
  currentValueFrequencyUnit: 'Hz',
  targetFrequencyUnit: 'Hz',
  currentValueType: 'Peak',
  targetValueType: 'Peak',
  selectedEventSpeedHz: 25,
  nbPlotData: [],
  sensorNameArray: Array.from({ length: count }, (_, index) => `Sensor ${index}`),
  sensorKeys: Array.from({ length: count }, (_, index) => `7_${index}`),
  sensorColorArray: [],
  plotDataArray: Array.from({ length: count }, (_, series) =>
    Array.from({ length: points }, (_unused, place) => [
      place * 1.5625,
      0.01 + (place % 16 === 0 ? 1 / (place / 16 + 1 + series) : 0),
    ]),
  ),
});

/**
 * A function given to evaluate runs in the page and sees nothing of this module, so the event name
 * and its content travel as one serialized argument.
 */
const tell = (page: Page, type: string, data: unknown) =>
  page.evaluate(([name, detail]) => void window.dispatchEvent(new CustomEvent(name, { detail })), [
    chartPageEvent,
    { type: `type.${type}`, data },
  ] as const);

const openChart = async (page: Page) => {
  await page.setContent(oscilloscopeChartPageHtml);
  const tools = await page.context().newCDPSession(page);
  // Slowed only after the content is set, as loading the page is not measured here. All messages
  // sent later meet the slowed processor.
  await tools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.waitForTimeout(1000);
  // The domain is told before any spectra, so each measurement starts with a chart that is already
  // set to frequency.
  await tell(page, 'configData', { currentDomainType: DomainType.FREQUENCY });
};

const drag = async (page: Page) => {
  await moveFingers(page, [
    { x: 45, y: 300 },
    { x: 52, y: 300 },
  ]);
  // Inside the measured stretch, so that drawing which trails behind the last move is counted too.
  await page.waitForTimeout(150);
};

const measureSpectra = async (page: Page) => {
  await openChart(page);
  const firstMs = await medianOf(runs, () =>
    scriptMs(page, async () => {
      // The data is built anew for each run, with equal values but new arrays. The 400 ms after it
      // leave time for the drawing, which would otherwise fall outside the measurement.
      await tell(page, 'allSensorData', spectra(3, 2048));
      await page.waitForTimeout(400);
    }),
  );
  print('Three spectra of 2,048 points from their message to drawn, script', firstMs, 100);
  // Sent and drawn before the measuring starts, so the next figure holds the change of unit and
  // not the arrival of the larger data.
  await tell(page, 'allSensorData', spectra(3, 16_384));
  await page.waitForTimeout(1500);
  let unit = 'Hz';
  const unitMs = await medianOf(runs, () =>
    scriptMs(page, async () => {
      // Flips on every run, so that each message really changes something: the first run asks for
      // CPM, the second for Hz again. Sending the same unit twice could measure a chart that has
      // nothing to do.
      unit = unit === 'Hz' ? 'CPM' : 'Hz';
      await tell(page, 'frequencyUnitChange', { frequencyUnit: unit });
      await page.waitForTimeout(400);
    }),
  );
  print('Three spectra of 16,384 points in another unit, script', unitMs, 50);
  await tell(page, 'allSensorData', spectra(6, 2048));
  // Six series with 64 harmonics each give the 384 marks that the drag has to move. They are
  // switched on before the measurement, so their first drawing is not part of it.
  await tell(page, 'harmonicsConfig', { isEnabled: true, isLocked: false, count: 64 });
  await page.waitForTimeout(500);
  const dragMs = await medianOf(runs, () => scriptMs(page, () => drag(page)));
  print('Dragging 6 x 64 harmonic marks, script a frame', dragMs / frames, 16);
};

const measureTraces = async () => {
  const { open, browser } = await openStage();
  const { page, frame } = await open('va_trendline_chart', slowdown);
  await page.waitForTimeout(1000);
  // The traces are made inside the page, which saves sending 300,000 pairs through the browser's
  // tools. The helper trace has to stand in here, because the function can't reach anything
  // outside itself.
  await page.evaluate(() => {
    const { opened } = window as unknown as StageWindow<'va_trendline_chart'>;
    const trace = (index: number) => ({
      dpidKey: `7_${index}`,
      dpid: index,
      color: '',
      name: `Trace ${index}`,
      unit: '°C',
      data: Array.from({ length: 100_000 }, (_, place): [number, number] => [
        Date.now() - place * 60_000,
        40 + index * 10 + 5 * Math.sin(place / 700),
      ]),
    });
    // The points run backwards from now, one a minute, so 100,000 of them cover about 69 days.
    // Each trace lies 10 degrees above the one before: trace 1 swings between 45 and 55.
    const data = { traceChartData: [0, 1, 2].map(trace), forceMergeYAxis: false };
    opened.bridge.setState({ vaTrendLineChartData: { type: 'type.traceChartDataUpdated', data } });
  });
  await page.waitForTimeout(5000);
  // Two fingers move apart from 40 to 220 pixels, which is a spread of 5.5 times. Their middle
  // shifts from 200 to 210.
  const zoom = async () => {
    await moveFingers(
      page,
      [
        { x: 180, y: 400 },
        { x: 100, y: 400 },
      ],
      [
        { x: 220, y: 400 },
        { x: 320, y: 400 },
      ],
    );
    await page.waitForTimeout(150);
  };
  const zoomMs = await medianOf(runs, async () => {
    const spent = await scriptMs(page, zoom);
    // Each time from the whole chart: a chart that is zoomed in far has few points left to draw.
    await frame.getByRole('button', { name: 'Reset' }).click();
    await page.waitForTimeout(500);
    // The time is taken before the reset, so the click on the button and the redraw of the whole
    // chart don't count.
    return spent;
  });
  print('Zooming into three traces of 100,000 points, script a frame', zoomMs / frames, 16);
  await browser.close();
};

const main = async () => {
  const browser = await launchChromium(graphicsProcess);
  const context = await browser.newContext({
    viewport: { width: 412, height: 600 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  await measureSpectra(await context.newPage());
  // Closed before the traces are measured, because openStage starts a browser of its own and two
  // at once would compete for the processor.
  await browser.close();
  await measureTraces();
};

main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
