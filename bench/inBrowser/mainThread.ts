// What the page's main thread works between two marks, in processor time: other programs on the machine don't count.
import type { Browser, Page } from 'playwright-core';

interface TraceEvent {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  ts: number;
  dur?: number;
  /** Processor time of the thread in microseconds; `dur` is that of the clock. */
  tdur?: number;
  args: { name?: string; data?: { message?: string } };
}

const markName = 'bench';

/** For scripts inside the page. */
export const mark = `console.timeStamp('${markName}')`;

/** All that the thread does, or its scripts alone. */
type Work = 'RunTask' | 'FunctionCall';

/** Milliseconds of work from each mark to the next one. */
export const workBetweenMarks = async (
  browser: Browser,
  page: Page,
  run: () => Promise<unknown>,
  work: Work = 'RunTask',
): Promise<number[]> => {
  await browser.startTracing(page, { categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline'] });
  await run();
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] };
  const marks = traceEvents
    .filter(({ name, args }) => name === 'TimeStamp' && args.data?.message === markName)
    .sort((a, b) => a.ts - b.ts);
  const tasks = traceEvents.filter(
    ({ name, ph, pid, tid }) => name === work && ph === 'X' && pid === marks[0]?.pid && tid === marks[0]?.tid,
  );
  return marks.slice(1).map((end, index) => {
    const start = marks[index]!.ts;
    // A task belongs to the part in which it ends: the mark that ends a part is set within its last task.
    const own = tasks.filter(({ ts, dur = 0 }) => ts + dur >= start && ts + dur < end.ts);
    return own.reduce((sum, { tdur = 0 }) => sum + tdur / 1000, 0);
  });
};
