/** Older firmware restarts when it is given a profile, and knows that this one isn't meant to be kept. */
export const dummyRebootProfile = {
  compatible_device_type: 'VevurUduzu',
  profile_objects: {
    cloud_config: {
      cloud_update_interval_bat: '0 0/1 * * *',
      cloud_update_interval_pwr: '*/15 * * * *',
    },
  },
  version: '1.0',
  revision: 0,
  uuid: '000000000000000000000000000000000000',
  sha: 'aaaaaaaaaabbbbbbbbbbbcccccccccddddddddddddeeeeeeeeeeeeffffffffff',
} as const;
