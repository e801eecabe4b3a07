import type { Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { launchChromium } from '@/scripts/lib/launchChromium';
import { serveApp } from '@/scripts/lib/serveApp';
import { functionNames } from './functionNames';

/** Hands over a way to open the showroom's pages on a phone's size, in a browser slowed four times unless told otherwise. */
export const withSlowShowroom = async (
  measure: (open: (place: string, slowdown?: number) => Promise<Page>) => Promise<void>,
): Promise<void> => {
  buildWeb('dist/showroom', { showroom: true });
  const app = await serveApp('dist/showroom', 0, localSettings(8090));
  const browser = await launchChromium();
  await measure(async (place, slowdown = 4) => {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    await page.addInitScript(functionNames);
    await page.goto(`${app.url}/#/${place}`);
    await page.waitForTimeout(1500);
    await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    return page;
  });
  await browser.close();
  await app.close();
};
