// Turns a device's narrowband values into the series of the trendline.
import { getVASeriesColor } from '@/core/signal/seriesColours';
import { getTrimmedSensorName, orbitPlotTVEColor } from '@/core/signal/sensorTables';
import type { VATrendlineSeries } from '../chartTypes';
import type { NarrowbandDataAnswer } from '../requests/narrowbandData';
import { getSelectedDeviceNameByDeviceID } from '../sensors/sensorRules';
import type { DeviceNarrowbands, VASensorListEntry } from '../types';

/** How many series of each sensor name have a colour already, over all devices of a chart. */
export type SeriesCounter = Map<string, number>;

export const nextColour = (counter: SeriesCounter, sensorName: string): string => {
  const count = (counter.get(sensorName) ?? 0) + 1;
  counter.set(sensorName, count);
  return getVASeriesColor(sensorName, count);
};

/** The group's narrowbands that belong to the chosen sensors of the device. */
export const extractMatchingDpids = (
  sensors: readonly VASensorListEntry[],
  { dpids, raw_dpids }: DeviceNarrowbands,
): number[] => {
  const chosen = new Set(sensors.flatMap(sensor => sensor.dpids.map(({ id }) => id)));
  return dpids.filter((_, place) => chosen.has(raw_dpids[place] ?? Number.NaN));
};

interface SeriesOptions {
  deviceID: number;
  narrowbands: DeviceNarrowbands;
  isEnergy: boolean;
  sensors: readonly VASensorListEntry[];
  counter: SeriesCounter;
  chartType: VATrendlineSeries['chartCustomizationType'];
}

const seriesName = ({ deviceID, isEnergy, sensors, chartType }: SeriesOptions, rawName: string): string => {
  const device = getSelectedDeviceNameByDeviceID(deviceID, sensors) ?? '';
  if (isEnergy && chartType === 'orbit_plot') return `${device} - TVE`;
  if (!device) return rawName;
  return isEnergy ? device : `${device} - ${rawName}`;
};

export const transformNBDataToChartData = (
  data: NarrowbandDataAnswer['data'],
  options: SeriesOptions,
): VATrendlineSeries[] => {
  const { deviceID, narrowbands, counter, chartType } = options;
  const series: VATrendlineSeries[] = [];
  for (const [nbDPID, points] of Object.entries(data)) {
    const rawName = narrowbands.raw_dp_names[narrowbands.dpids.indexOf(Number(nbDPID))];
    if (rawName === undefined) {
      console.error('DPID in fetched NB data not found in selected Narrowband details!');
      continue;
    }
    const colour = nextColour(counter, getTrimmedSensorName(rawName));
    series.push({
      nbDPID,
      deviceID,
      color: chartType === 'orbit_plot' && series.length === 0 ? orbitPlotTVEColor : colour,
      name: seriesName(options, rawName),
      nbDpidKey: `${deviceID}_${nbDPID}`,
      index: series.length + 1,
      speedHzList: points.map(({ speed_hz }) => speed_hz),
      data: points.map(({ ts, value }) => [ts / 1000, value]),
      eventIDs: points.map(({ event_id }) => event_id),
      chartCustomizationType: chartType,
    });
  }
  return series;
};
