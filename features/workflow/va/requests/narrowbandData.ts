// The amplitudes of one device's narrowbands over a window of time.
import { due, list, record, recordOf, table } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import type { LooseId } from '../types';
import { dataOfDevice } from './dataOfDevice';

export interface VANarrowbandDataPoint {
  /** Microseconds. */
  ts: number;
  value: number;
  speed_hz: number | null;
  event_id: number;
}

interface NarrowbandDataRequest {
  dpids: readonly number[];
  start: number;
  end: number;
  /** Without it the cloud takes the unit that it keeps for the user. */
  unit?: string;
}

export interface NarrowbandDataAnswer {
  data: Readonly<Record<string, readonly VANarrowbandDataPoint[]>>;
}

const histories = { data: due(table(list(record({}))), {}) };

const fetchData = async (
  slug: string,
  deviceID: LooseId,
  wanted: NarrowbandDataRequest,
): Promise<NarrowbandDataAnswer> => {
  const query = { ...wanted, dpids: wanted.dpids.join(',') };
  return recordOf(await httpGet(`orgs/${slug}/devices/${deviceID}/datapoints/narrowband_data`, query), histories);
};

export const askForNarrowbandData = dataOfDevice('FETCH_VA_NB_DATA', 'fetching narrowband data', fetchData);
