// What the store root takes from here.
import { put, takeEvery } from 'typed-redux-saga';
import type { ActionOf } from '@/core/sagas/operation';
import { selectState } from '@/core/store';
import { MergedAssetListActions } from '@/features/device/assets/public';
import { deviceDetailsActions, selectDeviceDetails } from '@/features/device/records/public';

function* tellDetails({ payload }: ActionOf<typeof MergedAssetListActions.updateDeviceInAssetList>) {
  const { deviceId } = yield* selectState(selectDeviceDetails);
  const told = payload.filter(({ id }) => String(id) === String(deviceId));
  if (told.length > 0) yield* put(deviceDetailsActions.deviceDetailsTold(told));
}

/** What others change of a sensor shows in its open details, as it does on the list. */
export function* watchToldDetails() {
  yield* takeEvery(MergedAssetListActions.updateDeviceInAssetList.type, tellDetails);
}
