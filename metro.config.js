const { readdirSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The local cloud, the tests and what builds write are never part of the app.
const notTheApp = ['local-cloud', 'e2e', 'bench', 'phone', 'dist', '.cache', 'coverage'];
// A folder above may be called "c++".
const literally = name => name.replace(/[.*+?^${}()|[\]]/g, '\\$&');
const own = notTheApp.map(
  folder => new RegExp(`^${[...__dirname.split(/[/\\]/), folder].map(literally).join('[/\\\\]')}[/\\\\].*`),
);
config.resolver.blockList = [].concat(config.resolver.blockList ?? [], own);

// Every action passes hundreds of waiting workflows, and their runner would look up its own modules for each of them.
const runner = dirname(require.resolve('@redux-saga/core'));
const ranAtOnce = Object.fromEntries(readdirSync(runner).map(file => [join(runner, file), true]));

// A module runs when it is first used: who signs in need not wait for the charts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: { blockList: ranAtOnce } },
});

// The entry file reads this switch, and its two forms must not share a cache.
config.cacheVersion = process.env.EXPO_PUBLIC_SHOWROOM === '1' ? 'showroom' : 'app';

module.exports = config;
