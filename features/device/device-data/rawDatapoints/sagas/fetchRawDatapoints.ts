/*
 * Reads the raw datapoints of many sensors in parallel requests and reports them as one list.
 */
import { all, call, put } from 'typed-redux-saga';
import { RawDatapointsActions as Actions } from '../actions';
import { getRawDeviceDatapoints } from '../request';

const devicesPerRequest = 30;

/**
 * 65 ids give ceil(65 / 30) = 3 slices of 30, 30 and 5; no ids give no request.
 */
const inChunks = (ids: readonly number[]) =>
  Array.from({ length: Math.ceil(ids.length / devicesPerRequest) }, (_, chunk) =>
    ids.slice(chunk * devicesPerRequest, (chunk + 1) * devicesPerRequest),
  );

export function* getRawDatapointsSaga({ payload }: ReturnType<typeof Actions.fetchRawDatapoints>) {
  const { slug, deviceIds } = payload;
  // `all` keeps the order of the slices and fails with the first failure, so no partial list is
  // stored.
  const answers = yield* all(inChunks(deviceIds).map(ids => call(getRawDeviceDatapoints, slug, ids)));
  yield* put(
    Actions.fetchRawDatapointsSuccess(
      answers.flatMap(({ datapoints }) => datapoints),
      slug,
    ),
  );
}

export function* rawDatapointsFailed(error: unknown, { payload }: ReturnType<typeof Actions.fetchRawDatapoints>) {
  yield* put(Actions.fetchRawDatapointsError(error, payload.slug));
}
