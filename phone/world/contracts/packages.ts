import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

export const read = (path: string) => readFileSync(path, 'utf8');

const skipped = /^(node_modules|build|test|androidTest|__tests__|__mocks__|Tests|generated)$/;

/** All files below a folder whose names match. */
export const filesIn = (folder: string, pattern: RegExp): string[] => {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return skipped.test(entry.name) ? [] : filesIn(path, pattern);
    return pattern.test(entry.name) ? [path] : [];
  });
};

export const packagesIn = (folder: string): string[] =>
  readdirSync(folder)
    .filter(name => !name.startsWith('.'))
    .flatMap(name =>
      name.startsWith('@') ? readdirSync(join(folder, name)).map(own => join(folder, name, own)) : [join(folder, name)],
    );
