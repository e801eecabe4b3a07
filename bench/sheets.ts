// What the sheet, its search field and a tree of 10,110 places cost, in a browser slowed four times.
import { chromium, type Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { findChromium } from '@/scripts/lib/browser';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { serveApp } from '@/scripts/lib/serveApp';

const runs = 9;
const middle = (numbers: number[]) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;
const part = (page: Page, name: string) => page.getByTestId(`SHOWROOM/${name}`);

/** Milliseconds of script that some work costs, with what it sets off in the next third of a second. */
const scriptMs = async (page: Page, work: () => Promise<unknown>) => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Performance.enable');
  const read = async () => (await tools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0;
  const before = await read();
  await work();
  await page.waitForTimeout(350);
  const after = await read();
  await tools.detach();
  return (after - before) * 1000;
};

const medianOf = async (work: () => Promise<number>) => {
  const numbers: number[] = [];
  for (let run = 0; run < runs; run += 1) numbers.push(await work());
  return middle(numbers);
};

/** From the press until a frame shows the sheet's title. */
const firstFrameMs = (page: Page) =>
  page.evaluate(async () => {
    const field = document.querySelector<HTMLElement>('[data-testid="SHOWROOM/FIELD_UNIT"]');
    const started = performance.now();
    field?.click();
    return new Promise<number>(done => {
      const look = () => {
        const button = document.querySelector('[data-testid="BOTTOM_SHEET/DISMISS"]');
        if (button && button.getBoundingClientRect().top < window.innerHeight) done(performance.now() - started);
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    });
  });

const print = (what: string, ms: number, goal: number) => console.log(`${what}: ${ms.toFixed(1)} ms (goal: under ${goal})`);

const measure = async () => {
  buildWeb('dist/showroom', { quiet: true, showroom: true });
  const app = await serveApp('dist/showroom', 0, localSettings(8090));
  const browser = await chromium.launch({ executablePath: findChromium(), chromiumSandbox: process.getuid?.() !== 0 });
  const open = async (place: string) => {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    // The translator marks named functions with a helper that a page doesn't have.
    await page.addInitScript('globalThis.__name = named => named');
    await page.goto(`${app.url}/#/${place}`);
    await page.waitForTimeout(1500);
    await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
    return page;
  };

  const sheets = await open('sheets');
  const firstFrame = await medianOf(async () => {
    const ms = await firstFrameMs(sheets);
    await part(sheets, 'UNIT/g').click();
    await part(sheets, 'UNIT/g').waitFor({ state: 'detached' });
    return ms;
  });
  print('a sheet, from the press to its first frame', firstFrame, 100);

  const tree = await open('tree');
  // By place and by time: looking for an element would run script of its own.
  const box = await tree.getByRole('checkbox').nth(1).boundingBox();
  if (!box) throw new Error('The tree is not on the page');
  const tick = await medianOf(() => scriptMs(tree, () => tree.mouse.click(box.x + box.width / 2, box.y + box.height / 2)));
  print('a tick in the tree, 11 rows of it in view, script', tick, 50);
  await part(tree, 'TREE').click();
  const keys = 'sensor 3.3';
  const typing = await scriptMs(tree, () => tree.keyboard.type(keys, { delay: 40 }));
  const search = await scriptMs(tree, () => tree.waitForTimeout(700));
  print('a key press in the search field, script', typing / keys.length, 8);
  print('the search itself with its new rows, script', search, 50);
  await browser.close();
  await app.close();
};

void measure();
