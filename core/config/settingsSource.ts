// In a page the table is put there before the first module loads, so that one build serves any deployment.
// Scripts and tests may name a deployment through their process environment.
import { localSettings } from './localSettings';
import type { Settings } from './settingsTypes';

declare global {
  var __SETTINGS__: Partial<Settings> | undefined;
}

const fromProcess = (): Partial<Settings> | undefined => {
  if (typeof process === 'undefined' || !process.env?.BASE_PATH) return undefined;
  const texts = Object.fromEntries(Object.keys(localSettings()).map(key => [key, process.env[key]]));
  return { ...texts, IS_TEST_ENABLED: texts.IS_TEST_ENABLED === 'true' };
};

export const readSettingsSource = (): Partial<Settings> | undefined => globalThis.__SETTINGS__ ?? fromProcess();
