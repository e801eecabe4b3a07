import type { Page } from 'playwright-core';

const frameCount = 600;

const frameTimes = (page: Page) =>
  page.evaluate(async count => {
    const list = [...document.querySelectorAll('div')].findLast(element => element.scrollHeight > 20_000 && getComputedStyle(element).overflowY === 'auto');
    if (!list) throw new Error('The list is not on the page');
    const times: number[] = [];
    await new Promise<void>(done => {
      let last = performance.now();
      const step = (now: number) => {
        times.push(now - last);
        last = now;
        list.scrollTop += 40;
        if (times.length < count) requestAnimationFrame(step);
        else done();
      };
      requestAnimationFrame(step);
    });
    list.scrollTop = 0;
    return times;
  }, frameCount);

/** Scrolls the page's long list like a quick finger, 40 points a frame, and says how smoothly that went. */
export const scrollFrames = async (page: Page): Promise<string> => {
  const times = (await frameTimes(page)).sort((a, b) => a - b);
  const at = (share: number) => (times[Math.floor((times.length - 1) * share)] ?? 0).toFixed(1);
  const smooth = (times.filter(time => time < 32).length / times.length) * 100;
  return `${smooth.toFixed(1)} of 100 frames under 32 ms (goal: 95); median ${at(0.5)}, 95 % ${at(0.95)}, longest ${at(1)} ms`;
};
