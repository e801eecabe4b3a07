// The order in which a sensor's datapoints stand on every screen.
import type { DatapointRecord } from '@/core/records/datapoint';

interface Place {
  name: string;
  sequence_id: number;
}

const places = (names: readonly string[], first = 1): Place[] =>
  names.map((name, index) => ({ name, sequence_id: first + index }));

const accelerations = [1, 2, 3, 4].flatMap(rate => ['X', 'Y', 'Z'].map(axis => `SNS_ACC_${axis}_AXIS_${rate}`));

const readings = [
  'SNS_TEMP_SURFACE',
  'SNS_TEMP_ENV',
  'SNS_HMD',
  'SNS_MIC_STRUCT_BORNE',
  'SNS_MIC_AIRBORNE',
  'SNS_BAROMETER',
  'SNS_AI_RAW',
  'SNS_DI_TACH',
  'SNS_DI_FLOW',
  'SNS_DI_PULSE_WIDTH',
];

const housekeeping = [
  'SNS_CSQ',
  'SNS_POW_TIME',
  'SNS_BAT_ACCUM',
  'SNS_BAT_TIME',
  'SNS_RSRQ',
  'SNS_RSRP',
  'SNS_SIM_SLOT',
];

/**
 * Housekeeping starts at 22, although some readings have these places too: no sensor has both flow meters and a modem.
 */
export const datapointsMap: readonly Place[] = [
  ...places(['SNS_TOTAL_VIBRATION_ENERGY', ...accelerations, ...readings]),
  ...places(housekeeping, 22),
];

/** Gas sensors are told apart by the names of their datapoints. */
export const datapointsMapGasSensor: readonly Place[] = places([
  'Gas Concentration',
  'Gas ID',
  'Temperature',
  'Pressure',
  'Absolute Humidity',
  'Relative Humidity',
  'Status',
  'Serial Number',
  'Software Version',
  'Protocol Version',
  'Hardware Version',
  'Manufacturing Date',
  'Calibration Date',
]);

/** Datapoints that aren't in the table follow after the last one that is. */
const orderBy = (table: readonly Place[], nameOf: (datapoint: DatapointRecord) => string) => {
  const byName = new Map(table.map(({ name, sequence_id }) => [name, sequence_id]));
  return (datapoints: readonly DatapointRecord[]): DatapointRecord[] => {
    let last = Math.max(0, ...datapoints.map(datapoint => byName.get(nameOf(datapoint)) ?? 0));
    const placed = datapoints.map(datapoint => ({
      ...datapoint,
      sequence_id: byName.get(nameOf(datapoint)) ?? ++last,
      is_ordered: true,
    }));
    return placed.sort((a, b) => a.sequence_id - b.sequence_id);
  };
};

export const orderDatapoints = orderBy(datapointsMap, ({ datapoint_type }) => datapoint_type);
export const orderGasSensorDatapoints = orderBy(datapointsMapGasSensor, ({ dp_name }) => dp_name);
