// Writes what tests read and a fresh copy of the project doesn't have yet.
const { spawnSync } = require('node:child_process');
const { existsSync, readdirSync, statSync } = require('node:fs');
const { join } = require('node:path');

const root = join(__dirname, '..');

const write = script => {
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', script], { cwd: root, stdio: 'inherit' });
  if (status !== 0) throw new Error(`${script} failed.`);
};

const timeOf = path => (existsSync(join(root, path)) ? statSync(join(root, path)).mtimeMs : 0);
const readers = 'phone/world/contracts';
/** They follow from the installed packages and from how these are read. */
const areContractsOld = () =>
  ['package-lock.json', ...readdirSync(join(root, readers)).map(name => join(readers, name))].some(
    path => timeOf(path) > timeOf('.cache/phone/ios.contracts.json'),
  );

module.exports = () => {
  if (!existsSync(join(root, 'components/webview/generated/chartPages.js'))) write('scripts/buildBridgePage.ts');
  if (areContractsOld()) write('phone/writeContracts.ts');
};
