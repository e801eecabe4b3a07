// Every walk as Android and as iOS, side by side: the main ways of people through the app as phones run it.
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { needPhoneBundle } from '@/scripts/lib/phoneBundles';
import { endAllWithThisProcess } from '@/scripts/lib/processes';
import { closeWithTotal, timed, type Outcome } from '@/scripts/lib/report';
import { oneCheck } from '@/scripts/lib/runTool';
import { phoneFails } from './firstSight';

const systems = ['android', 'ios'];
const folder = 'phone/walks';

/** Every walk would tell the same. */
const cannotStart = new Set<string>();

const walk = (system: string, file: string) => async () => {
  const name = `${file} as ${system}`;
  if (cannotStart.has(system)) return timed(Promise.resolve({ name, passed: 0, failed: 1, output: phoneFails }));
  const outcome = await timed(oneCheck(name, ['--import', 'tsx', 'phone/main.ts', system, join(folder, file)]));
  if (outcome.output.includes(phoneFails)) cannotStart.add(system);
  return outcome;
};

const sideBySide = async (works: (() => Promise<Outcome>)[], workers: number) => {
  const outcomes: Outcome[] = [];
  const work = async () => {
    for (let next = works.shift(); next; next = works.shift()) outcomes.push(await next());
  };
  await Promise.all(Array.from({ length: workers }, work));
  return outcomes;
};

const main = async () => {
  await Promise.all(systems.map(needPhoneBundle));
  const walks = readdirSync(folder).flatMap(file => systems.map(system => walk(system, file)));
  // A phone is an engine, a screen and a cloud.
  closeWithTotal(await sideBySide(walks, Math.max(1, Math.floor(availableParallelism() / 2))));
};

endAllWithThisProcess();
main().then(
  () => process.exit(),
  error => {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  },
);
