// What the store root takes from here.
import { put, takeEvery } from 'typed-redux-saga';
import type { ActionOf } from '@/core/sagas/operation';
import { MergedAssetListActions } from '@/features/device/assets/public';
import { deviceDetailsActions } from '@/features/device/records/public';

function* tellDetails({ payload }: ActionOf<typeof MergedAssetListActions.updateDeviceInAssetList>) {
  yield* put(deviceDetailsActions.deviceDetailsTold(payload));
}

/** What others change of a sensor shows in its open details, as it does on the list. */
export function* watchToldDetails() {
  yield* takeEvery(MergedAssetListActions.updateDeviceInAssetList.type, tellDetails);
}
