// `npm run bench` measures all, `npm run bench -- firstScreen` one. It prints medians and never fails a build.
import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { makeBridgePage } from './lib/bridgePage';
import { installChromium } from './lib/browser';
import { endAllWithThisProcess, startProgram } from './lib/processes';

const all = () =>
  readdirSync('bench')
    .filter(name => name.endsWith('.ts'))
    .map(name => basename(name, '.ts'));

const run = (name: string) =>
  new Promise<void>(resolve => {
    console.log(`\n${name}`);
    startProgram(process.execPath, ['--import', 'tsx', join('bench', `${name}.ts`)]).once('exit', () => resolve());
  });

const main = async () => {
  installChromium();
  makeBridgePage();
  const wanted = process.argv.slice(3);
  // One after another: side by side they would measure each other.
  for (const name of wanted.length > 0 ? wanted : all()) await run(name);
};

endAllWithThisProcess();
main().catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
