// A battery setting may follow the power setting, or the reverse. When both would follow each other, the one that
// wasn't chosen gets a time of its own.
import type { SensorCommonProperties } from '@/core/records/profile';
import { sameAsBattery, sameAsPower } from '../options/choices';
import type { ScheduleKey } from './actions';

const otherSide = {
  logging_interval_bat_fe: 'logging_interval_pwr_fe',
  logging_interval_pwr_fe: 'logging_interval_bat_fe',
  sampling_interval_bat_fe: 'sampling_interval_pwr_fe',
  sampling_interval_pwr_fe: 'sampling_interval_bat_fe',
} as const satisfies Record<ScheduleKey, ScheduleKey>;

const followsOther = (value: unknown) => value === sameAsPower.value || value === sameAsBattery.value;

export const setSide = (
  properties: SensorCommonProperties,
  key: ScheduleKey,
  value: string,
  /** The value for the other side in case both would follow each other. */
  ownTime: string | readonly string[],
): SensorCommonProperties => {
  const other = otherSide[key];
  const isCircle = followsOther(value) && followsOther(properties[other]);
  return { ...properties, [key]: value, ...(isCircle && { [other]: ownTime }) };
};
