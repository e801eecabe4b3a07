// Browser flows: `npm run flow` runs all, `npm run flow -- e2e/sign-in.flow.ts` one.
// APP_BUILD names a folder with a ready web build; without it the build is made when the sources changed.
import { fork } from 'node:child_process';
import { readdirSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { buildWeb } from '@/scripts/lib/buildWeb';
import { findChromium } from '@/scripts/lib/browser';
import type { FlowResult } from './harness/types';

/** The longest files first: begun last, one of them would run alone in the end. */
const allFlows = () =>
  readdirSync('e2e')
    .filter(name => name.endsWith('.flow.ts'))
    .map(name => join('e2e', name))
    .sort((one, other) => statSync(other).size - statSync(one).size);

const needsShowroom = (file: string) => file.includes('.showroom.');
/**
 * A build named in APP_BUILD serves every file, showroom flows included.
 */
const buildFor = (file: string) => process.env.APP_BUILD ?? (needsShowroom(file) ? 'dist/showroom' : 'dist/web');

const makeBuilds = (files: string[]) => {
  if (process.env.APP_BUILD) return;
  // Makes only the builds that the chosen files need: a mixed list gets both, showroom files alone
  // only the second. An empty list gets neither.
  if (!files.every(needsShowroom)) buildWeb('dist/web');
  if (files.some(needsShowroom)) buildWeb('dist/showroom', { showroom: true });
};

const print = ({ name, seconds, error }: FlowResult) => {
  console.log(`${error ? 'FAIL' : 'pass'}  ${name} (${seconds.toFixed(1)} s)`);
  if (error) console.log(error.replace(/^/gm, '      '));
};

/**
 * Runs one flow file in its own process and collects a result for each message it sends. The
 * promise never rejects: a crash becomes a failed result, so the other files still run.
 */
const runFile = (file: string, appFolder: string) =>
  new Promise<FlowResult[]>(resolve => {
    const results: FlowResult[] = [];
    const worker = fork('e2e/harness/worker.ts', [file, appFolder], {
      execArgv: ['--import', 'tsx'],
      stdio: ['ignore', 'inherit', 'pipe', 'ipc'],
    });
    let complaints = '';
    // Held back and shown only if the process fails, while its standard output goes straight to
    // the console.
    worker.stderr?.on('data', (text: Buffer) => void (complaints += text.toString()));
    worker.on('message', message => {
      results.push(message as FlowResult);
      print(message as FlowResult);
    });
    worker.on('exit', code => {
      // A process killed by a signal has the code null and counts as failed too. Results that
      // arrived before the end are kept.
      if (code !== 0) {
        const failure = { name: file, seconds: 0, error: `The flow file could not be run to its end.\n${complaints}` };
        results.push(failure);
        print(failure);
      }
      resolve(results);
    });
  });

const runSideBySide = async (files: string[], workers: number) => {
  // A copy that all workers share. Taking a file with shift is not interrupted by an await, so no
  // file runs twice, and a worker that finishes early takes the next one.
  const waiting = [...files];
  const results: FlowResult[] = [];
  const work = async () => {
    for (let file = waiting.shift(); file; file = waiting.shift())
      results.push(...(await runFile(file, buildFor(file))));
  };
  await Promise.all(Array.from({ length: workers }, work));
  return results;
};

const main = async () => {
  if (!findChromium()) throw new Error('No Chromium found on this machine: install one or name it in CHROMIUM.');
  const files = process.argv.length > 2 ? process.argv.slice(2) : allFlows();
  // Must be done before the first process starts, as all of them use the finished folders.
  makeBuilds(files);
  // With 8 processors this gives 5 workers (5.2 rounded down), with one processor 1. A
  // FLOW_WORKERS that is 0 or no number falls back to the same rule.
  const workers = Number(process.env.FLOW_WORKERS) || Math.max(1, Math.floor(availableParallelism() * 0.65));
  const results = await runSideBySide(files, workers);
  const failed = results.filter(result => result.error).length;
  console.log(`Browser flows: ${results.length - failed} passed, ${failed} failed`);
  // Sets the code without ending the process, so that pending output is still written.
  process.exitCode = failed > 0 ? 1 : 0;
};

main().catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
