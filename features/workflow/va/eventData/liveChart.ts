// Charts of a reading that the phone took beside the machine.
import { DomainType } from '@/core/config/enums';
import { getVASeriesColor } from '@/core/signal/seriesColours';
import { getFFTData } from '@/core/signal/spectrum';
import type { ChartPoint, VAEventChartData } from '../chartTypes';
import { type LiveModeSensorData, liveModeDeviceId } from '../liveMode';

/** The readings of one rate. They were taken together, so the first one's settings and start hold for all. */
export interface LiveModeODRGroup extends Omit<LiveModeSensorData, 'sensorData' | 'sensorName'> {
  sensorData: readonly ArrayLike<number>[];
  sensorNames: readonly string[];
}

export const getClubbedSensorDataWithMetadata = (readings: readonly LiveModeSensorData[]): LiveModeODRGroup[] => {
  const groups = new Map<number, LiveModeODRGroup>();
  for (const { sensorData, sensorName, ...reading } of readings) {
    const group = groups.get(reading.odr) ?? { ...reading, sensorData: [], sensorNames: [] };
    groups.set(reading.odr, {
      ...group,
      sensorData: [...group.sensorData, sensorData],
      sensorNames: [...group.sensorNames, sensorName],
    });
  }
  return [...groups.values()];
};

const axisNames: Readonly<Record<string, string>> = { x: 'Axial', y: 'Horizontal', z: 'Vertical' };

const fourDecimals = (value: number) => Math.round(value * 10_000) / 10_000;

const waveformOf = (
  samples: ArrayLike<number>,
  { startTSus, sensorCustomSettings }: LiveModeODRGroup,
): ChartPoint[] => {
  const periodUs = 1_000_000 / sensorCustomSettings.sampling_freq;
  // Each time is rounded by itself: a rounded period would add up to a longer reading than was taken.
  return Array.from(samples, (value, place) => [startTSus + Math.round(place * periodUs), fourDecimals(value)]);
};

export const getLiveUnprovModePlotData = (
  domain: DomainType,
  group: LiveModeODRGroup,
  deviceID = liveModeDeviceId,
): VAEventChartData => {
  const waveforms = group.sensorData.map(samples => waveformOf(samples, group));
  const toSpectrum = (points: ChartPoint[]) => getFFTData(points, group.sensorCustomSettings.sampling_freq);
  return {
    plotDataArray: domain === DomainType.FREQUENCY ? waveforms.map(toSpectrum) : waveforms,
    sensorNameArray: group.sensorNames,
    sensorColorArray: group.sensorNames.map(name => getVASeriesColor(axisNames[name.toLowerCase()] ?? name, 1)),
    sensorKeys: group.sensorNames.map((_, place) => `${deviceID}_${place}`),
  };
};
