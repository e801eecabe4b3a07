import { call, put, takeEvery, takeLatest } from 'typed-redux-saga';
import { dueRecord, listOf } from '@/core/api/shape';
import { httpGet, httpPost, safeSaga, toast } from '@/core/http';
import {
  attachFirmwareActions as Attach,
  type AttachFirmwareRequest,
  type FirmwareRecord,
  GetFirmwareListActions as List,
} from './actions';

const getFirmwares = async (slug: string) => {
  const { results } = await httpGet<{ results?: unknown }>(`orgs/${slug}/firmwares`);
  return listOf<FirmwareRecord>(results, { versions: dueRecord({}) });
};

function* fetchList({ payload }: ReturnType<typeof List.fetchFirmwareList>) {
  yield* put(List.fetchFirmwareListSuccess(yield* call(getFirmwares, payload.slug)));
}

function* fetchListFailed() {
  yield* put(List.fetchFirmwareListFailure());
}

export function* watchFirmwareListSagas() {
  const { type } = List.fetchFirmwareList;
  // The images of an organisation that was left must not follow the reset.
  const outdatedBy = [List.resetFetchFirmware.type];
  const options = {
    progressId: type,
    showProgress: true,
    showAPIErrorToast: true,
    outdatedBy,
    onError: fetchListFailed,
  };
  yield* takeLatest(type, safeSaga(fetchList, options));
}

const postFirmware = ({ slug, deviceId, firmwareId }: AttachFirmwareRequest) =>
  httpPost(`orgs/${slug}/devices/${deviceId}/firmwares/${firmwareId}/apply`, '');

function* attach({ payload }: ReturnType<typeof Attach.attachFirmwareVersion>) {
  const answer = yield* call(postFirmware, payload);
  yield* put(toast({ title: 'Success', message: 'Firmware attached successfully', kind: 'success' }));
  yield* put(Attach.FirmwareVersionSuccess(answer));
}

function* attachFailed(error: unknown) {
  yield* put(Attach.FirmwareVersionFailure(error));
  return yield* put(toast({ title: 'Error', message: 'Failed to attach firmware to device', kind: 'error' }));
}

export function* watchAttachFirmwareSaga() {
  const options = { progressId: 'FIRMWARE_ATTACH', showProgress: true, onError: attachFailed };
  yield* takeEvery(Attach.attachFirmwareVersion.type, safeSaga(attach, options));
}
