// What the schedule page asks of a profile.
import {
  type DeviceProfileRecord,
  getCurrentSensorDataFromProfile,
  type SensorCommonProperties,
  SensorTypes,
} from '@/core/records/profile';
import { sameAsPower } from '../options/choices';
import { getLoggingBatteryHR } from '../options/intervals';
import { hourRange, type LoggingHours } from '../workingCopy/loggingHours';
import { environmentPorts } from '../workingCopy/ports';

type Profile = DeviceProfileRecord | undefined;

const propertiesOf = (profile: Profile, port: string) =>
  getCurrentSensorDataFromProfile(profile, port)?.config.common_properties;

export const vibrationProperties = (profile: Profile): SensorCommonProperties | undefined =>
  propertiesOf(profile, SensorTypes.ACCELEROMETER);

// Surface temperature alone gets no schedule of its own on the page.
const shownPorts: readonly string[] = [SensorTypes.ENVIRONMENT_TEMPERATURE, SensorTypes.AIRBORNE_MICROPHONE];

const shownEnvironmentEntry = (profile: Profile) =>
  profile?.profile_objects.sensor_configuration.find(({ port }) => shownPorts.includes(port));

export const hasEnvironmentSchedule = (profile: Profile): boolean =>
  !profile || shownEnvironmentEntry(profile) !== undefined;

export const shownEnvironmentProperties = (profile: Profile): SensorCommonProperties | undefined =>
  shownEnvironmentEntry(profile)?.config.common_properties;

/**
 * The settings that the sheets mark as chosen. A device without a surface temperature sensor uses those that the page
 * shows.
 */
export const environmentProperties = (profile: Profile): SensorCommonProperties | undefined =>
  propertiesOf(profile, SensorTypes.SURFACE_TEMPERATURE) ?? shownEnvironmentProperties(profile);

/** In the order of the day; the profile keeps the order in which they were chosen. */
export const loggingHoursText = (hours: LoggingHours): string =>
  typeof hours === 'string'
    ? hours
    : [...(hours ?? [])].sort((a, b) => Number.parseInt(a, 10) - Number.parseInt(b, 10)).join(', ');

/** True when an accelerometer has no hour at which it logs on battery. A device without an accelerometer needs none. */
export const lacksLoggingHours = (profile: Profile): boolean =>
  vibrationProperties(profile)?.logging_interval_bat_fe?.length === 0;

export const loggingHourOptions = (profile: Profile): string[] => {
  const [start, end] = hourRange(profile?.profile_objects.cloud_configuration.operating_hours);
  return getLoggingBatteryHR().filter(
    option => option === sameAsPower.value || (Number(option) >= start && Number(option) <= end),
  );
};

/** The accelerometer may follow the power setting without a warning. */
export const drainsBattery = ({ profile_objects: objects }: DeviceProfileRecord): boolean => {
  const slow: readonly string[] = environmentPorts;
  const { cloud_configuration: cloud, sensor_configuration: sensors } = objects;
  const followsPower = ({ logging_interval_bat_fe, sampling_interval_bat_fe }: SensorCommonProperties) =>
    [logging_interval_bat_fe, sampling_interval_bat_fe].includes(sameAsPower.value);
  return (
    cloud.cloud_update_interval_bat_fe.hour === sameAsPower.value ||
    sensors.some(({ port, config }) => slow.includes(port) && followsPower(config.common_properties))
  );
};
