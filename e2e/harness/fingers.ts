// Real touches: taps, drags and pinches as a phone's screen sends them.
import type { Page } from 'playwright-core';

export interface Spot {
  x: number;
  y: number;
}

const steps = 12;

const between = (from: Spot, to: Spot, share: number): Spot => ({
  x: from.x + (to.x - from.x) * share,
  y: from.y + (to.y - from.y) * share,
});

/** Moves one finger or several at once, each from its first spot to its second. */
export const moveFingers = async (page: Page, ...ways: readonly (readonly [Spot, Spot])[]): Promise<void> => {
  const tools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', share: number) =>
    tools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: ways.map(([from, to], id) => ({ ...between(from, to, share), id })),
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= steps; step += 1) {
    await touch('touchMove', step / steps);
    await page.waitForTimeout(16);
  }
  await tools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await tools.detach();
};

/** Rests one finger on a spot, looks, and lifts it. */
export const holdFinger = async (page: Page, spot: Spot, look: () => Promise<unknown>): Promise<void> => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [spot] });
  await look();
  await tools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await tools.detach();
};
