// The charts inside the app, worked by fingers.
import type { FrameLocator, Page } from 'playwright-core';
import { eventually, expectText, flow, pressUntil } from './harness';
import { moveFingers, type Spot } from './harness/fingers';

const chartPage = (page: Page, place = 0): FrameLocator => page.frameLocator('iframe').nth(place);

/** What the chart page last asked of the app. */
const isAsked = async (page: Page, what: RegExp) => what.test(await page.getByTestId('SHOWROOM/LAST_CALL').innerText());
const asked = (page: Page, what: RegExp) => eventually(`the page to ask ${what}`, () => isAsked(page, what));

const press = (page: Page, name: string) => page.getByTestId(`SHOWROOM/${name}`).click();

/** The middle of a chart, once no loading cover lies on it any more: a finger would touch that instead. */
const middleOf = async (page: Page, frame: FrameLocator, name: string | RegExp): Promise<Spot> => {
  const chart = frame.getByRole('img', { name }).first();
  await chart.scrollIntoViewIfNeeded();
  const box = await chart.boundingBox();
  if (!box) throw new Error(`Not on the page: ${name}`);
  const spot = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  await eventually('the loading cover to go', () =>
    page.evaluate(({ x, y }) => document.elementFromPoint(x, y)?.tagName === 'IFRAME', spot),
  );
  return spot;
};

/** Widgets are drawn when they come near. */
const scrollTo = (frame: FrameLocator, title: string) =>
  frame.getByRole('heading', { name: title }).scrollIntoViewIfNeeded();

const pinch = (page: Page, { x, y }: Spot) =>
  moveFingers(
    page,
    [
      { x: x - 20, y },
      { x: x - 110, y },
    ],
    [
      { x: x + 20, y },
      { x: x + 110, y },
    ],
  );

flow(
  'a dashboard of all widget kinds: scroll, zoom, mark a battery as replaced, export the list',
  async ({ openShowroom }) => {
    const page = await openShowroom('view-dashboard');
    const frame = chartPage(page);
    await frame.getByText('1,284').waitFor();

    const lines = await middleOf(page, frame, /5,000 readings/);
    await pinch(page, lines);
    await frame.getByRole('button', { name: 'Reset' }).tap();
    const tip = frame.getByText('Pump 4 - Case temperature').first();
    // Tap again if necessary: on a busy machine the chart is still zooming back at the first tap.
    await eventually('the readings under the finger', async () => {
      await page.touchscreen.tap(lines.x, lines.y);
      await page.waitForTimeout(300);
      return tip.isVisible();
    });
    await frame.getByText('1,284').tap();
    await tip.waitFor({ state: 'hidden' });
    // A finger that scrolls the page past the chart leaves no readings behind.
    await moveFingers(page, [lines, { x: lines.x, y: lines.y - 150 }]);
    await tip.waitFor({ state: 'hidden' });

    // A widget draws its content once it comes near.
    const comeTo = (title: string) => frame.getByText(title, { exact: true }).scrollIntoViewIfNeeded();
    await comeTo('Batteries to replace');
    await scrollTo(frame, 'Batteries to replace');
    await frame.getByRole('button', { name: 'Mark battery of Pump 4 as replaced' }).click();
    await asked(page, /markBatteryReplaced.*"device_id":100/);
    await eventually(
      'the row to go',
      async () => (await frame.getByRole('button', { name: 'Mark battery of Pump 4 as replaced' }).count()) === 0,
    );
    await frame.getByRole('button', { name: 'Export list' }).click();
    await asked(page, /saveBatteryStatusReportInCSV.*Mill 2 gearbox/);

    await comeTo('Longest alarms');
    await scrollTo(frame, 'Longest alarms');
    await frame.getByRole('button', { name: /Pump 4.*Critical/ }).click();
    await asked(page, /tableRedirection.*"redirectionFeature":"alarms".*ALERT_FATAL/);
    await eventually('the last of 308 rows', async () => {
      await frame.getByRole('table', { name: 'Longest alarms' }).getByRole('row').last().scrollIntoViewIfNeeded();
      return frame.getByText('Roller 300').isVisible();
    });
    // A record that can't be drawn costs its own place only.
    await scrollTo(frame, 'Broken');
    await frame.getByText('Something went wrong while displaying the chart').waitFor();
    await scrollTo(frame, 'Unsupported');
    await comeTo('Unsupported');
    await frame.getByText('This chart type is not yet supported').waitFor();
  },
);

flow('in landscape one widget at a time, up to the last', async ({ openShowroom }) => {
  const page = await openShowroom('view-dashboard', { size: 'tablet' });
  const frame = chartPage(page);
  await frame.getByText('1,284').waitFor();
  const widgets = 18;
  for (let step = 1; step < widgets; step += 1) {
    await asked(page, /nextWidgetPressExhausted \[false\]/);
    await press(page, 'Next');
    await eventually('one widget', async () => (await frame.getByRole('region').count()) === 1);
  }
  await asked(page, /nextWidgetPressExhausted \[true\]/);
  await frame.getByText('This chart type is not yet supported').waitFor();
});

flow('a device chart is opened, live values arrive, and the same chart shows its history', async ({ openShowroom }) => {
  const page = await openShowroom('view-device-data');
  const frame = chartPage(page);
  await frame.getByRole('button', { name: /Surface temperature/ }).click();
  await asked(page, /visibilityChange.*"index":1/);
  await frame.getByRole('img', { name: 'Surface temperature' }).waitFor();
  await frame.getByText('Live', { exact: true }).waitFor();
  await page.getByText('Historical').click();
  await frame.getByRole('img', { name: 'Surface temperature' }).waitFor();
  await eventually('live to end', async () => (await frame.getByText('Live', { exact: true }).count()) === 0);
});

