// Reads back what a sensor has reported.
import { httpGet } from '@/core/http';
import type { HistoricalDataResponse } from '@/core/records/datapoint';

interface ReadingsRequest {
  slug: string;
  deviceId: number | string;
  dpids: readonly number[];
  maxPoints?: number;
}

/** Times in milliseconds. */
export interface SampledReadings extends ReadingsRequest {
  startDate?: number;
  endDate?: number;
}

/** Times in milliseconds. */
export interface NewestReadings extends ReadingsRequest {
  startTS?: number;
  endTS?: number;
}

/** Limits that are absent or 0 aren't sent, so that the cloud chooses them. */
const getReadings = (
  path: string,
  { slug, deviceId, dpids, maxPoints }: ReadingsRequest,
  start?: number,
  end?: number,
): Promise<HistoricalDataResponse> => {
  const limits = Object.entries({ maxPoints, start, end }).filter(([, value]) => value);
  const query = { dpids: dpids.join(','), ...Object.fromEntries(limits) };
  return httpGet<HistoricalDataResponse>(`orgs/${slug}/devices/${deviceId}/datapoints/${path}`, query);
};

/** The cloud thins the readings of the period to at most `maxPoints`. */
export const getHistoricalDataWithSampling = (request: SampledReadings): Promise<HistoricalDataResponse> =>
  getReadings('historical_data', request, request.startDate, request.endDate);

/** The newest `maxPoints` readings as they are. */
export const getHistoricalDataWithoutSampling = (request: NewestReadings): Promise<HistoricalDataResponse> =>
  getReadings('historical_data_without_sampling', request, request.startTS, request.endTS);
