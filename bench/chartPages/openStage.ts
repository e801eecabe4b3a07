// Opens a browser with the stage in it, and a chart page on the stage.
import path from 'node:path';
import { build } from 'esbuild';
import type { Browser, Frame, Page } from 'playwright-core';
import { bridgePageHtml } from '@/components/webview/generated/chartPages';
import type { BridgeFeature } from '@/components/webview/contracts/contracts';
import { launchChromium } from '@/scripts/lib/launchChromium';
import { functionNames } from '../inBrowser/functionNames';
import { graphicsProcess } from '../inBrowser/graphicsProcess';
import type { stage } from './stage';

/**
 * The window as the functions inside evaluate see it: stage is set by the bundled script, opened
 * only after stage.open has run. The parameter picks the bridge type that belongs to a feature.
 */
export type StageWindow<View extends BridgeFeature = 'dashboard'> = typeof globalThis & {
  stage: typeof stage;
  opened: ReturnType<typeof stage.open<View>>;
};

const root = path.resolve(__dirname, '../..');
/**
 * No server stands behind this address. The route in open answers every request below it, so it
 * has to be in place before goto.
 */
const address = 'http://stage.test/';

/**
 * The bundle stays in memory, and as an iife it can run in a plain script tag without module
 * loading.
 */
const stageScript = async () => {
  const { outputFiles } = await build({
    entryPoints: [path.join(__dirname, 'stage.ts')],
    bundle: true,
    write: false,
    format: 'iife',
    tsconfig: path.join(root, 'tsconfig.json'),
  });
  return outputFiles[0]?.text ?? '';
};

// Notes when something was last drawn.
const drawNote = `<script>${functionNames}for (const name of ['stroke', 'fill', 'putImageData']) {
  const own = CanvasRenderingContext2D.prototype[name];
  CanvasRenderingContext2D.prototype[name] = function (...args) { window.firstDrawn ??= Date.now(); window.lastDrawn = Date.now(); return own.apply(this, args); };
}</script>`;

export interface OpenStage {
  browser: Browser;
  /** A fresh page with one feature's chart page on it and its samples. */
  open: (feature: BridgeFeature, slowdown: number) => Promise<{ page: Page; frame: Frame }>;
}

/**
 * The script is bundled once and used for every page. The caller owns the browser and has to close
 * it.
 */
export const openStage = async (size = { width: 412, height: 915 }): Promise<OpenStage> => {
  const script = await stageScript();
  // In one process with the stage, so that a chart page is slowed from its first moment on.
  const browser = await launchChromium(['--disable-features=IsolateSandboxedIframes', ...graphicsProcess]);

  const open: OpenStage['open'] = async (feature, slowdown) => {
    // A context of its own for each call keeps pages apart and lets a caller drop one by closing
    // its context.
    const context = await browser.newContext({ viewport: size, deviceScaleFactor: 2, hasTouch: true, isMobile: true });
    const page = await context.newPage();
    await page.addInitScript(functionNames);
    await page.route(`${address}**`, route =>
      route.fulfill({
        contentType: 'text/html',
        body: `<!doctype html><meta name="viewport" content="width=device-width"><script>${script}</script><body></body>`,
      }),
    );
    await page.goto(address);
    const tools = await context.newCDPSession(page);
    // Set after the stage has loaded but before the chart page is opened, so the bundle loads at
    // full speed and the chart page doesn't.
    await tools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    // The drawing note goes right behind the opening head tag, ahead of the page's own scripts, so
    // that even the first stroke is caught. The cast to dashboard only satisfies the types; the
    // real feature name is passed on at run time.
    await page.evaluate(
      ([name, text]) => {
        const own = window as unknown as StageWindow;
        own.opened = own.stage.open(name as 'dashboard', text);
      },
      [feature, bridgePageHtml(feature).replace('<head>', `<head>${drawNote}`)] as const,
    );
    // The frame may be attached already when evaluate returns. Waiting for the event alone would
    // then hang, so the existing frames are looked at first.
    const frame = page.frames().find(one => one !== page.mainFrame()) ?? (await page.waitForEvent('frameattached'));
    return { page, frame };
  };
  return { browser, open };
};
