// Changes of what the sensors of a device measure, and how often.
import {
  type DeviceProfileRecord,
  getCurrentSensorDataFromProfile,
  type ProfileDatapoint,
  type SensorCommonProperties,
  type SensorConfigurationEntry,
  SensorTypes,
} from '@/core/records/profile';
import { formatHour } from '@/core/utils/dates';
import { toSafeNumber } from '@/core/utils/numbers';
import type { CurrentNewSensorSettingsActions as Actions, ScheduleKey } from './actions';
import { hourRange, updateLoggingInterval } from './loggingHours';
import { withEntry, withProperties, withSensors } from './parts';
import { environmentPorts, vibrationPorts } from './ports';
import { setSide } from './sameAs';

/**
 * What the other side gets when `setSide` breaks a circle, keyed by the field that was chosen and
 * not by the one that receives the time. Choosing 'Same as power' for `sampling_interval_bat_fe`
 * while the power side says 'Same as battery' sets the power side to 'Every 5 min'.
 */
const ownTimes: Record<ScheduleKey, string> = {
  logging_interval_bat_fe: 'Every 15 min',
  logging_interval_pwr_fe: 'Every 15 min',
  sampling_interval_bat_fe: 'Every 5 min',
  sampling_interval_pwr_fe: 'Every 15 min',
};

/**
 * Each sensor is checked against its own properties, so a circle may be broken in one and be
 * absent in another.
 */
export const updateValuesForTempHumidityAirborne = (
  profile: DeviceProfileRecord,
  { settingKey, settingValue }: ReturnType<typeof Actions.modifyTemperatureHumidityAirborneSettings>,
) =>
  withProperties(profile, environmentPorts, properties =>
    setSide(properties, settingKey, settingValue, ownTimes[settingKey]),
  );

/**
 * Builds the change that `withProperties` applies to each vibration sensor. The start hour and the
 * accelerometer's hours are read once, from the profile before the change, so both sensors begin
 * with the same values.
 */
const setVibrationSchedule = (profile: DeviceProfileRecord, key: ScheduleKey, value: string) => {
  const [start] = hourRange(profile.profile_objects.cloud_configuration.operating_hours);
  // The page shows the accelerometer's hours. A microphone that was switched on with others takes them over: the press
  // that adds an hour here would else remove it there.
  const { logging_interval_bat_fe: shown } =
    getCurrentSensorDataFromProfile(profile, SensorTypes.ACCELEROMETER)?.config.common_properties ?? {};
  return (properties: SensorCommonProperties) => {
    // Without an accelerometer `shown` is undefined and the microphone's own hours are used.
    if (key === 'logging_interval_bat_fe')
      return updateLoggingInterval({ ...properties, ...(shown !== undefined && { [key]: shown }) }, value);
    // On battery these sensors log at listed hours, hence the array. With operating hours from 6,
    // letting power follow battery turns a battery side of 'Same as power' into ['06:00'].
    return setSide(properties, key, value, key === 'logging_interval_pwr_fe' ? [formatHour(start)] : ownTimes[key]);
  };
};

export const updateAccelerometerOtherThanDataPoints = (
  profile: DeviceProfileRecord,
  { settingKey, settingValue }: ReturnType<typeof Actions.modifyAccelerometerOtherThanDataPoints>,
) => {
  // Anything but the two accelerometer fields is a schedule key here, and schedules are kept as
  // texts.
  if (settingKey !== 'acc_g_range' && settingKey !== 'samples_count')
    return withProperties(profile, vibrationPorts, setVibrationSchedule(profile, settingKey, String(settingValue)));
  return withProperties(profile, [SensorTypes.ACCELEROMETER], properties => ({
    ...properties,
    [settingKey]: toSafeNumber(settingValue),
  }));
};

/** All datapoints of one rate are set alike. */
export const updateAccelerometerEnableNoOfReading = (
  profile: DeviceProfileRecord,
  { settingKey, settingValue, odr }: ReturnType<typeof Actions.modifyAccelerometerEnableNoOfReadings>,
) => {
  // This lookup serves the messages alone. The change below runs either way and alters no values
  // when nothing matches.
  const accelerometer = getCurrentSensorDataFromProfile(profile, SensorTypes.ACCELEROMETER);
  if (!accelerometer) console.debug('Sensor configuration for SNS_ACCELEROMETER not found.');
  // Compared as numbers, since a rate may be stored as 3200 or as '3200'.
  const isMeant = (datapoint: ProfileDatapoint) => Number(datapoint.odr) === Number(odr);
  const isFound = accelerometer?.config.datapoints.some(isMeant);
  if (isFound) console.debug(`Updated '${settingKey}' property for all matching datapoints.`);
  else if (accelerometer) console.debug('No datapoints with the specified odr found.');

  // The switch is stored as it comes, while a count of '3' becomes 3.
  const change = { [settingKey]: settingKey === 'enable' ? settingValue : toSafeNumber(settingValue) };
  // Matching datapoints keep their other fields, and their `odr` stays the number or text it was.
  return withEntry(profile, SensorTypes.ACCELEROMETER, entry => ({
    ...entry,
    config: {
      ...entry.config,
      datapoints: entry.config.datapoints.map(datapoint =>
        isMeant(datapoint) ? { ...datapoint, ...change } : datapoint,
      ),
    },
  }));
};

/**
 * The value is stored unconverted, as its action admits only numbers.
 */
export const modifyStructureBorneODRSamplingCount = (
  profile: DeviceProfileRecord,
  { settingKey, settingValue }: ReturnType<typeof Actions.modifyStructureBorneODRSamplingCount>,
) =>
  withProperties(profile, [SensorTypes.STRUCTURE_BORNE_MICROPHONE], properties => ({
    ...properties,
    [settingKey]: settingValue,
  }));

/**
 * Replaces the whole entry in its place, so the new one has to be complete. Without an
 * accelerometer in the profile nothing is added.
 */
export const updateDeviceAccOrientation = (profile: DeviceProfileRecord, entry: SensorConfigurationEntry) =>
  withEntry(profile, SensorTypes.ACCELEROMETER, () => entry);

/** A sensor that was never set up on this device starts with its template. */
export const addAndRemoveSensorFromProfile = (
  profile: DeviceProfileRecord,
  { sensorType, oldProfile }: ReturnType<typeof Actions.addDeviceSensorInProfile>['payload'],
  templates: readonly SensorConfigurationEntry[],
) => {
  const present = getCurrentSensorDataFromProfile(profile, sensorType);
  // Compared by identity, so exactly the entry that was found is taken out, along with any unsaved
  // edits to it.
  if (present) return withSensors(profile, entries => entries.filter(entry => entry !== present));
  // The saved settings come before the template: switching off and on again restores what was
  // saved. Of several templates for a port the first counts.
  const added =
    getCurrentSensorDataFromProfile(oldProfile.profileDownload, sensorType) ??
    templates.find(({ port }) => port === sensorType);
  // Appended at the end, which `isSameProfile` doesn't count as a difference. With no settings to
  // be found, the very same profile is returned.
  return added ? withSensors(profile, entries => [...entries, added]) : profile;
};
