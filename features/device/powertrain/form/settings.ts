// Edits of how the sensors work on battery, and of the narrowbands from a file.
import type { DayChoice } from '@/core/records/weekdays';
import type { ScheduleKey } from './actions';
import type { PowertrainAdditionalSettings, PowertrainState } from './state';

type ScheduleValue = string | number | readonly DayChoice[];

/**
 * Copies first because `sort` works in place and the array belongs to the state. The numeric
 * comparison is needed as the hours are strings: by default "10" would come before "2".
 */
const ascending = (hours: readonly string[]) => [...hours].sort((a, b) => Number(a) - Number(b));

/** Every hour from one to the other, both included; none when they are the wrong way round. */
export const hoursWithin = (start: number, end: number): string[] =>
  Array.from({ length: Math.max(0, end - start + 1) }, (_, place) => String(start + place));

/** Sensors log only while the machine may run. */
const fitHours = (hours: string[], { start, end }: PowertrainAdditionalSettings['operatingHours']): string[] => {
  const range = hoursWithin(start, end);
  // A start after the end, such as 20 and 6, gives an empty range. The logging hours then stay as
  // they are.
  if (range.length === 0) return hours;
  const kept = hours.filter(hour => range.includes(hour));
  // For 8 to 17, hours 0 and 9 become just 9, while 0 alone becomes 8. At least one logging hour
  // is left whenever the range is valid.
  return ascending(kept.length > 0 ? kept : range.slice(0, 1));
};

/**
 * Merges one level deep, so a nested object in `change` must be complete. `editSchedule` spreads
 * the old one for this reason.
 */
export const editSettings = (
  form: PowertrainState,
  change: Partial<PowertrainAdditionalSettings>,
): PowertrainState => ({ ...form, additionalSettings: { ...form.additionalSettings, ...change } });

export const editSchedule = (
  form: PowertrainState,
  keyType: ScheduleKey,
  key: 'startHour' | 'endMinute' | 'days',
  value: ScheduleValue,
): PowertrainState => {
  const { operatingHours, cloudUpdateIntervalBattery, loggingIntervalBattery } = form.additionalSettings;
  const isStart = key === 'startHour';
  if (keyType === 'cloudUpdateIntervalBattery') {
    // Days come as an array, for which `typeof` gives "object"; hours and minutes come as a string
    // or number and are stored as numbers.
    const change = typeof value === 'object' ? { days: value } : { [isStart ? 'hour' : 'minute']: Number(value) };
    return editSettings(form, { cloudUpdateIntervalBattery: { ...cloudUpdateIntervalBattery, ...change } });
  }
  if (typeof value === 'object') return editSettings(form, { operatingHours: { ...operatingHours, days: value } });
  // For operating hours the key `endMinute` carries the closing hour, stored as `end`.
  const hours = { ...operatingHours, [isStart ? 'start' : 'end']: Number(value) };
  // Both settings change in one step, so no state exists in which the logging hours were not yet
  // fitted to the new range.
  return editSettings(form, { operatingHours: hours, loggingIntervalBattery: fitHours(loggingIntervalBattery, hours) });
};

export const toggleLoggingHour = (form: PowertrainState, hour: string): PowertrainState => {
  const { loggingIntervalBattery: hours } = form.additionalSettings;
  // Unticking the last hour is allowed here and leaves an empty list.
  const toggled = hours.includes(hour) ? hours.filter(other => other !== hour) : [...hours, hour];
  return editSettings(form, { loggingIntervalBattery: ascending(toggled) });
};

export const removeNarrowband = (form: PowertrainState, place: number): PowertrainState => {
  // An index outside the list removes nothing. Once the last row is gone, the whole entry becomes
  // undefined, filename included.
  const value = form.narrowbands?.value.filter((_, index) => index !== place) ?? [];
  const filename = form.narrowbands?.filename ?? '';
  return { ...form, narrowbands: value.length > 0 ? { value, filename } : undefined };
};
