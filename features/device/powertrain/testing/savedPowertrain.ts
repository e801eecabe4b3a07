// A powertrain of two components, as tests read it from the cloud.
import type { PowertrainResponse } from '../types';

const days = ['Mon', 'Tue'];

export const savedPowertrain: PowertrainResponse = {
  powertrain_id: 7,
  name: 'Feed Train',
  rpm_min: 600,
  rpm_max: 3000,
  override_cpm: true,
  default_cpm: 1480,
  cpm_device_id: null,
  cpm_global_dpid: null,
  firmware_uuid: 'fw-1',
  assets: [
    {
      id: 11,
      name: 'Motor',
      serial_number: 'M-1',
      component_class: 'Motor',
      component_subclass: 'Induction',
      manufacturer: 'Northwind',
      model: 'N100',
      asset_type: 'prime_mover',
      asset_seq_id: 1,
      mount_points: ['Drive End', 'Inlet'],
    },
    {
      id: 12,
      name: 'Pump',
      serial_number: 'P-1',
      component_class: 'Pump',
      component_subclass: 'Centrifugal',
      manufacturer: 'Aquaris',
      model: 'C50',
      asset_type: 'final_drive',
      asset_seq_id: 2,
      mount_points: ['Drive End'],
    },
  ],
  profile_config_json: {
    acc_g_range: 16,
    logging_interval_bat_fe: ['08:00', '16:00'],
    sampling_interval_bat_fe: 'Every 1 hr',
    operating_hours: { start: 6, end: 22, days },
    cloud_update_interval_bat_fe: { hour: 8, minute: 0, days },
  },
};
