// Two people may each save settings that work, and mixed they don't. Then the user's own settings of that kind count.
import { isRunContested, logsWithin } from '@/core/records/loggingHours';
import {
  type DeviceProfileRecord as Profile,
  getCurrentSensorDataFromProfile,
  type ProfileDatapoint,
  type SensorConfigurationEntry as Sensor,
} from '@/core/records/profile';
import { deepEqual } from '@/core/utils/deep';

export type Profiles = [before: Profile, own: Profile, fresh: Profile];
type Datapoints = readonly ProfileDatapoint[];

/** What was sound stays the same object: comparing two profiles is cheap then. */
const taking = <Part extends object>(mixed: Part, own: Part | undefined, keys: readonly string[]): Part => {
  const fields = keys.map(key => [key, (own as Record<string, unknown> | undefined)?.[key]]);
  return keys.length === 0 ? mixed : { ...mixed, ...Object.fromEntries(fields) };
};

/** What is done on battery and on power. Either may be "Same as" the other. */
const pairs = ['cloud_update_interval', 'logging_interval', 'sampling_interval'].map(
  name => [`${name}_bat_fe`, `${name}_pwr_fe`] as const,
);

const followsOther = (schedule: unknown) => JSON.stringify(schedule ?? '').includes('"Same as ');

/** When two people chose one each, both schedules would wait for each other. */
const withoutCircles = <Schedules extends object>(mixed: Schedules, own: Schedules | undefined): Schedules => {
  const isCircle = (pair: readonly string[]) =>
    pair.every(key => followsOther((mixed as Record<string, unknown>)[key]));
  return taking(mixed, own, pairs.filter(isCircle).flat());
};

const namesIn = (datapoints: Datapoints, those: Datapoints) =>
  those.map(({ datapoint_type: type }) => datapoints.find(one => one.datapoint_type === type)?.name);

/** Which way a sensor faces shows in all its names together, and without any rate it measures nothing. */
const withWholeChoices = (mixed: Datapoints, own: Datapoints, fresh: Datapoints): Datapoints => {
  const areNamesMixed = [own, fresh].every(list => !deepEqual(namesIn(mixed, own), namesIn(list, own)));
  const isAnyOn = (datapoints: Datapoints) => datapoints.some(({ enable }) => enable);
  const keys = [...(areNamesMixed ? ['name'] : []), ...(isAnyOn(own) && !isAnyOn(mixed) ? ['enable'] : [])];
  if (keys.length === 0) return mixed;
  return mixed.map(one => {
    const ownOne = own.find(({ datapoint_type }) => datapoint_type === one.datapoint_type);
    return ownOne ? taking(one, ownOne, keys) : one;
  });
};

const soundSensor = (mixed: Sensor, own: Sensor | undefined, fresh: Sensor | undefined): Sensor => {
  const { common_properties: properties, datapoints } = mixed.config;
  const common_properties = withoutCircles(properties, own?.config.common_properties);
  const whole =
    own && fresh ? withWholeChoices(datapoints, own.config.datapoints, fresh.config.datapoints) : datapoints;
  return common_properties === properties && whole === datapoints
    ? mixed
    : { ...mixed, config: { ...mixed.config, common_properties, datapoints: whole } };
};

const logsInTime = ({ profile_objects: { cloud_configuration: cloud, sensor_configuration: sensors } }: Profile) =>
  sensors.every(({ config }) => logsWithin(cloud.operating_hours, config.common_properties.logging_interval_bat_fe));

/** Sensors log while their machine runs: the hours of both belong together. */
const withOwnHours = (mixed: Profile, own: Profile): Profile => {
  const { profile_objects: objects } = mixed;
  const { cloud_configuration: cloud, sensor_configuration: sensors } = objects;
  const ownHours = own.profile_objects.cloud_configuration.operating_hours;
  const operating_hours = taking(cloud.operating_hours, ownHours, ['start', 'end']);
  const sensor_configuration = sensors.map(entry => {
    const ownEntry = getCurrentSensorDataFromProfile(own, entry.port);
    const { common_properties: properties } = entry.config;
    if (!ownEntry || !Array.isArray(properties.logging_interval_bat_fe)) return entry;
    const taken = taking(properties, ownEntry.config.common_properties, ['logging_interval_bat_fe']);
    return { ...entry, config: { ...entry.config, common_properties: taken } };
  });
  const cloud_configuration = { ...cloud, operating_hours };
  return { ...mixed, profile_objects: { ...objects, cloud_configuration, sensor_configuration } };
};

const hoursOf = ({ profile_objects: objects }: Profile) => objects.cloud_configuration.operating_hours;

const areHoursMixed = (mixed: Profile, ...[before, own, fresh]: Profiles) =>
  isRunContested(hoursOf(before), hoursOf(own), hoursOf(fresh)) || (!logsInTime(mixed) && logsInTime(fresh));

/** The mixed profile itself where everything in it goes together. */
export const withSoundSettings = (mixed: Profile, ...profiles: Profiles): Profile => {
  const [, own, fresh] = profiles;
  const timed = areHoursMixed(mixed, ...profiles) ? withOwnHours(mixed, own) : mixed;
  const { profile_objects: objects } = timed;
  const { cloud_configuration: cloud, sensor_configuration: sensors } = objects;
  const cloud_configuration = withoutCircles(cloud, own.profile_objects.cloud_configuration);
  const sensor_configuration = sensors.map(entry =>
    soundSensor(
      entry,
      getCurrentSensorDataFromProfile(own, entry.port),
      getCurrentSensorDataFromProfile(fresh, entry.port),
    ),
  );
  const isSound = cloud_configuration === cloud && sensor_configuration.every((one, place) => one === sensors[place]);
  return isSound ? timed : { ...timed, profile_objects: { ...objects, cloud_configuration, sensor_configuration } };
};
