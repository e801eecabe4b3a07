import { all, call, put } from 'typed-redux-saga';
import { chunkArray } from '@/core/utils/lists';
import { RawDatapointsActions as Actions } from './actions';
import { devicesPerRequest, getRawDeviceDatapoints } from './request';

export function* getRawDatapointsSaga({ payload }: ReturnType<typeof Actions.fetchRawDatapoints>) {
  const { slug, deviceIds } = payload;
  const answers = yield* all(
    chunkArray(deviceIds, devicesPerRequest).map(ids => call(getRawDeviceDatapoints, slug, ids)),
  );
  yield* put(
    Actions.fetchRawDatapointsSuccess(
      answers.flatMap(({ datapoints }) => datapoints),
      payload,
    ),
  );
}

export function* rawDatapointsFailed(error: unknown, { payload }: ReturnType<typeof Actions.fetchRawDatapoints>) {
  yield* put(Actions.fetchRawDatapointsError(error, payload));
}
