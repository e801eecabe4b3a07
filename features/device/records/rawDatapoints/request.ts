import { httpGet } from '@/core/http';
import type { RawDeviceDatapointsAPIResponse } from './types';

/** The service takes no more sensors at once. */
export const devicesPerRequest = 30;

export const getRawDeviceDatapoints = (
  slug: string,
  deviceIds: readonly number[],
): Promise<RawDeviceDatapointsAPIResponse> =>
  httpGet(`orgs/${slug}/devices/datapoints?device_ids=${deviceIds.join(',')}`);
