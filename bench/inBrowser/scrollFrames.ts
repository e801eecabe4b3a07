import type { Page } from 'playwright-core';
import { mark, workBetweenMarks } from './mainThread';

const frameCount = 600;
const slowdown = 4;

const scroll = `(async () => {
  const list = [...document.querySelectorAll('div')].findLast(element => element.scrollHeight > 20_000 && getComputedStyle(element).overflowY === 'auto');
  for (let frame = 0; frame <= ${frameCount}; frame += 1) {
    await new Promise(requestAnimationFrame);
    ${mark};
    list.scrollTop += 40;
  }
  list.scrollTop = 0;
})()`;

/** Scrolls the page's long list like a quick finger, 40 points a frame, and says how smooth that would be on a phone four times slower. */
export const scrollFrames = async (page: Page): Promise<string> => {
  // A phone has no pointer that each row passes under.
  await page.mouse.move(1, 1);
  const times = (await workBetweenMarks(page.context().browser()!, page, () => page.evaluate(scroll)))
    .map(ms => ms * slowdown)
    .sort((a, b) => a - b);
  const at = (share: number) => (times[Math.floor((times.length - 1) * share)] ?? 0).toFixed(0);
  const smooth = (times.filter(time => time < 32).length / times.length) * 100;
  return `${smooth.toFixed(1)} of 100 frames under 32 ms (goal: 95); 95 % under ${at(0.95)}, longest ${at(1)} ms`;
};
