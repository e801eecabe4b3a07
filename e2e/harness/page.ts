// What flows do again and again on a page of the app.
import type { Locator, Page } from 'playwright-core';

export const PASSWORD = 'Sample-pass-1';

export interface PhoneRecord {
  service: string;
  call: string;
  args: unknown[];
  time: number;
}

/** What the phone would have done where a browser can't: haptics, notifications, mails, locks, shares. */
export const phoneRecords = (page: Page, service = '') =>
  page.evaluate(
    wanted =>
      ((window as { phoneRecords?: PhoneRecord[] }).phoneRecords ?? []).filter(record =>
        record.service.includes(wanted),
      ),
    service,
  );

/** The control of that test id, seen on the page: screens below the current one stay mounted. */
export const control = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true }).first();

/** The element that shows the text, seen on the page like a control. */
export const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

export const expectText = (page: Page, text: string | RegExp, timeout?: number) =>
  shown(page, text).waitFor({ state: 'visible', ...(timeout ? { timeout } : {}) });

export const expectNoText = async (page: Page, text: string | RegExp) => {
  const giveUpAt = Date.now() + 20_000;
  while ((await page.getByText(text).filter({ visible: true }).count()) > 0) {
    if (Date.now() > giveUpAt) throw new Error(`Still on the page: ${text}`);
    await page.waitForTimeout(50);
  }
};

/** Closes a toast, which would cover what lies below it. It may also have gone by itself meanwhile. */
export const closeToast = async (page: Page, text?: string | RegExp) => {
  const button = page.getByTestId('TOAST/BTN_CLOSE');
  await button.click({ timeout: 10_000 }).catch(async (error: unknown) => {
    if (await button.isVisible()) throw error;
  });
  if (text) await expectNoText(page, text);
};

/** Asks until the answer is truthy: for what the cloud or a record learns a moment later. */
export const eventually = async <T>(
  what: string,
  ask: () => Promise<T>,
  timeoutMs = 15_000,
): Promise<NonNullable<T>> => {
  const giveUpAt = Date.now() + timeoutMs;
  for (;;) {
    const answer = await ask();
    if (answer) return answer;
    if (Date.now() > giveUpAt) throw new Error(`Waited ${timeoutMs / 1000} s in vain for: ${what}`);
    await new Promise(resolve => setTimeout(resolve, 50));
  }
};

/** A page of charts stays covered for a moment after it has loaded: a press would land on the cover. */
export const uncovered = (page: Page) =>
  eventually(
    'a page without its cover',
    async () =>
      (await page
        .getByTestId(/WEBVIEW\/LOADING$/)
        .filter({ visible: true })
        .count()) === 0,
  );

/** Presses again when nothing came of it, as people do: a list that still scrolls moves away under the finger. */
export const pressUntil = async (what: string, press: () => Promise<unknown>, isDone: () => Promise<boolean>) =>
  eventually(
    what,
    async () => {
      await press();
      return eventually(what, isDone, 4000).catch(() => false);
    },
    30_000,
  );

/** Waits until a sheet or drawer that slides in has come to rest: a press before would scroll the page to it. */
export const atRest = async (element: Locator): Promise<Locator> => {
  const place = async () => JSON.stringify(await element.boundingBox());
  await eventually('an element at rest', async () => {
    const before = await place();
    await element.page().waitForTimeout(100);
    return before !== 'null' && before === (await place());
  });
  return element;
};

/**
 * Holds a finger on the element until the page takes it for a long press. The time is measured in the page: on a busy
 * machine the page may learn late that the finger is down, and right after it that the finger is up.
 */
export const longPress = async (element: Locator) => {
  const page = element.page();
  await element.waitFor();
  // A spinner that is just fading still takes the focus from under the finger.
  await page.locator('[aria-modal="true"]').waitFor({ state: 'detached' });
  await element.hover();
  await page.mouse.down();
  await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 700)));
  await page.mouse.up();
};
