import { spawnSync } from 'node:child_process';

/** The chart page is part of the app's sources but written by a program: make it before anything reads it. */
export const makeBridgePage = () => {
  const made = spawnSync(process.execPath, ['--import', 'tsx', 'scripts/buildBridgePage.ts'], { encoding: 'utf8' });
  if (made.status !== 0) throw new Error(`The chart page could not be made.\n${made.stdout}${made.stderr}`);
};
