// On the phone the settings are compiled in: a deployment's build writes its table into .env.json.
import type { Settings } from './settingsTypes';

export const readSettingsSource = (): Partial<Settings> | undefined => {
  try {
    return require('../../.env.json') as Partial<Settings>;
  } catch (error) {
    console.error("Can't load .env.json!");
    throw error;
  }
};
