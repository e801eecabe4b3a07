// The app as a phone runs it: docs/phone.md.
import { parseArgs } from 'node:util';
import { endAllWithThisProcess } from '@/scripts/lib/processes';
import { sayTo } from './running/talk';
import type { System } from './types';

const usage = `npm run phone -- android|ios [--screen 412x915@2.625] [--port N] [--verbose] [WALK...]
npm run phone -- android|ios open          a phone that stays, until "do leave"
npm run phone -- android|ios do COMMAND    tells it something`;

const isSystem = (name = ''): name is System => ['android', 'ios'].includes(name);

/** Answers whether it was done. A word to an open phone shall not wait for all that a phone is made of. */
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
  if (mode === 'open' || mode === 'serve') {
    const { openStaying, serve } = await import('./running/staying');
    await (mode === 'open'
      ? openStaying(
          system,
          rest.filter(word => word !== mode),
        )
      : serve(system, options));
  } else if (!mode) {
    const { runShell } = await import('./running/shell');
    await runShell(system, options);
  } else {
    const { runWalk } = await import('./running/walk');
    for (const file of [mode, ...walks]) if (!(await runWalk(system, file, console.log, options))) return false;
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
