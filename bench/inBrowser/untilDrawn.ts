import type { Page } from 'playwright-core';
import { mark } from './mainThread';

/** Sets one mark at the press and one when the first frame that shows the element is drawn. */
export const untilDrawn = async (page: Page, testId: string, press: () => Promise<void>): Promise<void> => {
  const drawn = page.evaluate(`new Promise(done => {
    const look = () => {
      if (!document.querySelector('[data-testid="${testId}"]')?.checkVisibility()) return requestAnimationFrame(look);
      // The first message after a frame's callbacks comes when the frame is drawn.
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => { ${mark}; done(); };
      port2.postMessage('drawn');
    };
    document.addEventListener('mousedown', () => { ${mark}; look(); }, { once: true, capture: true });
  })`);
  await press();
  await drawn;
};
