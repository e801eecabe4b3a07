// Sensors that share one schedule.
import { SensorTypes } from '@/core/records/profile';

/**
 * Changed operating hours also trim the battery logging hours of both.
 */
export const vibrationPorts = [SensorTypes.ACCELEROMETER, SensorTypes.STRUCTURE_BORNE_MICROPHONE] as const;

/**
 * A port that the profile doesn't list is passed over, not added.
 */
export const environmentPorts = [
  SensorTypes.SURFACE_TEMPERATURE,
  SensorTypes.HUMIDITY,
  SensorTypes.ENVIRONMENT_TEMPERATURE,
  SensorTypes.AIRBORNE_MICROPHONE,
] as const;
