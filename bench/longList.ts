// How smoothly a list of 10,000 cards scrolls, and what a key press in a field costs, in a browser slowed four times.
import { chromium, type Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { findChromium } from '@/scripts/lib/browser';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { serveApp } from '@/scripts/lib/serveApp';

const frameCount = 600;
const at = (sorted: number[], share: number) => (sorted[Math.floor((sorted.length - 1) * share)] ?? 0).toFixed(1);

// A quick finger: 40 points a frame through the whole run.
const scroll = (page: Page) =>
  page.evaluate(async count => {
    const list = [...document.querySelectorAll('div')].findLast(element => element.scrollHeight > 100_000 && getComputedStyle(element).overflowY === 'auto');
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
    return times;
  }, frameCount);

const scriptMs = async (page: Page, work: () => Promise<void>) => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Performance.enable');
  const read = async () => (await tools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0;
  const before = await read();
  await work();
  return ((await read()) - before) * 1000;
};

const measure = async () => {
  buildWeb('dist/showroom', { quiet: true, showroom: true });
  const app = await serveApp('dist/showroom', 0, localSettings(8090));
  const browser = await chromium.launch({ executablePath: findChromium(), chromiumSandbox: process.getuid?.() !== 0 });
  const open = async (place: string) => {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    // The translator marks named functions with a helper that a page doesn't have.
    await page.addInitScript('globalThis.__name = named => named');
    await page.goto(`${app.url}/#/${place}`);
    await page.waitForTimeout(1000);
    await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
    return page;
  };

  const frames = (await scroll(await open('list'))).sort((a, b) => a - b);
  const smooth = (frames.filter(time => time < 32).length / frames.length) * 100;
  console.log(`10,000 cards: ${smooth.toFixed(1)} of 100 frames under 32 ms (goal: 95); median ${at(frames, 0.5)}, 95 % ${at(frames, 0.95)}, longest ${at(frames, 1)} ms`);

  const page = await open('inputs');
  const field = page.getByTestId('SHOWROOM/EMAIL');
  await field.click();
  const text = 'ada.admin@acme.test';
  const typing = await scriptMs(page, () => field.pressSequentially(text, { delay: 100 }));
  console.log(`a key press in a field of a form: ${(typing / text.length).toFixed(1)} ms of script (goal: under 8)`);
  await browser.close();
  await app.close();
};

void measure();
