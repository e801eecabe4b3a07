/*
 * Assembles one constant profile when the module loads. The accelerometer's datapoints are
 * computed by crossing `rates` with `axes`; the other ports list theirs by hand. `port` wraps each
 * set with its sensor type and adds the shared schedule.
 */
import type { SensorFormDatapoint } from './profile';

// The profile for sensors that have none yet: every accelerometer rate switched on.
// It does nothing by itself: each schedule falls once a year, so that only the app asks for readings.
const onceAYear = '0 3 25 12 *';

const intervals = {
  logging_interval_bat: onceAYear,
  logging_interval_pwr: onceAYear,
  sampling_interval_bat: onceAYear,
  sampling_interval_pwr: onceAYear,
};

/**
 * The place in this list is the offset within a rate's three ids, so a new order would give the
 * axes other ids.
 */
const axes = [
  { letter: 'X', name: 'Tangential' },
  { letter: 'Y', name: 'Axial' },
  { letter: 'Z', name: 'Radial' },
] as const;

/**
 * The place of a rate sets its ids and the number in its type. Axial at 3200 is group 1, axis 1:
 * id 3000000 + 3 + 1 = 3000004, type SNS_ACC_Y_AXIS_2. Four rates fill 3000000 to 3000011; a fifth
 * would run into 3000012 to 3000014, which the microphones and the analog input use.
 */
const rates = [
  { odr: 25600, no_of_readings: 3 },
  { odr: 3200, no_of_readings: 3 },
  { odr: 100, no_of_readings: 1 },
  { odr: 400, no_of_readings: 1 },
] as const;

// Readers number the axes of a rate by their place, so the three of one rate stand together.
const accelerations = rates.flatMap(({ odr, no_of_readings }, group) =>
  axes.map(({ letter, name }, axis) => ({
    dpid: 3000000 + 3 * group + axis,
    name: `${name} ${odr}`,
    datapoint_type: `SNS_ACC_${letter}_AXIS_${group + 1}`,
    odr,
    no_of_readings,
    enable: true,
  })),
);

/**
 * The intervals are spread last, so they win over an equal key in `common`.
 */
const port = (name: string, sensor_type: string, datapoints: readonly SensorFormDatapoint[], common: object = {}) => ({
  port: name,
  config: { sensor_type, datapoints, common_properties: { ...common, ...intervals } },
});

const noScaling = { raw_max: 0, raw_min: 0, scaled_max: 0, scaled_min: 0 };

/**
 * `as const` only guards the types. All importers share this one object, so copy it before
 * changing anything.
 */
export const builtInAllODREnabledProfile = {
  version: '1.0',
  compatible_device_type: 'VevurUduzu',
  profile_objects: {
    cloud_config: { cloud_update_interval_bat: onceAYear, cloud_update_interval_pwr: onceAYear },
    sensor_config: [
      port('SNS_ACCELEROMETER', 'sns_accelerometer', accelerations, {
        sync_tach: true,
        acc_g_range: 16,
        samples_count: 4096,
      }),
      port('SNS_TEMP_SURFACE', 'sns_temperature', [
        { dpid: 3000016, name: 'Surface Temperature', datapoint_type: 'SNS_TEMP_SURFACE' },
      ]),
      port('SNS_HUMIDITY', 'sns_humidity', [{ dpid: 3000017, name: 'Humidity', datapoint_type: 'SNS_HMD' }]),
      port('SNS_TEMP_ENV', 'sns_temperature', [
        { dpid: 3000018, name: 'Environment Temperature', datapoint_type: 'SNS_TEMP_ENV' },
      ]),
      port(
        'SNS_MIC_AIRBORNE',
        'sns_mic_airborne',
        [{ dpid: 3000012, name: 'Airborne', datapoint_type: 'SNS_MIC_AIRBORNE' }],
        {
          samples_count: 4096,
          sampling_frequency: 16000,
        },
      ),
      port(
        'SNS_MIC_STRUCT_BORNE',
        'sns_mic_struct_borne',
        [{ dpid: 3000013, name: 'Structure borne', datapoint_type: 'SNS_MIC_STRUCT_BORNE', no_of_readings: 3 }],
        { samples_count: 4096, sampling_frequency: 80000 },
      ),
      port(
        'SNS_AI',
        'sns_ai',
        [
          {
            dpid: 3000014,
            name: 'Analog Input',
            datapoint_type: 'SNS_AI_RAW',
            math_op: [0, 0, 0, 0],
            scaling: noScaling,
            subtype: 'voltage',
          },
        ],
        { samples_count: 1, sampling_frequency: 2000 },
      ),
    ],
  },
} as const;
