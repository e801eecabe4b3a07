// Expo's modules, and the app's own: by their definitions in Kotlin and Swift.
import { join } from 'node:path';
import type { System } from '../../types';
import { readDefinition } from './expoDefinitions';
import { addMembers } from './expoMembers';
import { filesIn, packagesIn, read } from './packages';
import type { ExpoContract } from './types';

const sources = { android: ['android', /\.kt$/], ios: ['ios', /\.swift$/] } as const;
const markPattern = /@ExpoModule\(\s*(?:name\s*=\s*)?"([^"]+)"([^)]*)\)/;

/** Some name themselves by a constant. */
const nameOf = (text: string) => {
  const [, quoted, constant] = /\bName\((?:"([^"]+)"|(\w+))\)/.exec(text) ?? [];
  return quoted ?? (constant && new RegExp(`\\b${constant}\\s*=\\s*"([^"]+)"`).exec(text)?.[1]);
};

export const readExpoModules = (system: System): Record<string, ExpoContract> => {
  const [folder, pattern] = sources[system];
  const modules: Record<string, ExpoContract> = {};
  const own = packagesIn('node_modules').filter(path => /\/expo[^/]*$/.test(path));
  for (const path of [...own, ...packagesIn('modules')]) {
    const texts = filesIn(join(path, folder), pattern).map(file => read(file).replace(/\/\/.*$/gm, ''));
    for (const text of texts) {
      const [, marked, namedClasses = ''] = markPattern.exec(text) ?? [];
      const name = nameOf(text);
      if (marked) modules[marked] = addMembers(readDefinition(text), namedClasses, text, texts);
      else if (name && text.includes('ModuleDefinition')) modules[name] = readDefinition(text);
    }
  }
  return modules;
};
