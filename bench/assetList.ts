// How the asset list feels with 1,000 groups and 10,000 sensors, in a browser slowed four times.
import { chromium, type Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { assetCard, control, Ids } from '@/e2e/harness/assets';
import { signIn } from '@/e2e/harness/signIn';
import { findChromium } from '@/scripts/lib/browser';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { startLocalCloud } from '@/scripts/lib/localCloud';
import { freePort } from '@/scripts/lib/ports';
import { serveApp } from '@/scripts/lib/serveApp';
import { scriptMs } from './inBrowser/scriptMs';
import { scrollFrames } from './inBrowser/scrollFrames';

const at = (values: number[], share: number) => values.toSorted((a, b) => a - b)[Math.floor((values.length - 1) * share)] ?? 0;

/** From the end of the touch to the first frame that shows the group's own crumb. */
const openGroup = async (page: Page, name: string) => {
  const crumb = `${Ids.BREADCRUMBS}/${name.toUpperCase().replaceAll(' ', '_')}`;
  const took = page.evaluate(
    id =>
      new Promise<number>(done => {
        const begin = () => {
          const start = performance.now();
          const look = () => {
            if (document.querySelector(`[data-testid="${id}"]`)) requestAnimationFrame(() => done(performance.now() - start));
            else requestAnimationFrame(look);
          };
          look();
        };
        document.addEventListener('mouseup', begin, { once: true, capture: true });
      }),
    crumb,
  );
  await assetCard(page, name).click();
  return took;
};

const measure = async () => {
  const folder = process.env.APP_BUILD ?? 'dist/web';
  if (!process.env.APP_BUILD) buildWeb(folder, { quiet: true });
  const cloud = await startLocalCloud(await freePort(), { SIZE: 'large', CLOUD_LATENCY_MS: '20' });
  const app = await serveApp(folder, 0, localSettings(cloud.port));
  const browser = await chromium.launch({ executablePath: findChromium(), chromiumSandbox: process.getuid?.() !== 0 });
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  // The translator marks named functions with a helper that a page doesn't have.
  await page.addInitScript('globalThis.__name = named => named');
  await page.goto(app.url);
  await signIn(page, 'admin@acme.test');
  await assetCard(page, 'Compressor Station').waitFor();
  await page.waitForTimeout(4000);
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });

  console.log(`scrolling: ${await scrollFrames(page)}`);

  const times: number[] = [];
  for (const name of ['Compressor Station', 'Line 1', 'Line 10', 'Line 11', 'Line 12']) {
    times.push(await openGroup(page, name));
    await page.waitForTimeout(1500);
    await control(page, `${Ids.BREADCRUMBS}/ASSETS`).click();
    await page.waitForTimeout(1500);
  }
  console.log(`a group opens in ${at(times, 0.5).toFixed(0)} ms (goal: 100), longest ${at(times, 1).toFixed(0)} ms`);

  await control(page, Ids.BTN_DEVICE_SEARCH).click();
  await page.waitForTimeout(1000);
  const text = 'bearing';
  const field = control(page, Ids.DEVICE_SEARCH_BAR);
  const typing = await scriptMs(page, () => field.pressSequentially(text, { delay: 150 }));
  const result = await scriptMs(page, () => page.waitForTimeout(1500));
  console.log(`a key press in the search: ${(typing / text.length).toFixed(1)} ms of script (goal: 16); then the rows found: ${result.toFixed(0)} ms`);
  await Promise.all([browser.close(), app.close(), cloud.stop()]);
};

void measure();
