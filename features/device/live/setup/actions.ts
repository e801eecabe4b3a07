import { action } from '@/core/sagas/operation';
import type { SensorFormProfile } from '../profile';
import type { DevInfoData } from './devInfo';

/** Who wants to hear how the preparation of the connected sensor goes on. */
export interface SetupListener {
  setDevInfoData: (devInfoData: DevInfoData) => void;
  onDeviceSetupSuccess: (profile: SensorFormProfile) => void;
  /** The sensor restarts with the profile it is being given. */
  onInitUnprovDeviceProfileSet: () => void;
}

const prefix = 'FEATURES/DEVICE/OSCILLISCOPE/SETUP/';

export const SensorSetupActions = {
  prepareSensor: action(`${prefix}PREPARE_SENSOR`, (listener: SetupListener) => ({ listener })),
  stopPreparing: action(`${prefix}STOP_PREPARING`),
};
