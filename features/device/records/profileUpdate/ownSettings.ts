// Lays what a user has changed in a sensor's profile over what somebody else has saved meanwhile.
import type { DeviceProfileRecord } from '@/core/records/profile';
import { isContested, withOwnChanges } from '@/core/utils/ownChanges';

/** By these the entries of a profile's lists are told apart, wherever they stand. */
const names = ['port', 'datapoint_type'];

/** What is done on battery and on power. Either may be "Same as" the other. */
const pairs = ['cloud_update_interval', 'logging_interval', 'sampling_interval'].map(
  name => [`${name}_bat_fe`, `${name}_pwr_fe`] as const,
);

const followsOther = (schedule: unknown) => JSON.stringify(schedule ?? '').includes('"Same as ');

/** When two people chose one each, both would wait for each other: then the user's own pair counts. */
const withoutCircles = <Schedules extends object>(merged: Schedules, own: Schedules | undefined): Schedules => {
  const [all, ownOnes] = [merged, own ?? {}] as Record<string, unknown>[];
  const circles = pairs.filter(pair => pair.every(key => followsOther(all?.[key]))).flat();
  return circles.length === 0
    ? merged
    : { ...merged, ...Object.fromEntries(circles.map(key => [key, ownOnes?.[key]])) };
};

export const withOwnSettings = (
  before: DeviceProfileRecord,
  edited: DeviceProfileRecord,
  fresh: DeviceProfileRecord,
): DeviceProfileRecord => {
  const merged = withOwnChanges(before, edited, fresh, names);
  const { profile_objects: all } = merged;
  const { profile_objects: own } = edited;
  const sensors = all.sensor_configuration.map(entry => {
    const { common_properties: properties } = entry.config;
    const ownEntry = own.sensor_configuration.find(({ port }) => port === entry.port);
    const common_properties = withoutCircles(properties, ownEntry?.config.common_properties);
    // What wasn't changed stays the same object: comparing two profiles is cheap then.
    return common_properties === properties ? entry : { ...entry, config: { ...entry.config, common_properties } };
  });
  const cloud_configuration = withoutCircles(all.cloud_configuration, own.cloud_configuration);
  return { ...merged, profile_objects: { ...all, cloud_configuration, sensor_configuration: sensors } };
};

export const areSettingsContested = (
  before: DeviceProfileRecord,
  edited: DeviceProfileRecord,
  fresh: DeviceProfileRecord,
): boolean => isContested(before, edited, fresh, names);
