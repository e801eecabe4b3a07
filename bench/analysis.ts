// What the vibration analysis costs: a spectrum, an apply, and a tick in a list of 10,000 sensors on a phone that is
// four times slower than this machine.
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { openMenu, sidebar } from '@/e2e/harness/menu';
import { control } from '@/e2e/harness/page';
import { dispatchTo } from '@/e2e/harness/store';
import { VASensorListActions } from '@/features/workflow/va/sensors/actions';
import { VASelectSensorTestIDs as Ids, WorkflowScreenTestIDs } from '@/features/workflow/va/testIds';
import { withLargeWorld } from './inBrowser/largeWorld';
import { scriptMs } from './inBrowser/scriptMs';
import { median, medianOf } from './lib/median';
import { runBundled } from './lib/runBundled';

/**
 * This factor multiplies the measured times afterwards, so the limits in the printed line are
 * compared with scaled figures and not with the raw ones of this machine.
 */
const slowdown = 4;
const axes = ['Axial', 'Horizontal', 'Vertical'];

/**
 * Device IDs start at 1 while the names count from 00000. A sensor's point ID is deviceID * 100 +
 * axis, so device 2 gets 200, 201 and 202. With three axes per device these IDs can't collide.
 */
const devices = Array.from({ length: 10_000 }, (_, place) => {
  const [deviceID, deviceName] = [place + 1, `Pump ${String(place).padStart(5, '0')}`];
  return {
    deviceID,
    deviceName,
    sensorList: axes.map((name, axis) => ({
      deviceID,
      deviceName,
      name,
      dpids: [{ id: deviceID * 100 + axis, name, odr: 3200 }],
      isSelected: false,
    })),
  };
});

/**
 * The pause is part of the measured stretch, so that work which the click puts off still counts. A
 * missing element makes the click throw, which ends the run instead of giving a low figure.
 */
const tick = (page: Page, id: string) =>
  scriptMs(page, async () => {
    await page.evaluate(testId => document.querySelector<HTMLElement>(`[data-testid="${testId}"]`)!.click(), id);
    await page.waitForTimeout(100);
  });

const tickSensors = async (page: Page) => {
  await openMenu(page);
  await sidebar(page, 'WORKFLOW_ITEM').click();
  await control(page, WorkflowScreenTestIDs.VA_CARD).click();
  await control(page, Ids.BTN_NEXT).waitFor();
  await page.waitForTimeout(2000);
  await dispatchTo(page, VASensorListActions._getSelectSensorListReady(devices));
  await page.waitForTimeout(2000);
  // What the page spends on script in the same 100 ms without a click. It is subtracted from every
  // tick, so this pause has to stay as long as the one in tick.
  const idle = await medianOf(5, () => scriptMs(page, () => page.waitForTimeout(100)));
  // Every sixth tick locks all other sensors, and the next one frees them.
  const ticks: number[] = [];
  for (let run = 0; run < 4; run += 1) {
    // Place 5 becomes device 2, axis 2. The way back clicks the same six sensors in reverse, so a
    // round undoes its own ticks and the next one starts from the same list.
    for (const place of [0, 1, 2, 3, 4, 5, 5, 4, 3, 2, 1, 0]) {
      ticks.push(
        slowdown * ((await tick(page, `${Ids.SELECT_SENSOR_ITEM}/${1 + Math.floor(place / 3)}/${place % 3}`)) - idle),
      );
    }
  }
  // A round has 12 clicks: index 5 is the sixth tick and index 6 takes it back. Four rounds give 8
  // such values among 48.
  const locking = ticks.filter((_, run) => run % 12 === 5 || run % 12 === 6);
  console.log(
    `a tick among ${devices.length} devices: ${median(ticks).toFixed(1)} ms of script (goal: 16); one that locks or frees the rest: ${median(locking).toFixed(1)} ms`,
  );
};

void runBundled(join(__dirname, 'store/analysis.ts')).then(() =>
  withLargeWorld({ width: 412, height: 915 }, tickSensors),
);
