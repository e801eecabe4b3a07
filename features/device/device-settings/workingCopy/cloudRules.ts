// Changes of when a sensor reports to the cloud and when its machine operates.
import type { CloudConfiguration, DeviceProfileRecord } from '@/core/records/profile';
import { daysOfWeek } from '@/core/records/weekdays';
import { toSafeNumber } from '@/core/utils/numbers';
import { sameAsBattery, sameAsPower } from '../options/choices';
import type { CurrentNewSensorSettingsActions as Actions, DaysModule } from './actions';
import { filterLoggingArray, hourRange } from './loggingHours';
import { withCloud, withProperties } from './parts';
import { vibrationPorts } from './ports';

type Cloud = CloudConfiguration;

/**
 * Counts from 0. A name that isn't in the list gives -1 and so ranks before every known day.
 */
const placeInWeek = (day: string) => daysOfWeek.findIndex(name => name === day);

/**
 * Takes out a day that is there, else puts it before the first day that comes later in the week.
 * For 'Wed' in ['Mon', 'Fri'] that is index 1, which gives ['Mon', 'Wed', 'Fri']. Nothing is
 * sorted, so the list has to be in week order already.
 */
const toggleDay = (days: readonly string[], day: string) => {
  if (days.includes(day)) return days.filter(other => other !== day);
  const later = days.findIndex(other => placeInWeek(other) > placeInWeek(day));
  return later < 0 ? [...days, day] : [...days.slice(0, later), day, ...days.slice(later)];
};

/**
 * `change` must return a new list instead of altering the one it gets, which the saved profile may
 * share.
 */
export const setDays = (
  profile: DeviceProfileRecord,
  module: DaysModule,
  change: (days: readonly string[]) => readonly string[],
) => withCloud(profile, cloud => ({ ...cloud, [module]: { ...cloud[module], days: change(cloud[module].days) } }));

export const updateDays = (
  profile: DeviceProfileRecord,
  { module, settingValue, extraAction }: ReturnType<typeof Actions.modifyDaysSettings>,
) =>
  setDays(profile, module, days => {
    // With an extra action `settingValue` isn't looked at.
    if (extraAction) return extraAction === 'add_all' ? daysOfWeek : [];
    return toggleDay(days, settingValue);
  });

export const updateOperatingHours = (
  profile: DeviceProfileRecord,
  { settingKey, settingValue }: ReturnType<typeof Actions.modifyOperatingHoursSettings>,
) => {
  const { operating_hours: before } = profile.profile_objects.cloud_configuration;
  const hours = { ...before, [settingKey]: toSafeNumber(settingValue) };
  // Taken from the changed hours: moving the start to 12 leaves none of ['05:00', '10:00'], so the
  // sensors get ['12:00'].
  const [start, end] = hourRange(hours);
  const changed = withCloud(profile, cloud => ({ ...cloud, operating_hours: hours }));
  // The environment sensors aren't among these ports and keep their logging intervals.
  return withProperties(changed, vibrationPorts, properties => ({
    ...properties,
    logging_interval_bat_fe: filterLoggingArray(start, end, properties.logging_interval_bat_fe),
  }));
};

/**
 * Merges single fields, so a new hour keeps the minute and the days.
 */
const setBattery = (cloud: Cloud, fields: Partial<Cloud['cloud_update_interval_bat_fe']>): Cloud => ({
  ...cloud,
  cloud_update_interval_bat_fe: { ...cloud.cloud_update_interval_bat_fe, ...fields },
});

const setPower = (cloud: Cloud, hour_interval: number | string): Cloud => ({
  ...cloud,
  cloud_update_interval_pwr_fe: { ...cloud.cloud_update_interval_pwr_fe, hour_interval },
});

// The two schedules must never follow each other: the one that wasn't changed then gets a time of its own.
export const updateBatteryInterval = (
  profile: DeviceProfileRecord,
  { settingKey, settingValue }: ReturnType<typeof Actions.modifyCUIBatterySettings>,
) =>
  withCloud(profile, cloud => {
    if (settingKey === 'minute') return setBattery(cloud, { minute: toSafeNumber(settingValue) });
    // A plain hour can't close a circle, so the power side stays as it is.
    if (settingValue !== sameAsPower.value) return setBattery(cloud, { hour: toSafeNumber(settingValue) });
    // Power that follows battery would now follow itself, so it gets 1; an interval of 6 would
    // stay 6. The battery minute is kept in both cases.
    const isCircle = cloud.cloud_update_interval_pwr_fe.hour_interval === sameAsBattery.value;
    return setBattery(isCircle ? setPower(cloud, 1) : cloud, { hour: sameAsPower.value });
  });

export const updatePowerInterval = (
  profile: DeviceProfileRecord,
  { settingValue }: ReturnType<typeof Actions.modifyCUIPowerSettings>,
) =>
  withCloud(profile, cloud => {
    if (settingValue !== sameAsBattery.value) return setPower(cloud, toSafeNumber(settingValue));
    // The reverse case: a battery hour of 'Same as power' becomes 0, and its minute is reset with
    // it. A battery time of 7:30 would stay.
    const isCircle = cloud.cloud_update_interval_bat_fe.hour === sameAsPower.value;
    return setPower(isCircle ? setBattery(cloud, { hour: 0, minute: 0 }) : cloud, sameAsBattery.value);
  });
