// Finds files for screen tests. The toolkit's preset prefers .native files, but phone services need their plain
// form there, also when they import each other.
const { existsSync } = require('node:fs');
const { join } = require('node:path');
const resolve = require('react-native-reanimated/jest/resolver.js');

module.exports = (request, options) => {
  const isBetweenServices = /[\\/]core[\\/]phone$/.test(options.basedir) && request.startsWith('./');
  const plain = join(options.basedir, `${request}.ts`);
  return isBetweenServices && existsSync(plain) ? plain : resolve(request, options);
};
