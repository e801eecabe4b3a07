// The newest reading of each datapoint, as the Data tab lists them.
import type { FetchStatus } from '@/core/reducer';
import type { HistoricalDataState } from './reducer';

export const lastReadingOnly = { maxPoints: 1 } as const;

/**
 * How far the latest readings of this sensor have loaded. The analysis puts histories into the same slice, and those
 * may begin with old readings: they don't count.
 */
export const latestStatusOf = ({ status, request }: HistoricalDataState, deviceId: number | string): FetchStatus =>
  request?.maxPoints === lastReadingOnly.maxPoints && String(request.deviceId) === String(deviceId) ? status : 'INIT';
