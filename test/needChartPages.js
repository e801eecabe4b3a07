// The app imports the chart pages, which a fresh copy of the project doesn't have yet.
const { spawnSync } = require('node:child_process');
const { existsSync } = require('node:fs');
const { join } = require('node:path');

const root = join(__dirname, '..');

module.exports = () => {
  if (existsSync(join(root, 'components/webview/generated/chartPages.js'))) return;
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', 'scripts/buildBridgePage.ts'], {
    cwd: root,
    stdio: 'inherit',
  });
  if (status !== 0) throw new Error('The chart pages could not be made.');
};
