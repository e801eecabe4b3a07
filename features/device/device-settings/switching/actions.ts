import { action } from '@/core/sagas/operation';
import type { OptionalSensor } from './templates';

const area = 'FEATURES/DEVICE_SETTINGS/SENSORS_SETTINGS';

interface SwitchOnRequest {
  slug: string;
  deviceId: number | string;
  sensor: OptionalSensor;
}

export const SensorSwitchActions = {
  /** For a sensor whose first settings are missing: it is switched on once they are there. */
  switchOnOnceKnown: action(`${area}/SWITCH_ON_ONCE_KNOWN`, (payload: SwitchOnRequest) => ({ payload })),
  /** Whoever wanted the sensor has left. */
  giveUpSwitching: action(`${area}/GIVE_UP_SWITCHING`),
};
