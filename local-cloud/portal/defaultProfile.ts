// The published sensor profile that records every accelerometer data rate.
const yearly = '0 3 25 12 *';

/**
 * Read as a cron expression, the shared value means three o'clock on 25 December. These keys have
 * no _fe ending, unlike those in the plant's profiles.
 */
const schedules = { logging_interval_bat: yearly, logging_interval_pwr: yearly, sampling_interval_bat: yearly, sampling_interval_pwr: yearly };

/**
 * Properties come after the schedules, so a sensor could replace an interval by naming it.
 */
const sensor = (port: string, sensorType: string, datapoints: object[], properties: object = {}) => ({
  port,
  config: { sensor_type: sensorType, datapoints, common_properties: { ...schedules, ...properties } },
});

/**
 * The second word is the direction shown in the datapoint's name; the letter goes into its type.
 */
const axes = [['X', 'Tangential'], ['Y', 'Axial'], ['Z', 'Radial']] as const;

/**
 * Ids run without gaps from 3,000,000 to 3,000,011: the Z axis at 400 is group 3, index 2, so 3 *
 * 3 + 2 = 11. The single datapoints begin at 12, so another rate or axis would collide with them.
 */
const accelerations = [25600, 3200, 100, 400].flatMap((odr, group) =>
  axes.map(([axis, name], index) => ({
    dpid: 3_000_000 + 3 * group + index,
    name: `${name} ${odr}`,
    datapoint_type: `SNS_ACC_${axis}_AXIS_${group + 1}`,
    odr,
    enable: true,
    no_of_readings: odr >= 3200 ? 3 : 1,
  })),
);

/**
 * Wrapped in an array, because sensor expects a list of datapoints.
 */
const single = (dpid: number, name: string, datapointType: string, more: object = {}) => [{ dpid, name, datapoint_type: datapointType, ...more }];
const analog = { math_op: [0, 0, 0, 0], scaling: { raw_max: 0, raw_min: 0, scaled_max: 0, scaled_min: 0 }, subtype: 'voltage' };

/**
 * The keys are cloud_config and sensor_config here, but cloud_configuration and
 * sensor_configuration in the plant's profiles, so code for one shape can't read the other.
 */
export const defaultProfile = {
  version: '1.0',
  compatible_device_type: 'VevurUduzu',
  profile_objects: {
    cloud_config: { cloud_update_interval_bat: yearly, cloud_update_interval_pwr: yearly },
    sensor_config: [
      sensor('SNS_ACCELEROMETER', 'sns_accelerometer', accelerations, { sync_tach: true, acc_g_range: 16, samples_count: 4096 }),
      sensor('SNS_TEMP_SURFACE', 'sns_temperature', single(3_000_016, 'Surface Temperature', 'SNS_TEMP_SURFACE')),
      sensor('SNS_HUMIDITY', 'sns_humidity', single(3_000_017, 'Humidity', 'SNS_HMD')),
      sensor('SNS_TEMP_ENV', 'sns_temperature', single(3_000_018, 'Environment Temperature', 'SNS_TEMP_ENV')),
      sensor('SNS_MIC_AIRBORNE', 'sns_mic_airborne', single(3_000_012, 'Airborne', 'SNS_MIC_AIRBORNE'), { samples_count: 4096, sampling_frequency: 16_000 }),
      sensor('SNS_MIC_STRUCT_BORNE', 'sns_mic_struct_borne', single(3_000_013, 'Structure borne', 'SNS_MIC_STRUCT_BORNE', { no_of_readings: 3 }), { samples_count: 4096, sampling_frequency: 80_000 }),
      sensor('SNS_AI', 'sns_ai', single(3_000_014, 'Analog Input', 'SNS_AI_RAW', analog), { samples_count: 1, sampling_frequency: 2000 }),
    ],
  },
};
