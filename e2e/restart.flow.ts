import type { Page } from 'playwright-core';
import { eventually, expectNoText, expectText, flow } from './harness';

interface Fiber {
  memoizedProps?: { store?: { dispatch: (action: { type: string }) => void } };
  child: Fiber | null;
  sibling: Fiber | null;
}

/** Sends an action that fails when its worker reads it; no screen can send one. */
const dispatchBroken = (page: Page, type: string) =>
  page.evaluate(actionType => {
    const broken = {
      type: actionType,
      get payload(): never {
        throw new Error('Broken on purpose');
      },
    };
    const root = document.getElementById('root') as unknown as Record<string, Fiber>;
    const waiting: (Fiber | null)[] = [root[Object.keys(root).find(key => key.startsWith('__reactContainer')) ?? ''] ?? null];
    for (let fiber = waiting.pop(); fiber !== undefined; fiber = waiting.pop()) {
      const store = fiber?.memoizedProps?.store;
      if (store) return store.dispatch(broken);
      if (fiber) waiting.push(fiber.sibling, fiber.child);
    }
    throw new Error('The store was not found on the page');
  }, type);

const button = 'SRC/CONFIG/SIDEBAR/BTN_ORG_COMPONENT';

flow('a workflow that breaks takes nothing with it for long', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await expectText(page, 'Acme');
  await page.waitForTimeout(1500);
  await dispatchBroken(page, 'FEATURES/DEVICE/EDIT_GROUP_PROGRESS');
  await expectText(page, 'Unexpected error occurred');
  await expectText(page, 'Please try again');
  await picture(page, 'restart-toast');
  await page.waitForTimeout(2200);
  await page.getByTestId('TOAST/BTN_CLOSE').click();
  await expectNoText(page, 'Please try again');
  await page.getByTestId(`${button}/ACME`).click();
  await page.getByTestId(`${button}/ORG_SELECTOR/beta`).click();
  await page.getByTestId(`${button}/ORG_SELECTOR/FOOTER/SELECT_ORG_SUBORG_BTN`).click();
  await eventually('the report of the switch', async () => (await cloud.requests('POST', 'beta/mark_last_switch_to')).length === 1);
  await page.getByTestId(`${button}/BETA`).waitFor();
});
