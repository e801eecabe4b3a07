import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

// The one without windows does the same work with half the processor.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const fixedPlaces = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

/** The path of a Chromium on this machine; `CHROMIUM` names another one. */
export const findChromium = () => {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = names.flatMap(name => folders.map((folder: string) => join(folder, name)));
  return [process.env.CHROMIUM ?? '', ...onPath, ...fixedPlaces].find(path => path && existsSync(path));
};

const run = (command: string, args: string[]) =>
  spawnSync(command, args, { stdio: ['ignore', 'inherit', 'inherit'] }).status === 0;

/** Debian has it in its own archive; elsewhere the developer chooses how to install it. */
export const installChromium = () => {
  if (findChromium()) return;
  if (process.platform === 'linux' && run('apt-get', ['--version'])) {
    console.log('Installing Chromium for the browser flows...');
    const archive = (...args: string[]) =>
      process.getuid?.() === 0 ? run('apt-get', args) : run('sudo', ['apt-get', ...args]);
    archive('update', '-qq');
    archive('install', '-y', '-qq', '--no-install-recommends', 'chromium-headless-shell');
  }
  if (!findChromium())
    throw new Error('The browser flows need Chromium or Chrome: install one, or name it in CHROMIUM.');
};
