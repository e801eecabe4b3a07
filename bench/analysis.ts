// What the vibration analysis costs: a spectrum, an apply, and a tick in a list of 10,000 sensors on a phone that is
// four times slower than this machine.
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { openMenu, sidebar } from '@/e2e/harness/menu';
import { control } from '@/e2e/harness/page';
import { dispatchTo } from '@/e2e/harness/store';
import { VASensorListActions } from '@/features/workflow/va/sensors/actions';
import { VASelectSensorTestIDs as Ids, WorkflowScreenTestIDs } from '@/features/workflow/va/testIds';
import { withLargeWorld } from './inBrowser/largeWorld';
import { mark, workBetweenMarks } from './inBrowser/mainThread';
import { median } from './lib/median';
import { runBundled } from './lib/runBundled';

const slowdown = 4;
const axes = ['Axial', 'Horizontal', 'Vertical'];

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

const tickSensors = async (page: Page, browser: Browser) => {
  await openMenu(page);
  await sidebar(page, 'WORKFLOW_ITEM').click();
  await control(page, WorkflowScreenTestIDs.VA_CARD).click();
  await control(page, Ids.BTN_NEXT).waitFor();
  await page.waitForTimeout(2000);
  await dispatchTo(page, VASensorListActions._getSelectSensorListReady(devices));
  await page.waitForTimeout(2000);
  const ticks = await workBetweenMarks(
    browser,
    page,
    async () => {
      await page.evaluate(mark);
      for (const place of [0, 1, 2, 3, 4, 5]) {
        await control(page, `${Ids.SELECT_SENSOR_ITEM}/${1 + Math.floor(place / 3)}/${place % 3}`).click();
        await page.waitForTimeout(500);
        await page.evaluate(mark);
      }
    },
    'FunctionCall',
  );
  const slow = ticks.map(ms => ms * slowdown);
  console.log(
    `a tick among ${devices.length} devices: ${median(slow).toFixed(1)} ms of script (goal: 16); the sixth, which locks the rest: ${slow.at(-1)?.toFixed(1)} ms`,
  );
};

void runBundled(join(__dirname, 'store/analysis.ts')).then(() =>
  withLargeWorld({ width: 412, height: 915 }, tickSensors),
);
