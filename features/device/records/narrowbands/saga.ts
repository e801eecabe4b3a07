import { call, put, takeLatest } from 'typed-redux-saga';
import { APIServices, FETCHING_DEVICE_NARROWBAND_LIST_PROCESS_ID, httpGet, safeSaga } from '@/core/http';
import { type DatapointNarrowbands, GetDeviceNarrowbandActions as Actions } from './actions';

/** By its path alone the request would go to vibration analysis. */
const getNarrowbands = ({ slug, deviceId }: { slug: string; deviceId: number | string }) =>
  httpGet<{ narrowbands: DatapointNarrowbands[] }>(
    `orgs/${slug}/devices/${deviceId}/device_narrowbands`,
    null,
    undefined,
    APIServices.DEVICE,
  );

function* fetchNarrowbands({ payload }: ReturnType<typeof Actions.getDeviceNarrowbandList>) {
  const { narrowbands } = yield* call(getNarrowbands, payload);
  yield* put(Actions.getDeviceNarrowbandListSuccess(narrowbands));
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
