// Lists change when a websocket tells of a change. What the user changes while there is none, as in the first
// seconds after sign-in, would never show: then the list is read again.
import { put, takeEvery } from 'typed-redux-saga';
import { type SocketType, WebSocketActions } from '@/core/channels/websocket/actions';
import { reloading, type StoreAction } from '@/core/reducer';
import { selectState } from '@/core/store';
import { DeviceAndGroupListActions as Assets, MergedAssetListActions } from '@/features/device/assets/public';
import { DeleteDeviceActions } from '@/features/device/records/public';
import {
  BlockUserActions,
  ChangeUserRoleActions,
  FetchUsersActions,
  RemoveUserActions,
  UpdateAlertBillingActions,
} from '@/features/org-settings/public';
import { selectSelectedOrg } from '@/features/organisation/public';

/** The cloud tells of a change a moment before it answers: a websocket younger than this may have come too late. */
const surelyHeardAfterMs = 2000;

const assetChanges = [
  Assets.handleCreateGroupSuccess,
  Assets.handleEditGroupSuccess,
  Assets.handleDeleteGroupSuccess,
  Assets.handleMoveDeviceToGroupSuccess,
  Assets.handleMoveGroupToGroupSuccess,
  DeleteDeviceActions.deleteDeviceSuccess,
];

const userChanges = [
  BlockUserActions.blockUserSuccess,
  BlockUserActions.unblockUserSuccess,
  ChangeUserRoleActions.changeUserRoleSuccess,
  RemoveUserActions.removeUserSuccess,
  UpdateAlertBillingActions.updateAlertBillingSuccess,
];

function* watchChanges(
  changes: readonly { type: string }[],
  toldBy: SocketType,
  readList: (slug: string) => StoreAction,
) {
  let openSince = Infinity;
  yield* takeEvery(
    [WebSocketActions.webSocketOpened.type, WebSocketActions.webSocketClosed.type],
    (event: StoreAction & { socketType: SocketType }) => {
      if (event.socketType === toldBy)
        openSince = event.type === WebSocketActions.webSocketOpened.type ? Date.now() : Infinity;
    },
  );
  yield* takeEvery(
    changes.map(({ type }) => type),
    function* readUnheard() {
      if (Date.now() - openSince > surelyHeardAfterMs) return;
      const current = yield* selectState(selectSelectedOrg);
      if (current) yield* put(readList(current.slug));
    },
  );
}

export function* watchOwnChanges() {
  yield* watchChanges(assetChanges, 'DEVICE', MergedAssetListActions.assetListRefresh);
  // Quietly: the search and the open card stay.
  yield* watchChanges(userChanges, 'ORG', slug => reloading(FetchUsersActions.getUsersList(slug)));
}
