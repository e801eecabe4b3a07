// Runs work on either engine.
import { soon } from '../tasks';
import { complain } from '../wire';
import { runAs, unwrap } from './crossing';
import { drainJobs, second } from './second';

type Callback = (...args: unknown[]) => void;

export const onSecond = <T>(work: () => T): T | undefined =>
  runAs(true, () => {
    try {
      const answer = work();
      second.__callMicrotasks?.();
      drainJobs();
      return answer;
    } catch (error) {
      complain('Thrown beside the views:', error);
      return undefined;
    }
  });
export const runWrapped = (handle: unknown): unknown => {
  const work = unwrap(handle);
  return typeof work === 'function' ? (work as () => unknown)() : undefined;
};
export const onSecondSoon = (handle: unknown): void => soon(() => onSecond(() => runWrapped(handle)));

export const backOnFirst = (callback: Callback, args: unknown): void =>
  soon(() => {
    const given = unwrap(args);
    callback(...(given === undefined ? [] : [given].flat()));
  });
