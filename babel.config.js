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

// A phone runs animations on a thread of their own, for which their source text is kept beside the code. A browser has
// no such thread, and would read a third more before its first screen.
const animations = isWeb => ['react-native-worklets/plugin', { omitNativeOnlyData: isWeb }];

module.exports = api => {
  const isTest = api.env('test');
  const isWeb = api.caller(caller => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // Of the component library a build takes only what it uses.
    plugins: [...(isTest ? [importsByRequire] : ['react-native-paper/babel']), animations(isWeb)],
  };
};
