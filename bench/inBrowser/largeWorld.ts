import type { Browser, Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { assetCard } from '@/e2e/harness/assets';
import { signIn } from '@/e2e/harness/signIn';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { launchChromium } from '@/scripts/lib/launchChromium';
import { startLocalCloud } from '@/scripts/lib/localCloud';
import { serveApp } from '@/scripts/lib/serveApp';

/** Hands over the built app, signed in to the large sample world and at rest. */
export const withLargeWorld = async (
  viewport: { width: number; height: number },
  measure: (page: Page, browser: Browser, cloudUrl: string) => Promise<void>,
  browserFlags: string[] = [],
): Promise<void> => {
  const folder = process.env.APP_BUILD ?? 'dist/web';
  if (!process.env.APP_BUILD) buildWeb(folder);
  const cloud = await startLocalCloud(0, { SIZE: 'large', CLOUD_LATENCY_MS: '20' });
  const app = await serveApp(folder, 0, localSettings(cloud.port));
  const browser = await launchChromium(browserFlags);
  const page = await browser.newPage({ viewport });
  await page.goto(app.url);
  await signIn(page, 'admin@acme.test');
  await assetCard(page, 'Compressor Station').waitFor();
  await page.waitForTimeout(4000);
  await measure(page, browser, `http://127.0.0.1:${cloud.port}`);
  await Promise.all([browser.close(), app.close(), cloud.stop()]);
};
