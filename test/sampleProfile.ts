// A small profile for tests, with fields that the app knows nothing about.
import type { DeviceProfileRecord, SensorCommonProperties } from '@/core/records/profile';

export const sampleEntry = (
  port: string,
  common_properties: SensorCommonProperties = {},
  datapoints: object[] = [],
) => ({
  module: null,
  port,
  config: { common_properties: { gain: 2, ...common_properties }, datapoints, unit: 'x' },
});

interface SampleParts {
  hours?: object;
  battery?: object;
  power?: object;
  sensors?: object[];
}

export const sampleProfile = ({ hours, battery, power, sensors = [] }: SampleParts = {}) =>
  ({
    owner: null,
    profile_objects: {
      cloud_configuration: {
        modem: { band: null },
        operating_hours: { start: 6, end: 22, days: ['Mon', 'Fri'], ...hours },
        cloud_update_interval_bat_fe: { hour: 7, minute: 30, days: ['Mon'], ...battery },
        cloud_update_interval_pwr_fe: { hour_interval: 4, days: ['Mon'], ...power },
      },
      sensor_configuration: sensors,
      version: '2',
    },
  }) as unknown as DeviceProfileRecord;
