// From opening the address to a sign-in screen that can be used, in a browser slowed four times. Goal: 1.5 s.
import { localSettings } from '@/core/config/localSettings';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { launchChromium } from '@/scripts/lib/launchChromium';
import { startLocalCloud } from '@/scripts/lib/localCloud';
import { freePort } from '@/scripts/lib/ports';
import { serveApp } from '@/scripts/lib/serveApp';
import { medianOf } from './lib/median';

const runs = 7;

const main = async () => {
  buildWeb('dist/web');
  const cloudPort = await freePort();
  const cloud = await startLocalCloud(cloudPort, { CLOUD_LATENCY_MS: '20' });
  const app = await serveApp('dist/web', 0, localSettings(cloudPort));
  const browser = await launchChromium();

  const openOnce = async () => {
    const context = await browser.newContext({ viewport: { width: 412, height: 915 } });
    const page = await context.newPage();
    const tools = await context.newCDPSession(page);
    await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const startedAt = performance.now();
    await page.goto(app.url, { waitUntil: 'commit' });
    await page.getByTestId('FEATURES/AUTH/LOGIN/INPUT_EMAIL').waitFor();
    const took = performance.now() - startedAt;
    await context.close();
    return took;
  };

  console.log(
    `first screen, slowed four times: ${((await medianOf(runs, openOnce)) / 1000).toFixed(2)} s (goal 1.5 s)`,
  );
  await Promise.all([browser.close(), app.close(), cloud.stop()]);
};

main().catch(error => {
  console.error(error);
  process.exitCode = 1;
});
