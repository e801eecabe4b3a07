// How strong a vibration is within each narrowband.
import type { Device } from '../assets/records';
import { datapointsOf } from '../plant/datapoints';
import { narrowbandsOf } from '../plant/narrowbands';
import { directionOf, type Tone, tonesOf, trueSpeedHz } from './machine';
import { phoneEnergyOf } from './phoneReadings';
import { inUnit } from './units';

export type Band = {
  dpid: number;
  raw_dpid: number;
  raw_dp_name: string;
  name: string;
  nb_type: string;
  fmin: number;
  fmax: number;
};

const energyBand = { fmin: 2, fmax: 1500 };

/** The total energy first, then each axis with its bands. */
export function bandsOf(sensor: Device, event: number): Band[] {
  const datapoints = datapointsOf(sensor);
  const nameOf = (dpid: number) => datapoints.find(datapoint => datapoint.dpid === dpid)?.dp_name ?? '';
  const speed = trueSpeedHz(sensor.id, event);
  const bands = narrowbandsOf(sensor).flatMap(({ raw_dpid, narrowband_config }) =>
    narrowband_config.map(({ nb_dpid, name, cfmin, cfmax, fmin, fmax }) => ({
      dpid: nb_dpid,
      raw_dpid,
      raw_dp_name: nameOf(raw_dpid),
      name,
      nb_type: 'narrowband',
      fmin: fmin ?? cfmin * speed,
      fmax: fmax ?? cfmax * speed,
    })),
  );
  const energy = datapoints.find(({ sensor_type }) => sensor_type === 'sns_total_vibration_energy');
  const [first] = bands;
  if (!energy || !first) return bands;
  const { raw_dpid } = first;
  const own = { dpid: energy.dpid, raw_dpid, raw_dp_name: energy.dp_name, name: energy.dp_name, nb_type: 'tve' };
  return [{ ...own, ...energyBand }, ...bands];
}

const within = (tones: Tone[], { fmin, fmax }: Band, unit: string) =>
  tones.filter(({ hz }) => hz >= fmin && hz <= fmax).map(tone => inUnit(tone, unit));

/** The highest peak of a band; the energy takes all peaks of all axes together. */
export function peakOf(sensorId: number, event: number, band: Band, unit: string) {
  const direction = directionOf(band.raw_dp_name);
  const tones = direction
    ? tonesOf(sensorId, event, direction)
    : (['Axial', 'Horizontal', 'Vertical'] as const).flatMap(each => tonesOf(sensorId, event, each));
  const peaks = within(tones, band, unit).sort((a, b) => b.amplitude - a.amplitude);
  const strongest = peaks[0]?.amplitude ?? 0;
  const total = () => Math.sqrt(peaks.reduce((sum, { amplitude }) => sum + amplitude ** 2, 0));
  return {
    peak_amplitude: direction ? strongest : (phoneEnergyOf(sensorId, event, unit) ?? total()),
    frequency_at_peak_amp: peaks[0]?.hz ?? 0,
  };
}
