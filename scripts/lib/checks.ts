// Everything that can be checked without a browser, side by side.
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { oneCheck, runTool } from './runTool';
import { timed, type Outcome } from './report';

const RESULTS = '.cache/jest-results.json';

interface JestResults {
  numPassedTests: number;
  numFailedTests: number;
  numRuntimeErrorTestSuites: number;
}

const unitTests = async (): Promise<Outcome> => {
  mkdirSync('.cache', { recursive: true });
  rmSync(RESULTS, { force: true });
  const { ok, output } = await runTool([
    'node_modules/jest/bin/jest.js',
    '--ci',
    '--silent',
    '--json',
    `--outputFile=${RESULTS}`,
  ]);
  if (!existsSync(RESULTS)) return { name: 'Unit and workflow tests', passed: 0, failed: 1, output };
  const results = JSON.parse(readFileSync(RESULTS, 'utf8')) as JestResults;
  const failed = results.numFailedTests + results.numRuntimeErrorTestSuites;
  return {
    name: 'Unit and workflow tests',
    passed: results.numPassedTests,
    failed: ok ? failed : Math.max(failed, 1),
    output,
  };
};

const imported = ['app', 'chart-pages', 'core', 'components', 'framework', 'features', 'index.ts'];

export const checkWithoutBrowser = () =>
  Promise.all([
    timed(oneCheck('Types', ['node_modules/typescript-native/bin/tsc'])),
    timed(oneCheck('Lint', ['node_modules/oxlint/bin/oxlint', '--type-aware'])),
    timed(oneCheck('Formatting', ['node_modules/oxfmt/bin/oxfmt', '--check'])),
    timed(oneCheck('Import rules', ['node_modules/dependency-cruiser/bin/dependency-cruise.mjs', ...imported])),
    timed(unitTests()),
  ]);
