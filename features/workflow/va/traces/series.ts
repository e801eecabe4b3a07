// Histories of picked datapoints as series over the trendline.
import { type HistoricalDataResponse, timedValueOf } from '@/core/records/datapoint';
import { getVASeriesColor } from '@/core/signal/seriesColours';
import { getShortUnitText } from '@/core/signal/units';
import type { ChartPoint, VATraceSeries } from '../chartTypes';
import type { VATraceEntry } from '../types';

const unknownUnit = '--';

export interface TraceTarget {
  dpid: number;
  name: string;
  unit: string;
}

/** By device id, whose numbers such a record gives in ascending order. */
export const getUniqueDeviceIDTraceMap = (traces: readonly VATraceEntry[]): Record<string, TraceTarget[]> => {
  const targets: Record<string, TraceTarget[]> = {};
  for (const { deviceID, deviceName, dpids, unit } of traces) {
    const ofDevice = (targets[deviceID] ??= []);
    for (const { id, name } of dpids) {
      ofDevice.push({ dpid: id, name: `${deviceName} - ${name}`, unit: unit || unknownUnit });
    }
  }
  return targets;
};

const shortUnit = (unit: string) => {
  const text = getShortUnitText(unit);
  return text === 'null' ? 'unit' : text;
};

/** `seriesCount` tells how many series the chart has already, for the colours. */
export const transformTraceDataToChartData = (
  deviceID: string,
  { data = {} }: HistoricalDataResponse,
  targets: readonly TraceTarget[],
  seriesCount: number,
): VATraceSeries[] =>
  Object.entries(data).map(([id, readings], place) => {
    const dpid = Number(id);
    const target = targets.find(known => known.dpid === dpid);
    const points = readings.map(timedValueOf).map(([us, value]): ChartPoint => [Number(us) / 1000, Number(value)]);
    return {
      dpidKey: `${deviceID}_${id}`,
      dpid,
      data: points.sort(([a], [b]) => a - b),
      name: target?.name ?? `Unknown - ${id}`,
      color: getVASeriesColor('trace', seriesCount + place, true),
      unit: shortUnit(target?.unit ?? unknownUnit),
    };
  });
