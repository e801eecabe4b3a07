// The datapoints of many devices that take part in the analysis.
import { all, call, put, type SagaGenerator } from 'typed-redux-saga';
import { action } from '@/core/sagas/operation';
import { chunkArray } from '@/core/utils/lists';
import { type DeviceDatapoints, getRawDeviceDatapoints } from '@/features/device/records/public';
import { askedByCall, prefix, reasonOf, tellAndFail } from './answering';

const name = `${prefix}FETCH_VA_DATAPOINT_LIST_MULTIDEVICE`;

export const VADatapointListMultiDeviceActions = {
  getDatapointListMultiDevice: action(`${name}_PROGRESS`, (slug: string, deviceIdList: readonly number[]) => ({
    slug,
    deviceIdList,
  })),
  getDatapointListMultiDeviceSuccess: action(
    `${name}_SUCCESS`,
    (response: { datapoints: readonly DeviceDatapoints[] }) => ({ response }),
  ),
  getDatapointListMultiDeviceFailure: action(`${name}_FAILURE`, (error?: string) => ({ error })),
  resetGetDatapointListMultiDevice: action(`${name}_RESET_STATE`),
};
const Actions = VADatapointListMultiDeviceActions;

// More ids would make the address too long.
const mostIdsAtOnce = 60;

type Request = ReturnType<typeof Actions.getDatapointListMultiDevice>;

function* fetchDatapoints(request: Request): SagaGenerator<readonly DeviceDatapoints[]> {
  const { slug, deviceIdList } = request;
  yield* put(request);
  const chunks = chunkArray(deviceIdList, mostIdsAtOnce);
  const answers = yield* all(chunks.map(ids => call(getRawDeviceDatapoints, slug, ids, true)));
  const datapoints = answers.flatMap(answer => answer.datapoints);
  yield* put(Actions.getDatapointListMultiDeviceSuccess({ datapoints }));
  return datapoints;
}

export const askForDatapointList = askedByCall(fetchDatapoints, {
  onError: tellAndFail('fetching sensor list', error => Actions.getDatapointListMultiDeviceFailure(reasonOf(error))),
});
