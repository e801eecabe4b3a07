import { spawnSync } from 'node:child_process';

/** Builds the chart pages. The app imports the written files, so this has to run before anything reads its sources. */
export const makeBridgePage = () => {
  const made = spawnSync(process.execPath, ['--import', 'tsx', 'scripts/buildBridgePage.ts'], { encoding: 'utf8' });
  if (made.status !== 0) throw new Error(`The chart page could not be made.\n${made.stdout}${made.stderr}`);
};
