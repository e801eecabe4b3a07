// From opening the address to a sign-in screen that can be used, in a browser slowed four times. Goal: 1.5 s.
import type { Browser } from 'playwright-core';
import { setTimeout as wait } from 'node:timers/promises';
import { localSettings } from '@/core/config/localSettings';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { launchChromium } from '@/scripts/lib/launchChromium';
import { startLocalCloud } from '@/scripts/lib/localCloud';
import { serveApp } from '@/scripts/lib/serveApp';
import { openUnwatchedPage } from './inBrowser/unwatchedPage';
import { median } from './lib/median';

const runs = 7;

/** The page itself notes when the frame with the e-mail field was drawn: asking all the time would slow it. */
const noteWhenReady = `new MutationObserver((_, observer) => {
  if (!document.querySelector('[data-testid="FEATURES/AUTH/LOGIN/INPUT_EMAIL"]')) return;
  observer.disconnect();
  requestAnimationFrame(() => setTimeout(() => { window.readyMs = performance.now(); }));
}).observe(document, { childList: true, subtree: true })`;

const openOnce = async (browser: Browser, url: string) => {
  const page = await openUnwatchedPage(browser, { width: 412, height: 915 });
  await page.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // In processor time, which other programs on the machine don't lengthen.
  await page.send('Performance.enable', { timeDomain: 'threadTicks' });
  await page.send('Page.enable');
  await page.send('Page.addScriptToEvaluateOnNewDocument', { source: noteWhenReady });
  await page.send('Page.navigate', { url });
  let readyMs: unknown;
  while (typeof readyMs !== 'number') {
    await wait(100);
    readyMs = await page.read('window.readyMs');
  }
  const { metrics } = (await page.send('Performance.getMetrics')) as { metrics: { name: string; value: number }[] };
  await page.close();
  return { readyMs, workMs: (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0) * 1000 };
};

const main = async () => {
  const folder = process.env.APP_BUILD ?? 'dist/web';
  if (!process.env.APP_BUILD) buildWeb(folder);
  const cloud = await startLocalCloud(0, { CLOUD_LATENCY_MS: '20' });
  const app = await serveApp(folder, 0, localSettings(cloud.port));
  const browser = await launchChromium();
  const times: Awaited<ReturnType<typeof openOnce>>[] = [];
  for (let run = 0; run < runs; run += 1) times.push(await openOnce(browser, app.url));
  const ready = median(times.map(({ readyMs }) => readyMs)) / 1000;
  const work = median(times.map(({ workMs }) => workMs)) / 1000;
  console.log(
    `first screen, slowed four times: ${ready.toFixed(2)} s (goal 1.5 s), ${work.toFixed(2)} s of it the page's own work`,
  );
  await Promise.all([browser.close(), app.close(), cloud.stop()]);
};

main().catch(error => {
  console.error(error);
  process.exitCode = 1;
});
