// The first that anybody sees of the app, and whose fault it is when nothing comes.
import { setTimeout as pause } from 'node:timers/promises';

export const phoneFails = "The phone can't start";

/** A busy machine needs time to read the whole app. */
const patienceMs = 60_000;
/** What was reported may still be caught. */
const patienceAfterFaultMs = 3000;

/** Where it was thrown: in the app's own sources, or in those of a package that misses something of its phone. */
const isOfApp = (fault: string) => {
  const [, place] = /\(([^()\s]+):\d+\)/.exec(fault) ?? [];
  return place !== undefined && !place.startsWith('node_modules/');
};
const phoneFault = (what: string) =>
  new Error(`${phoneFails}: ${what}. What to do stands in docs/phone.md, "When React Native is upgraded".`);

/** For what a phone does before it runs the app. */
export const prepared = <T>(work: () => T): T => {
  try {
    return work();
  } catch (error) {
    throw phoneFault((error as Error).message);
  }
};

/** faults: what was reported since the start. */
export const startFailure = ([fault]: string[]): Error =>
  fault && isOfApp(fault)
    ? new Error('The app fails as it starts: the first "!!" says where.')
    : phoneFault("what the app's packages ask of it is missing or has changed");

export const waitForFirstSight = async (isDrawn: () => boolean, faults: () => string[]): Promise<void> => {
  let end = Date.now() + patienceMs;
  while (!isDrawn()) {
    if (Date.now() > end) throw startFailure(faults());
    await pause(50);
    if (faults().length > 0) end = Math.min(end, Date.now() + patienceAfterFaultMs);
  }
};
