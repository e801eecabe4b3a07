// The vibration energy of the recordings that were just read.
import type { LiveModeTVEData as VALiveModeTVEData } from '@/features/workflow/va/public';
import { accelerometerPorts, noTVEPortDpid, sensorEntriesOf, type SensorFormProfile, tvePort } from '../profile';
import type { ResolvedReading } from '../reading/readings';
import { calculateCloudLikeTVE, type TVEOutputRecord } from './cloudLikeTVE';

const defaultFMin = 10;
const defaultFMax = 1500;
/**
 * Without a TVE port, this rate picks which of the accelerometer's datapoints count as raw
 * recordings.
 */
const energyODR = 3200;

export interface LiveModeTVEData extends VALiveModeTVEData {
  /** Overall first, then each axis. */
  tveOutput: readonly TVEOutputRecord[];
  /**
   * Holds noTVEPortDpid when the profile has no TVE port.
   */
  tvePortDpid: number;
  /** microseconds */
  firstPacketStartTS: number;
}

/** What the profile says of the energy: from which recordings, and over which band. */
const energySettings = (profile: SensorFormProfile) => {
  const entries = sensorEntriesOf(profile);
  const port = entries.find(entry => entry.port === tvePort);
  // The accelerometer stands in for the missing port, with the default band. If it is missing too,
  // or has no datapoint at that rate, the list is empty and the caller throws.
  if (!port) {
    const accelerometer = entries.find(entry => accelerometerPorts.includes(entry.port));
    const ofRate = accelerometer?.config.datapoints.filter(({ odr }) => odr === energyODR) ?? [];
    return { dpid: noTVEPortDpid, rawDpids: ofRate.map(({ dpid }) => dpid), fMin: defaultFMin, fMax: defaultFMax };
  }
  const [datapoint] = port.config.datapoints;
  if (!datapoint) throw new Error('TVE Port has no datapoints in the device profile');
  // The defaults replace only undefined. A 0 passes through, and calculateCloudLikeTVE then
  // derives that edge itself.
  const { fmin = defaultFMin, fmax = defaultFMax } = port.config.common_properties;
  const rawDpids = Array.isArray(datapoint.raw_dpid) ? (datapoint.raw_dpid as number[]) : [];
  return { dpid: datapoint.dpid, rawDpids, fMin: fmin, fMax: fmax };
};

export const calculateTVEFromLiveModeData = (
  readings: readonly ResolvedReading[],
  profile: SensorFormProfile,
  firstPacketStartTS: number,
): LiveModeTVEData => {
  const { dpid, rawDpids, fMin, fMax } = energySettings(profile);
  if (rawDpids.length === 0) throw new Error('No raw dpid found to calculate TVE value');
  // The first raw dpid decides the rate for all axes, and only a reading that carries custom
  // settings can supply it. A rate of 0 is refused like a missing one.
  const first = readings.find(({ jsonData }) => jsonData.data.dpid === rawDpids[0] && jsonData.data.custom_settings);
  const rate = first?.jsonData.data.custom_settings.sampling_freq;
  if (!rate) throw new Error(`No sampling frequency defined for the input TVE dpid = ${rawDpids[0]}`);
  // The axes come in the order of the readings, not of rawDpids, and fewer than three make the
  // calculation throw.
  const tveOutput = calculateCloudLikeTVE({
    event_type: 'tve',
    f_min: fMin,
    f_max: fMax,
    sampling_frequency: rate,
    tve_data: readings
      .filter(({ jsonData }) => rawDpids.includes(jsonData.data.dpid))
      .map(({ otherData }) => otherData),
  });
  // Place 0 is the total of the three axes, so tvePeakAmp is the overall velocity in inches a
  // second.
  return {
    fMin,
    fMax,
    tveOutput,
    tvePortDpid: dpid,
    firstPacketStartTS,
    tvePeakAmp: tveOutput[0]?.peak_amplitude,
    tveFreqAtPeakAmp: tveOutput[0]?.peak_frequencies[0],
  };
};
