// How the asset list feels with 1,000 groups and 10,000 sensors on a phone that is four times slower than this machine.
import { chromium, type Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { assetCard, control, Ids } from '@/e2e/harness/assets';
import { signIn } from '@/e2e/harness/signIn';
import { findChromium } from '@/scripts/lib/browser';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { startLocalCloud } from '@/scripts/lib/localCloud';
import { freePort } from '@/scripts/lib/ports';
import { serveApp } from '@/scripts/lib/serveApp';
import { mark, workBetweenMarks } from './inBrowser/mainThread';
import { scrollFrames } from './inBrowser/scrollFrames';

const slowdown = 4;
const at = (values: number[], share: number) => values.toSorted((a, b) => a - b)[Math.floor((values.length - 1) * share)] ?? 0;

/** From the touch to the first frame that shows the group's own crumb. */
const openGroup = async (page: Page, name: string) => {
  const crumb = `${Ids.BREADCRUMBS}/${name.toUpperCase().replaceAll(' ', '_')}`;
  const shown = page.evaluate(`new Promise(done => {
    const look = () => {
      if (!document.querySelector('[data-testid="${crumb}"]')) return requestAnimationFrame(look);
      // The first message after a frame's callbacks comes when the frame is drawn.
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => { ${mark}; done(); };
      port2.postMessage('drawn');
    };
    document.addEventListener('mousedown', () => { ${mark}; look(); }, { once: true, capture: true });
  })`);
  await assetCard(page, name).click();
  await shown;
};

const measure = async () => {
  const folder = process.env.APP_BUILD ?? 'dist/web';
  if (!process.env.APP_BUILD) buildWeb(folder);
  const cloud = await startLocalCloud(await freePort(), { SIZE: 'large', CLOUD_LATENCY_MS: '20' });
  const app = await serveApp(folder, 0, localSettings(cloud.port));
  const browser = await chromium.launch({ executablePath: findChromium(), chromiumSandbox: process.getuid?.() !== 0 });
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  const timesOf = async (run: () => Promise<unknown>, work?: 'FunctionCall') => (await workBetweenMarks(browser, page, run, work)).map(ms => ms * slowdown);
  await page.goto(app.url);
  await signIn(page, 'admin@acme.test');
  await assetCard(page, 'Compressor Station').waitFor();
  await page.waitForTimeout(4000);

  console.log(`scrolling: ${await scrollFrames(page)}`);

  const openings: number[] = [];
  for (const name of ['Compressor Station', 'Line 1', 'Line 10', 'Line 11', 'Line 12']) {
    openings.push(...(await timesOf(() => openGroup(page, name))));
    await page.waitForTimeout(1500);
    await control(page, `${Ids.BREADCRUMBS}/ASSETS`).click();
    await page.waitForTimeout(1500);
  }
  console.log(`a group opens in ${at(openings, 0.5).toFixed(0)} ms (goal: 100), longest ${at(openings, 1).toFixed(0)} ms`);

  await control(page, Ids.BTN_DEVICE_SEARCH).click();
  await page.waitForTimeout(1000);
  const text = 'bearing';
  const field = control(page, Ids.DEVICE_SEARCH_BAR);
  const [typing = 0, result = 0] = await timesOf(async () => {
    await page.evaluate(mark);
    await field.pressSequentially(text, { delay: 150 });
    await page.evaluate(mark);
    await page.waitForTimeout(1500);
    await page.evaluate(mark);
  }, 'FunctionCall');
  console.log(`a key press in the search: ${(typing / text.length).toFixed(1)} ms of script (goal: 16); then the rows found: ${result.toFixed(0)} ms`);
  await Promise.all([browser.close(), app.close(), cloud.stop()]);
};

void measure();
