module.exports = api => {
  api.cache(true);
  // Of the component library only what is drawn is loaded, not its whole index.
  return { presets: ['babel-preset-expo'], plugins: ['react-native-paper/babel'] };
};
