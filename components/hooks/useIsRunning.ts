import { useAppSelector } from '@/core/store';

/** Whether the user waits for one of these operations: the button that has started it rests until the answer comes. */
export const useIsRunning = (...processIds: readonly string[]): boolean =>
  useAppSelector(({ framework }) => processIds.some(id => framework.progressBar.includes(id)));
