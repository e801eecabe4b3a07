const entryFiles = require('./scripts/lib/entryFiles.cjs');

// Tests run every file as a plain script, which knows no import().
const importsByRequire = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      const [file] = path.node.arguments;
      if (path.node.callee.type === 'Import')
        path.replaceWith(template.expression('Promise.resolve().then(() => require(FILE))')({ FILE: file }));
    },
  },
});

module.exports = api => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Of the component library, and of our own entry files, a build takes only what it uses.
    plugins: isTest ? [importsByRequire] : ['react-native-paper/babel', entryFiles.plugin],
  };
};