flow(
  'a point of the trend line is picked, two fingers are reported, a line is switched off',
  async ({ openShowroom }) => {
    const page = await openShowroom('view-trendline');
    const frame = chartPage(page);
    const middle = await middleOf(page, frame, 'Trend line');
    // Choosing an event draws the chart again. Its readings stay on screen until two fingers zoom.
    const tip = frame.getByText(/Speed 24/).first();
    const isChosen = async () =>
      (await tip.isVisible()) && isAsked(page, /trendlinePointClickData.*"eventID":\d+,"deviceID":100/);
    // A busy machine may take a tap for a held finger, which chooses nothing.
    await pressUntil('the readings of a chosen event', () => page.touchscreen.tap(middle.x, middle.y), isChosen);
    // A second tap draws nothing anew. Of events above each other the box still tells the chosen one.
    const readingsAfterTwoTaps = async (below: number) => {
      for (let tap = 0; tap < 2; tap += 1) await page.touchscreen.tap(middle.x, middle.y + below);
      return frame.locator('.tip').first().innerText();
    };
    await eventually(
      'the readings of two events',
      async () => (await readingsAfterTwoTaps(0)) !== (await readingsAfterTwoTaps(50)),
    );
    await pinch(page, middle);
    await asked(page, /twoFingerGestureStatus.*touch_end/);
    await tip.waitFor({ state: 'hidden' });
    await frame.getByRole('button', { name: 'Pump 4 Axial' }).click();
    await asked(page, /"nbDpidKeys":\["100_501","100_502"\]/);
    await press(page, 'Add trace');
    await frame.getByRole('button', { name: /Case temperature/ }).waitFor();
    await press(page, 'Error');
    await frame.getByText('Failed to fetch trends data').waitFor();
  },
);

flow('harmonics follow a finger on the spectrum until they are locked', async ({ openShowroom, picture }) => {
  const page = await openShowroom('view-analysis');
  const frame = chartPage(page);
  await frame.getByRole('button', { name: 'Pump 7 - Axial' }).waitFor();
  const middle = await middleOf(page, frame, 'Analysis chart');
  await press(page, 'Harmonics');
  await moveFingers(page, [
    { x: middle.x - 40, y: middle.y },
    { x: middle.x - 100, y: middle.y },
  ]);
  await press(page, 'Lock');
  await asked(page, /type\.harmonics1xFreqHzConfig.*"sensorKey":"7_/);
  const told = await page.getByTestId('SHOWROOM/LAST_CALL').innerText();
  await moveFingers(page, [middle, { x: middle.x + 60, y: middle.y }]);
  await press(page, 'Lock');
  await picture(page, 'analysis-harmonics');
  if ((await page.getByTestId('SHOWROOM/LAST_CALL').innerText()) !== told) throw new Error('Locked harmonics moved');
  await frame.getByRole('button', { name: 'Pump 7 - Axial' }).click();
  await asked(page, /selectedChartSeriesSensorKeys.*\["7_2","7_3"\]/);
});

flow('the waterfall is turned and zoomed, and new data keep the view', async ({ openShowroom }) => {
  const page = await openShowroom('view-waterfall');
  const frame = chartPage(page);
  const middle = await middleOf(page, frame, 'Waterfall chart');
  await moveFingers(page, [middle, { x: middle.x + 80, y: middle.y + 60 }]);
  await asked(page, /setOnRotationEnd \[\{"alpha":[5-9]/);
  await pinch(page, middle);
  await frame.getByRole('button', { name: 'Reset zoom' }).waitFor();
  await press(page, 'New data');
  await frame.getByRole('status', { name: 'Loading' }).waitFor();
  await frame.getByRole('button', { name: 'Reset zoom' }).click();
  await asked(page, /setYAxisRangeData/);
});

flow('three orbits stand side by side on a tablet', async ({ openShowroom }) => {
  const page = await openShowroom('view-orbits', { size: 'tablet' });
  for (const [place, title] of ['Horizontal - Vertical', 'Horizontal - Axial', 'Vertical - Axial'].entries()) {
    await chartPage(page, place)
      .getByRole('img', { name: `Orbit ${title}` })
      .waitFor();
    await chartPage(page, place)
      .getByText(/Phase: \d/)
      .waitFor();
  }
});

flow('answers and sensor widgets lead back into the app', async ({ openShowroom }) => {
  const answers = await openShowroom('view-answers');
  await press(answers, 'Table');
  const frame = chartPage(answers);
  await frame.getByRole('button', { name: 'Open report' }).first().click();
  await asked(answers, /setURLRedirectionData.*reports\.example\.test\/4711/);
  await frame.getByRole('button', { name: 'Open alarm 4712' }).click();
  await asked(answers, /setAlarmRedirectionData.*4712.*active_alarms/);

  const sensor = await openShowroom('view-sensor-dashboard');
  await expectText(sensor, 'Sensor dashboard');
  await chartPage(sensor).getByRole('button', { name: 'Play' }).first().click();
  await asked(sensor, /sensorDashboardPlayBtnPressHaptics/);
  await chartPage(sensor).getByRole('button', { name: /High/ }).click();
  await asked(sensor, /dashboardTableRedirection.*ALERT_ERROR/);
});
