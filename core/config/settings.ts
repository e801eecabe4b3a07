// The deployment's settings, read once before anything else and never changed.
import { localSettings } from './localSettings';
import { readSettingsSource } from './settingsSource';
import type { Settings } from './settingsTypes';

export type { Settings } from './settingsTypes';

/** A deployment's table stands on its own: a key it leaves out must never fall back on a local address. */
const chooseSettings = (source: Partial<Settings> | undefined): Settings =>
  source && Object.keys(source).length > 0 ? (source as Settings) : localSettings();

export const settings: Settings = chooseSettings(readSettingsSource());
// A moment later the console leads into the app's log.
queueMicrotask(() => console.info(`ENV = ${settings.BASE_PATH}`));
