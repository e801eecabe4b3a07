// One line for each sensor and datapoint, named after both.
import type { DeviceRecord } from '@/core/records/device';
import { type HistoricalDataResponse, timedValueOf } from '@/core/records/datapoint';
import { getShortUnitText } from '@/core/signal/units';
import type { MergedDatapoint } from '@/features/device/records/public';
import type { VATraceSeries } from '@/features/workflow/va/public';

export type ReadingsByDevice = Readonly<Record<string, HistoricalDataResponse>>;

const byNumber = ([one]: [string, unknown], [other]: [string, unknown]) => Number(one) - Number(other);

const unitOf = (datapoint?: MergedDatapoint): string => {
  const text = getShortUnitText(datapoint?.unit ?? '--');
  return text && text !== 'null' ? text : 'unit';
};

export const getTransformedTrendsChartData = (
  readings: ReadingsByDevice,
  datapoints: readonly MergedDatapoint[],
  devices: readonly Pick<DeviceRecord, 'id' | 'name'>[],
): VATraceSeries[] =>
  Object.entries(readings)
    .sort(byNumber)
    .flatMap(([deviceId, { data = {} }]) => {
      const deviceName = devices.find(({ id }) => String(id) === deviceId)?.name ?? 'Unknown device';
      return Object.entries(data)
        .sort(byNumber)
        .map(([dpid, points]) => {
          const datapoint = datapoints.find(({ deviceIdAndDpidMap: own }) => Object.values(own).includes(Number(dpid)));
          const name = datapoint?.otherNames?.[Number(dpid)] ?? datapoint?.dp_name ?? 'Unknown datapoint';
          return {
            dpidKey: `${deviceId}_${dpid}`,
            dpid: Number(dpid),
            data: points
              .map(timedValueOf)
              .map(([readingUs, value]) => [Number(readingUs) / 1000, Number(value)] as const),
            name: `${deviceName} - ${name}`,
            // The page chooses one that differs from the others.
            color: '',
            unit: unitOf(datapoint),
          };
        });
    });

interface DeviceRequest {
  deviceId: number;
  dpids: number[];
}

/** What each sensor is asked for; one that measures none of it isn't asked. */
export const requestsFor = (datapoints: readonly MergedDatapoint[], deviceIds: readonly number[]): DeviceRequest[] =>
  deviceIds
    .map(deviceId => ({ deviceId, dpids: datapoints.flatMap(({ deviceIdAndDpidMap: own }) => own[deviceId] ?? []) }))
    .filter(({ dpids }) => dpids.length > 0);
