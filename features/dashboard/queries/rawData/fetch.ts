// Reads what the queried sensors have reported.
import dayjs, { type ManipulateType } from 'dayjs';
import { type HistoricalDataResponse, timedValueOf } from '@/core/records/datapoint';
import {
  type DeviceDatapoints,
  getHistoricalDataWithoutSampling,
  getHistoricalDataWithSampling,
} from '@/features/device/records/public';
import { handleDataAggregation } from './aggregate';
import type { NamedSensor, QueriedDevice, RawDataSeries, RawDataWidgetQuery } from './types';

/**
 * The limit sent with requests for a span of time; a query by `recordCount` sends its own number.
 */
const mostPoints = 5000;

export interface DeviceReadings {
  device: QueriedDevice;
  answer: HistoricalDataResponse;
}

const requestFor = (slug: string, { devices, ...limits }: NonNullable<RawDataWidgetQuery['data']>) => {
  const { recordCount, duration } = limits;
  // Taken once, so the spans of all devices end at the same moment.
  const endDate = Date.now();
  return devices.flatMap(device => {
    const request = { slug, deviceId: device.deviceId, dpids: device.datapoints.map(({ dpid }) => dpid) };
    // The answer is paired with its device, because `seriesOf` needs the ids and aggregations that
    // were asked for.
    const read = (answer: Promise<HistoricalDataResponse>) => [answer.then(found => ({ device, answer: found }))];
    // A number of records goes before a duration, and 0 is a number too.
    if (typeof recordCount === 'number')
      return read(getHistoricalDataWithoutSampling({ ...request, maxPoints: recordCount }));
    // A device with neither limit drops out of the list without a request.
    if (!duration) return [];
    const startDate = dayjs(endDate)
      .subtract(duration.count, duration.unit as ManipulateType)
      .valueOf();
    return read(getHistoricalDataWithSampling({ ...request, startDate, endDate, maxPoints: mostPoints }));
  });
};

/** All sensors or none: half a chart would be taken for a whole one. */
export const fetchDeviceData = (slug: string, { data }: RawDataWidgetQuery): Promise<DeviceReadings[]> => {
  if (!data?.devices) return Promise.reject(new Error('No sensors are chosen'));
  return Promise.all(requestFor(slug, data));
};

/**
 * Ids come as numbers or as texts: the keys of `answer.data` are texts, so 9 has to match '9'.
 */
const isSame = (a: unknown, b: unknown) => String(a) === String(b);

/**
 * Makes one series for each datapoint in the answer. The names come from `known` and `devices` and
 * may be missing, while the aggregation comes from the query.
 */
export const seriesOf = (
  { device: { deviceId, datapoints }, answer }: DeviceReadings,
  known: readonly DeviceDatapoints[],
  devices: readonly NamedSensor[],
): RawDataSeries[] => {
  const own = known.find(({ device_id }) => isSame(device_id, deviceId));
  return Object.entries(answer.data ?? {}).map(([dpid, readings]) => ({
    device: devices.find(({ id }) => isSame(id, deviceId)),
    datapoint: own?.datapoints.find(datapoint => isSame(datapoint.dpid, dpid)),
    data: handleDataAggregation(
      readings.map(timedValueOf),
      datapoints.find(datapoint => isSame(datapoint.dpid, dpid))?.aggregation,
    ),
  }));
};
