// Gets a new machine ready and runs one of this folder's programs: `node scripts/run.mjs start`.
// Plain JavaScript without packages, because nothing is installed yet when it begins.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
process.chdir(root);

const stop = sentence => {
  console.error(sentence);
  process.exit(1);
};

const readJson = path => JSON.parse(readFileSync(join(root, path), 'utf8'));

const isOlder = (version, wanted) => {
  const [have, want] = [version, wanted].map(text => text.match(/\d+/g).map(Number));
  const differs = want.findIndex((number, index) => number !== (have[index] ?? 0));
  return differs >= 0 && (have[differs] ?? 0) < want[differs];
};

// npm leaves a list of what it installed; optional packages may rightly be missing from it.
const isInstalled = () => {
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const installed = readJson('node_modules/.package-lock.json').packages;
  return Object.entries(readJson('package-lock.json').packages).every(
    ([path, { version, optional }]) =>
      path === '' || (installed[path] ? installed[path].version === version : optional),
  );
};

const install = () => {
  console.log('Installing packages (a minute or two)...');
  const { status, error } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  if (error) stop('npm was not found: install Node.js together with npm.');
  if (status !== 0) stop('Installing the packages failed; npm tells why above.');
};

const { engines } = readJson('package.json');
if (isOlder(process.version, engines.node)) {
  stop(`Node.js ${engines.node.replace('>=', '')} or newer is needed, this is ${process.version}.`);
}
if (!isInstalled()) install();
await import('tsx');
await import(`./${process.argv[2]}.ts`);
