// Runs bundled in plain Node: the whole store with every watcher running.
import { store } from '@/app/store/store';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import type { StoreAction } from '@/core/reducer';
import { median } from '../lib/median';

const costOf = (actionAt: (run: number) => StoreAction): number => {
  const times = Array.from({ length: 3000 }, (_, run) => {
    const action = actionAt(run);
    const start = performance.now();
    store.dispatch(action);
    return performance.now() - start;
  });
  // The first 1,000 of 3,000 runs only warm up the engine and are left out.
  return median(times.slice(1000));
};

/**
 * The second row shows progress on even runs and removes it on odd ones, so that each dispatch
 * finds something to change. The same action twice could leave the slice as it was.
 */
const rows = {
  'an action that nobody takes': costOf(() => ({ type: 'BENCH/NOBODY' })),
  'an action that changes a slice': costOf(run => (run % 2 ? removeProgressFor : showProgressFor)('BENCH')),
};

for (const [name, ms] of Object.entries(rows))
  process.stdout.write(`${name}: ${(ms * 1000).toFixed(0)} µs (goal: under 1000)\n`);
process.exit(0);
