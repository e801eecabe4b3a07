// Everything one flow can touch: a fresh cloud, and pages of the built app beside it.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import type { AppServer } from '@/scripts/lib/serveApp';
import { makeCloud } from './cloud';
import { storedSession } from './session';
import type { OpenOptions, World } from './types';

const sizes = {
  phone: { viewport: { width: 412, height: 915 }, hasTouch: true, isMobile: true },
  tablet: { viewport: { width: 1280, height: 800 }, hasTouch: true },
};
const picturesFolder = 'screenshots';

const slowDown = async (page: Page, rate: number) => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate });
};

type Stored = { name: string; value: string }[];

export const makeWorld = (browser: Browser, app: AppServer, cloudUrl: string, cloudPort: number) => {
  const contexts: BrowserContext[] = [];
  const faults: string[] = [];

  const watch = (page: Page) => {
    page.on('pageerror', error => faults.push(`Uncaught in the page: ${error.stack ?? error.message}`));
    page.on('console', line => line.type() === 'error' && faults.push(`Console: ${line.text()}`));
  };

  const open = async (options: OpenOptions = {}, localStorage: Stored = []) => {
    const { size = 'phone', link, place = '', settings, slowdown } = options;
    // A shipped build keeps its log lines to itself: FLOW_LOGS=1 shows them when a flow fails.
    const logs = process.env.FLOW_LOGS ? { IS_TEST_ENABLED: true } : {};
    app.settings = { ...localSettings(cloudPort), ...logs, ...settings };
    const context = await browser.newContext({
      ...sizes[size],
      deviceScaleFactor: 1,
      storageState: { cookies: [], origins: [{ origin: app.url, localStorage }] },
    });
    contexts.push(context);
    context.setDefaultTimeout(20_000);
    const page = await context.newPage();
    watch(page);
    if (slowdown) await slowDown(page, slowdown);
    await page.goto(`${app.url}/${link ? `?link=${encodeURIComponent(link)}` : ''}${place}`);
    return page;
  };

  const shoot = async (page: Page, name: string) => {
    mkdirSync(picturesFolder, { recursive: true });
    await page.screenshot({ path: join(picturesFolder, `${name}.png`) });
  };

  const picture = async (page: Page, name: string) => {
    if (!process.env.FLOW_PICTURES) return;
    // Lets animations end first.
    await page.waitForTimeout(1000);
    await shoot(page, name);
  };

  const world: World = {
    cloud: makeCloud(cloudUrl),
    open,
    picture,
    openShowroom: (name, options) => open({ ...options, place: `#/${name}` }),
    openSignedIn: async (account = 'admin@acme.test', options) =>
      open(options, await storedSession(cloudUrl, cloudPort, account)),
  };
  const pages = () => contexts.flatMap(context => context.pages());
  const close = () => Promise.all(contexts.map(context => context.close()));
  return { world, faults, pages, shoot, close };
};
