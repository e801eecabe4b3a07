// The readings of an open chart, oldest first.
import type { DatapointReading, HistoricalDataResponse } from '@/core/records/datapoint';
import { httpGet } from '@/core/http';

const mostPoints = 5000;

const readingsOf = ({ data }: HistoricalDataResponse, dpid: number | undefined): DatapointReading[] =>
  (data?.[String(dpid)] ?? []).toReversed();

const pathOf = (slug: string, deviceId: number | string) => `orgs/${slug}/devices/${deviceId}/datapoints`;

/** The cloud thins what is too much. */
export const fetchDataInRange =
  (slug: string, deviceId: number | string, dpids: readonly number[]) => async (start: number, end: number) => {
    const query = { start: Math.round(start), end: Math.round(end), maxPoints: mostPoints, dpids: dpids.join(',') };
    const answer = await httpGet<HistoricalDataResponse>(`${pathOf(slug, deviceId)}/historical_data`, query);
    return { dataArray: readingsOf(answer, dpids[0]), recentData: answer.recent?.[String(dpids[0])] };
  };

export const fetchLastDatapoints =
  (slug: string, deviceId: number | string, dpids: readonly number[], maxPoints: number) => async () => {
    const query = { maxPoints, dpids: dpids.join(',') };
    const path = `${pathOf(slug, deviceId)}/historical_data_without_sampling`;
    return readingsOf(await httpGet<HistoricalDataResponse>(path, query), dpids[0]);
  };
