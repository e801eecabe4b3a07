const entryFiles = require('./scripts/lib/entryFiles.cjs');

module.exports = api => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Of the component library, and of our own entry files, a build takes only what it uses.
    plugins: isTest ? [] : ['react-native-paper/babel', entryFiles.plugin],
  };
};
