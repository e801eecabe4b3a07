// Turns the drawings into the pictures that phones can show: those of the screens in their three densities,
// the system's own (icon, splash) in one. After a change of a drawing: npx tsx assets/render.ts
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { findChromium } from '@/scripts/lib/browser';

const render = async (browser: Browser, from: string, to: string, density: number) => {
  const page = await browser.newPage({ deviceScaleFactor: density, viewport: { width: 1100, height: 1100 } });
  for (const file of readdirSync(from).filter(name => name.endsWith('.svg'))) {
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${readFileSync(join(from, file), 'utf8')}`);
    const name = file.replace('.svg', density === 1 ? '.png' : `@${density}x.png`);
    await page.locator('svg').screenshot({ path: join(to, name), omitBackground: true });
  }
  await page.close();
};

const main = async () => {
  const browser = await chromium.launch({ executablePath: findChromium() });
  for (const density of [1, 2, 3]) await render(browser, join(__dirname, 'drawings'), join(__dirname, 'pictures'), density);
  await render(browser, join(__dirname, 'app'), join(__dirname, 'app'), 1);
  await browser.close();
};

void main();
