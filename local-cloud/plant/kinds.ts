// Everything that a sensor of the plant can measure.
export type Kind = {
  /** Ends the datapoint's id, so that it stays the same whatever else is switched on or off. */
  number: number;
  type: string;
  name: string;
  sensor: string;
  /** The port in the profile that switches it on. Absent for what the cloud or the unit adds by itself. */
  port?: string;
  unit: string;
  /** Readings per second during an event. */
  odr?: number;
  isLive?: boolean;
};

const accelerometerRates = [25600, 3200, 100, 400];
export const axes = ['X', 'Y', 'Z'];

const accelerations = accelerometerRates.flatMap((odr, group) =>
  axes.map((axis, index): Kind => ({
    number: 1 + group * axes.length + index,
    type: `SNS_ACC_${axis}_AXIS_${group + 1}`,
    // Orientation decides whether this is axial, horizontal or vertical.
    name: `${axis} ${odr}`,
    sensor: 'sns_accelerometer',
    port: 'SNS_ACCELEROMETER',
    unit: 'g',
    odr,
    isLive: odr === 100,
  })),
);

const single = (
  number: number,
  type: string,
  name: string,
  sensor: string,
  unit: string,
  more: Partial<Kind> = {},
) => ({
  number,
  type,
  name,
  sensor,
  unit,
  ...more,
});

export const kinds: Kind[] = [
  ...accelerations,
  single(13, 'SNS_TOTAL_VIBRATION_ENERGY', 'Total Vibration Energy', 'sns_total_vibration_energy', 'g', {
    isLive: true,
  }),
  single(14, 'SNS_TEMP_SURFACE', 'Surface Temperature', 'sns_temperature', 'degreeC', {
    port: 'SNS_TEMP_SURFACE',
    isLive: true,
  }),
  single(15, 'SNS_TEMP_ENV', 'Environment Temperature', 'sns_temperature', 'degreeC', {
    port: 'SNS_TEMP_ENV',
    isLive: true,
  }),
  single(16, 'SNS_HMD', 'Humidity', 'sns_humidity', 'percent', { port: 'SNS_HUMIDITY', isLive: true }),
  single(17, 'SNS_MIC_STRUCT_BORNE', 'Structure borne', 'sns_mic_struct_borne', '', {
    port: 'SNS_MIC_STRUCT_BORNE',
    odr: 80_000,
  }),
  single(18, 'SNS_MIC_AIRBORNE', 'Airborne', 'sns_mic_airborne', 'dB', { port: 'SNS_MIC_AIRBORNE' }),
  single(19, 'SNS_BAT_ACCUM', 'Battery Accumulator', 'sns_bat_accum', 'mAh'),
  single(20, 'SNS_BAT_TIME', 'Battery Time', 'sns_bat_time', 'msec'),
  single(21, 'SNS_CSQ', 'Modem Signal Strength', 'sns_csq', 'dBm'),
  single(22, 'SNS_RSRQ', 'Modem Signal Quality', 'sns_rsrq', 'dB'),
];

export const kindsOfPort = (port: string) => kinds.filter(kind => kind.port === port);
