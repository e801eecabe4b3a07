// The readings of an open chart, oldest first.
import type { DatapointReading, HistoricalDataResponse } from '@/core/records/datapoint';
import { getHistoricalDataWithoutSampling, getHistoricalDataWithSampling } from '@/features/device/records/public';

interface OneDatapoint {
  slug: string;
  deviceId: number | string;
  dpid: number;
}

const mostPoints = 5000;

const readingsOf = ({ data }: HistoricalDataResponse, dpid: number): DatapointReading[] =>
  (data?.[String(dpid)] ?? []).toReversed();

/** The cloud thins what is too much. */
export const fetchDataInRange = async ({ slug, deviceId, dpid }: OneDatapoint, startMs: number, endMs: number) => {
  const period = { startDate: Math.round(startMs), endDate: Math.round(endMs), maxPoints: mostPoints };
  return readingsOf(await getHistoricalDataWithSampling({ slug, deviceId, dpids: [dpid], ...period }), dpid);
};

export const fetchLastDatapoints = async ({ slug, deviceId, dpid }: OneDatapoint, maxPoints: number) =>
  readingsOf(await getHistoricalDataWithoutSampling({ slug, deviceId, dpids: [dpid], maxPoints }), dpid);
