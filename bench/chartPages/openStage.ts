// Opens a browser with the stage in it.
import path from 'node:path';
import { build } from 'esbuild';
import { type Browser, chromium, type Page } from 'playwright-core';
import { bridgePageHtml } from '@/components/webview/page/generated/bridgePageHtml';

const root = path.resolve(__dirname, '../..');

export interface OpenStage {
  browser: Browser;
  page: Page;
  html: string;
}

const address = 'http://stage.test/';

export const openStage = async (size = { width: 412, height: 915 }): Promise<OpenStage> => {
  const { outputFiles } = await build({ entryPoints: [path.join(__dirname, 'stage.ts')], bundle: true, write: false, format: 'iife', tsconfig: path.join(root, 'tsconfig.json') });
  const browser = await chromium.launch({ executablePath: '/usr/bin/chromium', args: ['--no-sandbox'] });
  const context = await browser.newContext({ viewport: size, deviceScaleFactor: 2, hasTouch: true, isMobile: true });
  const page = await context.newPage();
  await page.route(`${address}**`, route => route.fulfill({ contentType: 'text/html', body: `<!doctype html><meta name="viewport" content="width=device-width"><script>${outputFiles[0]?.text}</script><body></body>` }));
  await page.goto(address);
  return { browser, page, html: bridgePageHtml };
};
