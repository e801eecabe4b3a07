import type { Browser, Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { launchChromium } from '@/scripts/lib/launchChromium';
import { startLocalCloud } from '@/scripts/lib/localCloud';
import { serveApp } from '@/scripts/lib/serveApp';
import { functionNames } from './functionNames';

/** Hands over the built app at one of its addresses, beside a small sample world. */
export const withApp = async (
  { place = '' }: { place?: string },
  measure: (page: Page, cloudUrl: string, browser: Browser) => Promise<void>,
): Promise<void> => {
  const folder = process.env.APP_BUILD ?? 'dist/web';
  if (!process.env.APP_BUILD) buildWeb(folder);
  const cloud = await startLocalCloud(0, { CLOUD_LATENCY_MS: '20' });
  const app = await serveApp(folder, 0, localSettings(cloud.port));
  const browser = await launchChromium();
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.addInitScript(functionNames);
  await page.goto(`${app.url}/${place}`);
  await measure(page, cloud.url, browser).finally(() => Promise.all([browser.close(), app.close(), cloud.stop()]));
};
