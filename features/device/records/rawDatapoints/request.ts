import { due, list, listOf, record, recordOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { statusOf } from '@/core/api/failures';
import { datapointShape } from '@/core/records/shapes';
import type { DeviceDatapoints, RawDeviceDatapointsAPIResponse } from './types';

/** The service takes no more sensors at once. */
export const devicesPerRequest = 30;

type Ask = (deviceIds: readonly number[]) => Promise<DeviceDatapoints[]>;

const ask = async (slug: string, deviceIds: readonly number[], isForAnalysis: boolean): Promise<DeviceDatapoints[]> => {
  const ids = deviceIds.join(',');
  const path = `orgs/${slug}/devices/datapoints?device_ids=${ids}${isForAnalysis ? '&vibration_analysis=true' : ''}`;
  const { datapoints } = recordOf<{ datapoints?: unknown }>(await httpGet(path), {});
  return listOf(datapoints, { datapoints: due(list(record(datapointShape)), []) });
};

const isAboutNobody = (error: unknown) => statusOf(error) === 404;

/**
 * One deleted sensor makes the request for all of them fail. Then each half is asked for by itself, until only that
 * sensor is missing.
 */
const findAll = async (askFor: Ask, deviceIds: readonly number[]): Promise<DeviceDatapoints[]> => {
  try {
    return await askFor(deviceIds);
  } catch (error) {
    if (!isAboutNobody(error) || deviceIds.length < 2) throw error;
    const middle = deviceIds.length >> 1;
    const halves = [deviceIds.slice(0, middle), deviceIds.slice(middle)];
    const answers = await Promise.allSettled(halves.map(ids => findAll(askFor, ids)));
    const failed = answers.filter(answer => answer.status === 'rejected');
    const worse = failed.find(({ reason }) => !isAboutNobody(reason)) ?? (failed.length > 1 ? failed[0] : undefined);
    if (worse) throw worse.reason;
    return answers.flatMap(answer => (answer.status === 'fulfilled' ? answer.value : []));
  }
};

export const getRawDeviceDatapoints = async (
  slug: string,
  deviceIds: readonly number[],
  /** Asks only for datapoints that can be analysed. */
  isForAnalysis = false,
): Promise<RawDeviceDatapointsAPIResponse> => ({
  datapoints: await findAll(ids => ask(slug, ids, isForAnalysis), deviceIds),
});
