import { existsSync, writeFileSync } from 'node:fs';
import { localSettings } from '@/core/config/localSettings';

const table = '.env.json';

/** A phone's build has its deployment's settings compiled in; without a table of its own it talks to a local cloud. */
export const needPhoneSettings = () => {
  if (!existsSync(table)) writeFileSync(table, `${JSON.stringify(localSettings(), undefined, 2)}\n`);
};
