// The app as a phone runs it: docs/phone.md.
import { parseArgs } from 'node:util';
import { endAllWithThisProcess } from '@/scripts/lib/processes';
import { runShell } from './running/shell';
import { openStaying, sayTo, serve } from './running/staying';
import { runWalk } from './running/walk';
import type { System } from './types';

const usage = `npm run phone -- android|ios [--screen 412x915@2.625] [--port N] [--verbose] [WALK...]
npm run phone -- android|ios open          a phone that stays, until "do leave"
npm run phone -- android|ios do COMMAND    tells it something`;

const isSystem = (name = ''): name is System => ['android', 'ios'].includes(name);

/** Answers whether all went well. */
const tell = async (system: System, words: string[]) => {
  const quoted = words.map(word => (/\s/.test(word) ? (word.includes('"') ? `'${word}'` : `"${word}"`) : word));
  const answer = await sayTo(system, quoted.join(' '));
  process.stdout.write(answer ?? `No phone is open: npm run phone -- ${system} open\n`);
  return answer !== undefined && !/^FAILED/m.test(answer);
};

const main = async ([system, ...rest]: string[]): Promise<boolean> => {
  if (!isSystem(system)) {
    console.error(usage);
    return false;
  }
  if (rest[0] === 'do') return tell(system, rest.slice(1));
  const { values, positionals } = parseArgs({
    args: rest,
    allowPositionals: true,
    options: { screen: { type: 'string' }, port: { type: 'string' }, verbose: { type: 'boolean' } },
  });
  const { screen, port, verbose: isTalkative = false } = values;
  const options = { isTalkative, ...(screen && { screen }), ...(port && { port: Number(port) }) };
  const [mode, ...walks] = positionals;
  if (mode === 'open') await openStaying(system, rest.slice(1));
  else if (mode === 'serve') await serve(system, options).then(() => new Promise(() => undefined));
  else if (!mode) await runShell(system, options);
  else {
    const failed = [];
    for (const file of [mode, ...walks]) if (!(await runWalk(system, file, console.log, options))) failed.push(file);
    return failed.length === 0;
  }
  return true;
};

// A staying phone outlives the terminal that opened it.
if (!process.argv.includes('serve')) endAllWithThisProcess();
main(process.argv.slice(2)).then(
  isFine => process.exit(isFine ? 0 : 1),
  error => {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  },
);
