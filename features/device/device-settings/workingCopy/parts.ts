// Changes one part of a profile and leaves every other part the very same object: comparing two profiles then costs
// little more than what differs.
import type {
  CloudConfiguration,
  DeviceProfileRecord,
  SensorCommonProperties,
  SensorConfigurationEntry,
} from '@/core/records/profile';
import { deepEqual } from '@/core/utils/deep';

type Entries = readonly SensorConfigurationEntry[];

export const withSensors = (profile: DeviceProfileRecord, change: (entries: Entries) => Entries) => {
  const { profile_objects: objects } = profile;
  return {
    ...profile,
    profile_objects: { ...objects, sensor_configuration: change(objects.sensor_configuration) },
  };
};

export const withCloud = (profile: DeviceProfileRecord, change: (cloud: CloudConfiguration) => CloudConfiguration) => {
  const { profile_objects: objects } = profile;
  return { ...profile, profile_objects: { ...objects, cloud_configuration: change(objects.cloud_configuration) } };
};

type EntryChange = (entry: SensorConfigurationEntry) => SensorConfigurationEntry;

/** A port that is listed twice counts where it stands first. */
export const withEntry = (profile: DeviceProfileRecord, port: string, change: EntryChange) =>
  withSensors(profile, entries => {
    const first = entries.find(entry => entry.port === port);
    return entries.map(entry => (entry === first ? change(entry) : entry));
  });

type PropertiesChange = (properties: SensorCommonProperties) => SensorCommonProperties;

export const withProperties = (profile: DeviceProfileRecord, ports: readonly string[], change: PropertiesChange) => {
  const changeEntry: EntryChange = entry => ({
    ...entry,
    config: { ...entry.config, common_properties: change(entry.config.common_properties) },
  });
  return ports.reduce((changed, port) => withEntry(changed, port, changeEntry), profile);
};

const inPortOrder = (entries: Entries) => [...entries].sort((a, b) => (a.port < b.port ? -1 : Number(a.port > b.port)));

/** A sensor that was switched off and on again stands last, and is the same. */
export const isSameProfile = (one?: DeviceProfileRecord, other?: DeviceProfileRecord): boolean =>
  one === other ||
  (one !== undefined &&
    other !== undefined &&
    deepEqual(withSensors(one, inPortOrder), withSensors(other, inPortOrder)));
