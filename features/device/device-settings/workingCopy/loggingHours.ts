// The hours at which the accelerometer and the structure-borne microphone log on battery. They stay within the
// operating hours.
import type { OperatingHours, SensorCommonProperties } from '@/core/records/profile';
import { formatHour } from '@/core/utils/dates';
import { toSafeNumber } from '@/core/utils/numbers';
import { sameAsBattery, sameAsPower } from '../options/choices';
import { every1Hr } from '../options/intervals';

export type LoggingHours = SensorCommonProperties['logging_interval_bat_fe'];

const hourOf = (text: string) => Number.parseInt(text, 10);

/** The first and the last hour at which the machine operates: the whole day where the profile doesn't say. */
export const hourRange = (hours: OperatingHours | undefined): [start: number, end: number] => [
  toSafeNumber(hours?.start ?? 0),
  toSafeNumber(hours?.end ?? 23),
];

export const filterLoggingArray = (start: number, end: number, value: LoggingHours): string[] => {
  if (value === sameAsPower.value) return [formatHour(start)];
  if (!Array.isArray(value)) return [];
  const kept = (value as string[]).map(hourOf).filter(hour => hour >= start && hour <= end);
  return (kept.length > 0 ? kept : [start]).map(formatHour);
};

const toggled = (hours: LoggingHours, hour: string) => {
  const chosen = Array.isArray(hours) ? (hours as string[]) : [];
  return chosen.includes(hour) ? chosen.filter(other => other !== hour) : [...chosen, hour];
};

const isSameAsPower = (hours: LoggingHours) =>
  hours === sameAsPower.value || (Array.isArray(hours) && hours.includes(sameAsPower.value));

/** Adds an hour or takes it away; "Same as power" replaces all hours, and a second time leaves none. */
export const updateLoggingInterval = (properties: SensorCommonProperties, value: string): SensorCommonProperties => {
  const { logging_interval_bat_fe: hours, logging_interval_pwr_fe: onPower } = properties;
  if (value !== sameAsPower.value) return { ...properties, logging_interval_bat_fe: toggled(hours, value) };
  if (isSameAsPower(hours)) return { ...properties, logging_interval_bat_fe: '' };
  return {
    ...properties,
    logging_interval_bat_fe: value,
    ...(onPower === sameAsBattery.value && { logging_interval_pwr_fe: every1Hr }),
  };
};
