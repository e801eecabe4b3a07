import { call, put, takeLatest } from 'typed-redux-saga';
import { due, list, listOf, record, text } from '@/core/api/shape';
import { APIServices, FETCHING_DEVICE_NARROWBAND_LIST_PROCESS_ID, httpGet, safeSaga } from '@/core/http';
import { type DatapointNarrowbands, GetDeviceNarrowbandActions as Actions } from './actions';

const bandsOfDatapoint = { narrowband_config: due(list(record({ name: due(text, '') })), []) };

/** By its path alone the request would go to vibration analysis. */
export const getNarrowbands = async ({ slug, deviceId }: { slug: string; deviceId: number | string }) => {
  const path = `orgs/${slug}/devices/${deviceId}/device_narrowbands`;
  const { narrowbands } = await httpGet<{ narrowbands?: unknown }>(path, null, undefined, APIServices.DEVICE);
  return listOf<DatapointNarrowbands>(narrowbands, bandsOfDatapoint);
};

function* fetchNarrowbands({ payload }: ReturnType<typeof Actions.getDeviceNarrowbandList>) {
  yield* put(Actions.getDeviceNarrowbandListSuccess(yield* call(getNarrowbands, payload)));
}

function* fetchFailed(error: unknown) {
  yield* put(Actions.getDeviceNarrowbandListFailure(error));
}

export function* watchGetDeviceNarrowbandListSaga() {
  const { type } = Actions.getDeviceNarrowbandList;
  const options = {
    progressId: FETCHING_DEVICE_NARROWBAND_LIST_PROCESS_ID,
    showProgress: true,
    // The page may be opened for another sensor before the answer arrives.
    outdatedBy: [Actions.deviceNarrowbandListReset.type],
    onError: fetchFailed,
  };
  yield* takeLatest(type, safeSaga(fetchNarrowbands, options));
}
