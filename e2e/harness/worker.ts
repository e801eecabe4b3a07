// Runs one flow file in a process of its own, with a cloud, an app server and a browser of its own.
import { resolve } from 'node:path';
import type { Browser } from 'playwright-core';
import { localSettings } from '@/core/config/localSettings';
import { launchChromium } from '@/scripts/lib/launchChromium';
import { startLocalCloud, type RunningCloud } from '@/scripts/lib/localCloud';
import { endAllWithThisProcess } from '@/scripts/lib/processes';
import { serveApp, type AppServer } from '@/scripts/lib/serveApp';
import { flows } from './index';
import type { Flow, FlowResult } from './types';
import { makeWorld } from './world';

const FLOW_LIMIT_MS = 180_000;

const withinLimit = async (work: Promise<void>) => {
  let timer: NodeJS.Timeout | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`Not finished after ${FLOW_LIMIT_MS / 1000} s`)), FLOW_LIMIT_MS);
  });
  await Promise.race([work, limit]).finally(() => clearTimeout(timer));
};

const fileName = (name: string) => name.replace(/[^\w]+/g, '-').slice(0, 80);

const runFlow = async (flow: Flow, browser: Browser, app: AppServer, cloud: RunningCloud): Promise<FlowResult> => {
  const startedAt = Date.now();
  const { world, faults, pages, shoot, close } = makeWorld(browser, app, cloud.url, cloud.port);
  const result = (error?: string) => ({
    name: flow.name,
    seconds: (Date.now() - startedAt) / 1000,
    ...(error ? { error } : {}),
  });
  try {
    await world.cloud.post('reset', { size: 'small' });
    await withinLimit(flow.run(world));
    const uncaught = faults.filter(fault => fault.startsWith('Uncaught'));
    return result(uncaught.join('\n'));
  } catch (error) {
    const pictures = pages().map((page, index) =>
      shoot(page, `failed-${fileName(flow.name)}-${index}`).catch(() => {}),
    );
    await Promise.all(pictures);
    return result([error instanceof Error ? error.stack : String(error), ...faults.slice(-8)].join('\n'));
  } finally {
    await close();
  }
};

const main = async (file: string, appFolder: string) => {
  await import(resolve(file));
  const [cloud, browser] = await Promise.all([startLocalCloud(0), launchChromium()]);
  const app = await serveApp(appFolder, 0, localSettings(cloud.port));
  for (const flow of flows) process.send?.(await runFlow(flow, browser, app, cloud));
  await Promise.all([browser.close(), app.close(), cloud.stop()]);
};

endAllWithThisProcess();
const [file = '', appFolder = ''] = process.argv.slice(2);
main(file, appFolder).then(
  () => process.exit(0),
  error => {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  },
);
