// Makes the web build, and only when the sources changed since the last one.
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { makeBridgePage } from './bridgePage';
import { fingerprintOfSources } from './sources';

const stampOf = (folder: string) => join(folder, '.sources');
const isFresh = (folder: string, print: string) =>
  existsSync(stampOf(folder)) && readFileSync(stampOf(folder), 'utf8') === print;

/** The finished build takes the old one's place at once, so that a page being served never sees half of it. */
export const buildWeb = (folder: string, { showroom = false } = {}) => {
  const print = fingerprintOfSources(showroom ? 'showroom' : 'web');
  if (isFresh(folder, print)) return;
  makeBridgePage();
  const fresh = `${folder}.new-${process.pid}`;
  mkdirSync(dirname(folder), { recursive: true });
  const build = spawnSync(
    process.execPath,
    ['node_modules/expo/bin/cli', 'export', '-p', 'web', '--output-dir', fresh],
    {
      env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_SHOWROOM: showroom ? '1' : '' },
      encoding: 'utf8',
      maxBuffer: 64 * 1024 * 1024,
    },
  );
  // A build that was ended on its way, as by Ctrl-C, says that all is well; this file comes last.
  if (build.status !== 0 || !existsSync(join(fresh, 'metadata.json'))) {
    rmSync(fresh, { recursive: true, force: true });
    throw new Error(`The web build failed.\n${build.stdout}${build.stderr}`);
  }
  writeFileSync(stampOf(fresh), print);
  rmSync(folder, { recursive: true, force: true });
  renameSync(fresh, folder);
};
