import { chromium, type Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { findChromium } from '@/scripts/lib/browser';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { serveApp } from '@/scripts/lib/serveApp';

/** Hands over a way to open the showroom's pages on a phone's size, in a browser slowed four times unless told otherwise. */
export const withSlowShowroom = async (measure: (open: (place: string, slowdown?: number) => Promise<Page>) => Promise<void>): Promise<void> => {
  buildWeb('dist/showroom', { showroom: true });
  const app = await serveApp('dist/showroom', 0, localSettings(8090));
  const browser = await chromium.launch({ executablePath: findChromium(), chromiumSandbox: process.getuid?.() !== 0 });
  await measure(async (place, slowdown = 4) => {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    // The translator marks named functions with a helper that a page doesn't have.
    await page.addInitScript('globalThis.__name = named => named');
    await page.goto(`${app.url}/#/${place}`);
    await page.waitForTimeout(1500);
    await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    return page;
  });
  await browser.close();
  await app.close();
};
