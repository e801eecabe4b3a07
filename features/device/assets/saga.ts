import { all, call, put, takeLatest } from 'typed-redux-saga';
import { fewNewsMissed } from '@/core/channels/missedNews';
import { safeSaga } from '@/core/sagas/safeSaga';
import { isReload, reloading } from '@/core/reducer';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from './actions';
import { getDeviceListSaga } from './deviceListSaga';
import { watchGroupEdits } from './groupEdits';
import { alertLevelGroupListSaga, outdatedBy, plainGroupListSaga, readAlertLevelsAgain } from './groupListSagas';
import { readUntilThere } from './readUntilThere';

function* watchDeviceListSaga() {
  const fetchDevices = safeSaga(getDeviceListSaga, { outdatedBy });
  yield* takeLatest([Lists.getDeviceList.type, Lists.refreshDeviceList.type], fetchDevices);
  yield* takeLatest([Lists.getFQDGDeviceList.type, Lists.getFQDGDeviceListReset.type], fetchDevices);
}

function* watchGroupListSaga() {
  const requests = [Lists.getGroupList.type, Lists.refreshGroupList.type];
  yield* takeLatest(requests, plainGroupListSaga);
  yield* takeLatest(requests, alertLevelGroupListSaga);
  yield* takeLatest(fewNewsMissed.type, readAlertLevelsAgain);
}

/** Resets the level first, which ends a request for a level of the previous organisation. */
function* mergedAssetListFetchSaga({ slug }: ReturnType<typeof Merged.assetListFetch>) {
  yield* put(Lists.getFQDGDeviceListReset());
  yield* put(Lists.getDeviceList(slug));
  yield* put(Lists.getGroupList(slug));
}

function* mergedAssetListRefreshSaga(request: ReturnType<typeof Merged.assetListRefresh>) {
  for (const refresh of [Lists.refreshDeviceList(request.slug), Lists.refreshGroupList(request.slug)])
    yield* put(isReload(request) ? reloading(refresh) : refresh);
}

function* watchMergedAssetListSaga() {
  yield* takeLatest(Merged.assetListFetch.type, mergedAssetListFetchSaga);
  yield* takeLatest(Merged.assetListRefresh.type, mergedAssetListRefreshSaga);
  yield* takeLatest(Merged.assetListFetch.type, safeSaga(readUntilThere, { outdatedBy }));
}

export function* deviceListRootSaga() {
  yield* all([
    call(watchDeviceListSaga),
    call(watchGroupListSaga),
    call(watchGroupEdits),
    call(watchMergedAssetListSaga),
  ]);
}
