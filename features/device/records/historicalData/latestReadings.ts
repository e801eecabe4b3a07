// The newest reading of each datapoint, as the Data tab lists them.
import type { FetchStatus } from '@/core/reducer';
import type { HistoricalDataState } from './reducer';

export const lastReadingOnly = { maxPoints: 1 } as const;

/** The analysis reads histories into the same slice, also of this sensor: what comes first in them may be old. */
export const latestStatusOf = ({ status, request }: HistoricalDataState, deviceId: number | string): FetchStatus =>
  request?.maxPoints === lastReadingOnly.maxPoints && String(request.deviceId) === String(deviceId) ? status : 'INIT';
