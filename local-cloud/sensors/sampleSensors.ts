// The sensors that lie around in the sample world. All of them sleep until their button is pressed.
import { builtInAllODREnabledProfile } from '../../features/device/live/builtInProfile';
import { assetsOf } from '../assets/data';
import { uuidFor } from '../core/ids';
import { organisations } from '../organisation/data';
import { datapointsOf } from '../plant/datapoints';
import { profileOf, type SensorEntry } from '../plant/profiles';
import type { SensorState } from './state';

const builtInProfile = builtInAllODREnabledProfile as unknown as Record<string, unknown>;

type Sample = { id: string; about: string; state: Partial<SensorState> & { serial_no: string } };

const energyPort = 'SNS_TOTAL_VIBRATION_ENERGY';

const uuidOf = (slug: string) => organisations().find(one => one.slug === slug)?.org_uuid ?? '';

/** From which recordings the energy is worked out, which the cloud's own form of the profile doesn't say. */
function energyPortOf(device: Parameters<typeof datapointsOf>[0]): SensorEntry {
  const datapoints = datapointsOf(device);
  const { dpid, dp_name: name, datapoint_type } = datapoints.find(({ datapoint_type: type }) => type === energyPort)!;
  const raw_dpid = datapoints.filter(({ odr }) => odr === 3200).map(datapoint => datapoint.dpid);
  return {
    port: energyPort,
    config: {
      sensor_type: energyPort.toLowerCase(),
      datapoints: [{ dpid, name, datapoint_type, raw_dpid }],
      common_properties: { fmin: 10, fmax: 1500 },
    },
  };
}

/** The profile as sensors keep it: other names for the same two parts. */
const onSensor = (device: Parameters<typeof datapointsOf>[0]) => {
  const { uuid, profile_objects: objects } = profileOf(device);
  const sensor_config = [...objects.sensor_configuration, energyPortOf(device)];
  return { uuid, profile_objects: { cloud_config: objects.cloud_configuration, sensor_config } };
};

/**
 * The state of a unit that the cloud knows under the same serial number. Units of modelled machines come first, because
 * they can be analysed.
 */
function unitOf(slug: string, place: number): Sample['state'] {
  const device = [...assetsOf(slug).devices.values()]
    .filter(one => one.device_type === 'VevurUduzu' && one.provisioning_status === 'PROVISIONED')
    .sort((one, other) => Number(other.is_in_powertrain) - Number(one.is_in_powertrain))[place]!;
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
      profile: builtInProfile,
    },
  },
  { id: 'beta', about: 'On a machine of Beta', state: unitOf('beta', 0) },
  {
    id: 'stranger',
    about: 'Of an organisation that nobody here knows',
    state: {
      serial_no: 'SN900004',
      device_id: 987_654,
      org_uuid: uuidFor('an unknown organisation'),
      profile: builtInProfile,
    },
  },
  { id: 'two-axes', about: 'On a machine of Acme, one axis off', state: withoutYAxis(unitOf('acme', 2)) },
];
