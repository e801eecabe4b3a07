const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The local cloud, the tests and what builds write are never part of the app.
const notTheApp = ['local-cloud', 'e2e', 'bench', 'dist', '.cache', 'coverage'];
const own = notTheApp.map(folder => new RegExp(`^${__dirname.replace(/[/\\]/g, '[/\\\\]')}[/\\\\]${folder.replace('.', '\\.')}[/\\\\].*`));
config.resolver.blockList = [].concat(config.resolver.blockList ?? [], own);

module.exports = config;
