// Turns the drawings into the pictures that phones can show, in their three densities.
// After a change in drawings/: npx tsx assets/render.ts
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';

const drawings = join(__dirname, 'drawings');
const pictures = join(__dirname, 'pictures');

const render = async () => {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  for (const density of [1, 2, 3]) {
    const page = await browser.newPage({ deviceScaleFactor: density });
    for (const file of readdirSync(drawings)) {
      await page.setContent(`<style>body{margin:0}svg{display:block}</style>${readFileSync(join(drawings, file), 'utf8')}`);
      const name = file.replace('.svg', density === 1 ? '.png' : `@${density}x.png`);
      await page.locator('svg').screenshot({ path: join(pictures, name), omitBackground: true });
    }
  }
  await browser.close();
};

void render();
