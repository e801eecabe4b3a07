import { httpGet } from '@/core/http';
import type { RawDeviceDatapointsAPIResponse } from './types';

/** The service takes at most 30 sensors at once. */
export const getRawDeviceDatapoints = (
  slug: string,
  deviceIds: readonly number[],
): Promise<RawDeviceDatapointsAPIResponse> =>
  httpGet(`orgs/${slug}/devices/datapoints?device_ids=${deviceIds.join(',')}`);
