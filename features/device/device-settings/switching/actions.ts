import { action } from '@/core/sagas/operation';
import type { OptionalSensor } from './templates';

const area = 'FEATURES/DEVICE_SETTINGS/SENSORS_SETTINGS';

interface SwitchOnRequest {
  slug: string;
  deviceId: number | string;
  sensor: OptionalSensor;
}

export const SensorSwitchActions = {
  /** Switches a sensor on for which no settings are known yet: they are fetched first. */
  switchOnOnceKnown: action(`${area}/SWITCH_ON_ONCE_KNOWN`, (payload: SwitchOnRequest) => ({ payload })),
  /** Ends all waiting for settings, because the page was left. */
  giveUpSwitching: action(`${area}/GIVE_UP_SWITCHING`),
};
