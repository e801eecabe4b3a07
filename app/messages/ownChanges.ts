// The asset list changes when a websocket tells of a change. What the user changes while there is none, as in the first
// seconds after sign-in, would never show: then the list is read again.
import { put, takeEvery } from 'typed-redux-saga';
import { WebSocketActions } from '@/core/channels/websocket/actions';
import { selectState } from '@/core/store';
import { DeviceAndGroupListActions as Assets, MergedAssetListActions } from '@/features/device/assets/public';
import { DeleteDeviceActions } from '@/features/device/records/public';
import { selectSelectedOrg } from '@/features/organisation/public';

/** The cloud tells of a change a moment before it answers: a websocket younger than this may have come too late. */
const surelyHeardAfterMs = 2000;

const changes = [
  Assets.handleCreateGroupSuccess,
  Assets.handleEditGroupSuccess,
  Assets.handleDeleteGroupSuccess,
  Assets.handleMoveDeviceToGroupSuccess,
  Assets.handleMoveGroupToGroupSuccess,
  DeleteDeviceActions.deleteDeviceSuccess,
].map(({ type }) => type);

type SocketEvent = ReturnType<typeof WebSocketActions.webSocketOpened | typeof WebSocketActions.webSocketClosed>;

export function* watchOwnChanges() {
  const { webSocketOpened, webSocketClosed } = WebSocketActions;
  let openSince = Infinity;
  yield* takeEvery([webSocketOpened.type, webSocketClosed.type], ({ type, socketType }: SocketEvent) => {
    if (socketType === 'DEVICE') openSince = type === webSocketOpened.type ? Date.now() : Infinity;
  });
  yield* takeEvery(changes, function* readUnheard() {
    if (Date.now() - openSince > surelyHeardAfterMs) return;
    const current = yield* selectState(selectSelectedOrg);
    if (current) yield* put(MergedAssetListActions.assetListRefresh(current.slug));
  });
}
