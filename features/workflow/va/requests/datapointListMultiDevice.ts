// The datapoints of many devices that take part in the analysis.
import { failureText } from '@/core/utils/serverMessage';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { chunkArray } from '@/core/utils/lists';
import { type DeviceDatapoints, getRawDeviceDatapoints } from '@/features/device/records/public';
import { requestPrefix } from '../constants';
import { saidByService } from './saidByService';

const name = `${requestPrefix}FETCH_VA_DATAPOINT_LIST_MULTIDEVICE`;

interface Found {
  datapoints: readonly DeviceDatapoints[];
}

export const VADatapointListMultiDeviceActions = {
  getDatapointListMultiDevice: action(`${name}_PROGRESS`, (slug: string, deviceIdList: readonly number[]) => ({
    slug,
    deviceIdList,
  })),
  getDatapointListMultiDeviceSuccess: action(`${name}_SUCCESS`, (response: Found) => ({ response })),
  getDatapointListMultiDeviceFailure: action(`${name}_FAILURE`, (error?: string) => ({ error })),
  resetGetDatapointListMultiDevice: action(`${name}_RESET_STATE`),
};
const Actions = VADatapointListMultiDeviceActions;

// More ids would make the address too long.
const mostIdsAtOnce = 60;

export const { ask: askForDatapointList } = question({
  asks: Actions.getDatapointListMultiDevice,
  answers: Actions.getDatapointListMultiDeviceSuccess,
  fails: saidByService(Actions.getDatapointListMultiDeviceFailure),
  send: async ({ slug, deviceIdList }): Promise<Found> => {
    const chunks = chunkArray(deviceIdList, mostIdsAtOnce);
    const answers = await Promise.all(chunks.map(ids => getRawDeviceDatapoints(slug, ids, true)));
    return { datapoints: answers.flatMap(({ datapoints }) => datapoints) };
  },
  tells: error => failureText(error, 'fetching sensor list'),
});
