// Browsers read a function's body twice: past it when its file arrives, and through it when it first runs, which holds up
// the screen. One in brackets counts as needed soon and is made ready beside the download, on a thread of its own.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const builtModule = /^__d\((function\(.*\})(,\d+,[[{][^;]*\);)$/gm;

/** `__d(function(...){...},7,[1,2]);` is one module of a built file. */
export const markModulesAsNeeded = (code: string): string => code.replace(builtModule, '__d(($1)$2');

export const readModulesAhead = (folder: string): void => {
  for (const name of readdirSync(folder)) {
    if (!name.endsWith('.js')) continue;
    const path = join(folder, name);
    writeFileSync(path, markModulesAsNeeded(readFileSync(path, 'utf8')));
  }
};
