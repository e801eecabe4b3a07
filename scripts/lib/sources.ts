// Tells whether anything of which the app is built has changed.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

const sources = [
  'index.ts',
  'scripts/buildBridgePage.ts',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'public',
  'app',
  'assets',
  'chart-pages',
  'components',
  'core',
  'features',
  'framework',
  'modules',
];
// Tests are no part of the app, and written sources follow from the others.
const isLeftOut = /\.test\.tsx?$|\/generated$/;

const stampsBelow = (path: string): string[] => {
  if (!existsSync(path) || isLeftOut.test(path)) return [];
  const { mtimeMs, size } = statSync(path);
  if (statSync(path).isFile()) return [`${path} ${size} ${mtimeMs}`];
  return readdirSync(path)
    .sort()
    .flatMap(name => stampsBelow(join(path, name)));
};

/** kind: what else decides how the build comes out. */
export const fingerprintOfSources = (kind: string): string =>
  createHash('sha256')
    .update([kind, ...sources.flatMap(stampsBelow)].join('\n'))
    .digest('hex');
