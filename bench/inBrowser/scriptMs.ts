import type { Page } from 'playwright-core';

/** Milliseconds of script that some work costs, in the page's own processor time: what else runs on this machine changes little. */
export const scriptMs = async (page: Page, work: () => Promise<unknown>): Promise<number> => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const read = async () =>
    (await tools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0;
  const before = await read();
  await work();
  const after = await read();
  await tools.detach();
  return (after - before) * 1000;
};
