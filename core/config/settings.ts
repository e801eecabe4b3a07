// The deployment's settings, read once before anything else and never changed.
import { localSettings } from './localSettings';
import { readSettingsSource } from './settingsSource';
import type { Settings } from './settingsTypes';

export type { Settings } from './settingsTypes';

const services = ['HOST', 'DEVICE', 'ACTIVITY_LOGS', 'VA', 'NOTIF', 'GEN_AI'] as const;

/**
 * A deployment's table stands on its own: a key it leaves out must never fall back on a local address. Without the name
 * or the address of a service, that service's requests would go to another one.
 */
const chooseSettings = (source: Partial<Settings> | undefined): Settings => {
  if (!source || Object.keys(source).length === 0) return localSettings();
  const missing = services.flatMap(name => [`${name}_API`, `${name}_URL`] as const).filter(key => !source[key]);
  if (missing.length > 0) throw new Error(`The deployment's settings lack ${missing.join(', ')}`);
  return source as Settings;
};

export const settings: Settings = chooseSettings(readSettingsSource());
// A moment later the console leads into the app's log.
queueMicrotask(() => console.info(`ENV = ${settings.BASE_PATH}`));
