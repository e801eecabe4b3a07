// The app's store, for what no screen offers.
import type { Page } from 'playwright-core';

interface Store {
  dispatch: (action: { type: string }) => void;
  getState: () => object;
}
interface Fiber {
  memoizedProps?: { store?: Store };
  child: Fiber | null;
  sibling: Fiber | null;
}
export type StorePage = Window & { appStore: Store };

/** Puts the store on the page as `window.appStore`. */
export const exposeStore = (page: Page) =>
  page.evaluate(() => {
    const root = document.getElementById('root') as unknown as Record<string, Fiber>;
    const waiting: (Fiber | null)[] = [
      root[Object.keys(root).find(key => key.startsWith('__reactContainer')) ?? ''] ?? null,
    ];
    for (let fiber = waiting.pop(); fiber !== undefined; fiber = waiting.pop()) {
      const store = fiber?.memoizedProps?.store;
      if (store) return void Object.assign(window, { appStore: store });
      if (fiber) waiting.push(fiber.sibling, fiber.child);
    }
    throw new Error('The store was not found on the page');
  });

export const dispatchTo = async (page: Page, action: { type: string }) => {
  await exposeStore(page);
  await page.evaluate(sent => (window as unknown as StorePage).appStore.dispatch(sent), action);
};

/** What the store holds, as a text to search in. */
export const storeText = async (page: Page): Promise<string> => {
  await exposeStore(page);
  return page.evaluate(() => JSON.stringify((window as unknown as StorePage).appStore.getState()));
};
