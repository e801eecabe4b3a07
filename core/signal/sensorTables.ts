// The kinds of sensors and data rates that analysis and live mode know.
import { degreeFUnit } from './units';

interface SensorKind {
  name: string;
  /** The datapoint type, as profiles and live readings name it. */
  type: string;
  user_readable_name: string;
  unit: string;
  color: string;
  /** Read one value at a time, again and again. */
  is_polling?: boolean;
  polling_time_ms?: number;
  normal_operation_delta?: number;
}

const kind = (name: string, type: string, readable: string, unit: string, color: string, polling = {}): SensorKind => ({
  name,
  type,
  user_readable_name: readable,
  unit,
  color,
  ...polling,
});

/** The order decides which entry a search for a part of the type finds first. */
export const sensorDataMap: readonly SensorKind[] = [
  kind('Axial', 'SNS_ACC_X_AXIS', 'Axial - X', 'G', '#FF0055'),
  kind('Horizontal', 'SNS_ACC_Y_AXIS', 'Horizontal - Y', 'G', '#0830D6'),
  kind('Vertical', 'SNS_ACC_Z_AXIS', 'Vertical - Z', 'G', '#07C341'),
  kind('Structure borne', 'SNS_MIC_STRUCT_BORNE', 'Structure Mic', '', '#803586'),
  kind('Air borne', 'SNS_MIC_AIRBORNE', 'Airborne Mic', '', '#866735', {
    is_polling: true,
    polling_time_ms: 10_000,
    normal_operation_delta: 35,
  }),
  kind('Surface Temperature', 'SNS_TEMP_SURFACE', 'Surface Temp', degreeFUnit, '#8E3802', {
    is_polling: true,
    normal_operation_delta: 25,
  }),
  kind('Humidity', 'SNS_HMD', 'Humidity', '%', '#3F9BEC', { is_polling: true, normal_operation_delta: 25 }),
  kind('Environment Temperature', 'SNS_TEMP_ENV', 'Environ Temp', degreeFUnit, '#A5AC0A', {
    is_polling: true,
    normal_operation_delta: 20,
  }),
  kind('Analog Input', 'SNS_AI_RAW', 'Analog Input', '', '#53CCD1', { is_polling: true, normal_operation_delta: 20 }),
  kind('Battery Accumulator', 'SNS_BAT_ACCUM', 'Battery Accu', 'mAh', ''),
  kind('Battery Time', 'SNS_BAT_TIME', 'Batt Time', 'msec', ''),
  kind('Power Time', 'SNS_POW_TIME', 'Power Time', 'msec', '9'),
  kind('Modem Signal Strength', 'SNS_CSQ', 'CSQ', 'dBm', ''),
  kind('Modem RSRP', 'SNS_RSRP', 'RSRP', 'dBm', ''),
  kind('Modem SINR', 'SNS_SINR', 'SINR', 'dB', ''),
  kind('Modem RSRQ', 'SNS_RSRQ', 'RSRQ', 'dB', ''),
  kind('ModemBand', 'SNS_BAND', 'Band', '', ''),
  kind('Modem SIMSlot', 'SNS_SIM_SLOT', 'Sim Slot', '', '15'),
  kind('POST Req Done', 'SNS_POST_REQ_DONE', '--', '', ''),
  kind('POST Req Successful', 'SNS_POST_REQ_SUCC', '--', '', ''),
  kind('Diagnostics Register', 'SNS_DIAGNOSTICS_REGISTER', 'Diagnostics', '', ''),
];

interface ODRData {
  odr: number;
  /** How the times of a waveform of this rate are shown. */
  timeUnit: 's' | 'ms';
  decimalScale: number;
  timerCount: number;
}

const rate = (odr: number, timeUnit: 's' | 'ms', decimalScale: number, timerCount: number): ODRData => ({
  odr,
  timeUnit,
  decimalScale,
  timerCount,
});

export const odrMap: readonly ODRData[] = [
  rate(100, 's', 2, 50),
  rate(400, 's', 4, 20),
  rate(800, 's', 4, 15),
  rate(3200, 's', 4, 10),
  rate(25600, 'ms', 2, 10),
  rate(80000, 'ms', 4, 10),
];

export const getODRDataFromODR = (odr: unknown): ODRData | undefined => odrMap.find(entry => entry.odr === odr);

/** Read in bulk as waveforms, although their datapoints name no rate. */
export const odrLessBulkDataPointTypes: readonly string[] = ['SNS_MIC_STRUCT_BORNE'];

/** Added to the time that decoding a reading is reckoned to take. */
export const ffmpegDecodeTimeSeconds = 5;

export const orbitPlotTVEColor = '#7cb5ec';
export const defaultOrbitPlotTVEYAxisUnit = 'inches/second';

/** "Axial 3200" is the sensor "Axial" at one of its rates. */
export const getTrimmedSensorName = (name: string): string => name.replace(/\s+\d+$/, '');
