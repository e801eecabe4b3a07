// The sensors that lie around in the sample world. All of them sleep until their button is pressed.
import { builtInAllODREnabledProfile } from '../../features/device/live/builtInProfile';
import { assetsOf } from '../assets/data';
import { uuidFor } from '../core/ids';
import { organisations } from '../organisation/data';
import { profileOf } from '../plant/profiles';
import type { SensorState } from './state';

type Sample = { id: string; about: string; state: Partial<SensorState> & { serial_no: string } };

const uuidOf = (slug: string) => organisations().find(one => one.slug === slug)?.org_uuid ?? '';

/** The profile as sensors keep it: other names for the same two parts. */
const onSensor = (device: Parameters<typeof profileOf>[0]) => {
  const { uuid, profile_objects: objects } = profileOf(device);
  return {
    uuid,
    profile_objects: { cloud_config: objects.cloud_configuration, sensor_config: objects.sensor_configuration },
  };
};

/** A unit that sits on a machine of the plant: the cloud knows it by the same number. */
function unitOf(slug: string, place: number): Sample['state'] {
  const cellular = [...assetsOf(slug).devices.values()].filter(
    device => device.device_type === 'VevurUduzu' && device.provisioning_status === 'PROVISIONED',
  );
  const device = cellular[place] ?? cellular[0]!;
  const profile = onSensor(device);
  return {
    serial_no: device.serial_number,
    device_id: device.id,
    org_uuid: uuidOf(slug),
    profile,
    profile_id: profile.uuid,
  };
}

const withoutYAxis = (state: Sample['state']): Sample['state'] => {
  const profile = structuredClone(state.profile) as ReturnType<typeof onSensor>;
  for (const { config } of profile.profile_objects.sensor_config)
    for (const datapoint of config.datapoints)
      if (datapoint.datapoint_type === 'SNS_ACC_Y_AXIS_2') datapoint.enable = false;
  return { ...state, profile };
};

export const sampleSensors = (): Sample[] => [
  { id: 'provisioned', about: 'On a machine of Acme', state: unitOf('acme', 0) },
  { id: 'legacy', about: 'On a machine of Acme, older firmware', state: { ...unitOf('acme', 1), isLegacy: true } },
  { id: 'new-cellular', about: 'New, cellular', state: { serial_no: 'SN900001' } },
  { id: 'new-wifi', about: 'New, WiFi', state: { serial_no: 'SN900002', type: 'Korvi1C' } },
  {
    id: 'new-legacy',
    about: 'New, older firmware, with a profile',
    state: {
      serial_no: 'SN900003',
      isLegacy: true,
      profile_id: 'default',
      profile: builtInAllODREnabledProfile as unknown as Record<string, unknown>,
    },
  },
  { id: 'beta', about: 'On a machine of Beta', state: unitOf('beta', 0) },
  {
    id: 'stranger',
    about: 'Of an organisation that nobody here knows',
    state: { serial_no: 'SN900004', device_id: 987_654, org_uuid: uuidFor('an unknown organisation') },
  },
  { id: 'two-axes', about: 'On a machine of Acme, one axis off', state: withoutYAxis(unitOf('acme', 2)) },
];
