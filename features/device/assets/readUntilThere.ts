// The asset list is made of several answers, so no single question asks for it until it is there. Only the part that is
// missing is asked for again: the list of all sensors is by far the largest.
import { all, call, put, race, take } from 'typed-redux-saga';
import { isPassing } from '@/core/api/failures';
import { reloading, type StoreAction } from '@/core/reducer';
import { growingPauses } from '@/core/sagas/inquiry';
import { DeviceAndGroupListActions as Lists, type MergedAssetListActions as Merged } from './actions';

function* untilRead(succeeded: string, failed: string, ask: StoreAction) {
  const { pause, restart } = growingPauses();
  while (true) {
    const outcome = yield* take<StoreAction & { error?: unknown }>([succeeded, failed]);
    if (outcome.type === succeeded) restart();
    else if (isPassing(outcome.error)) {
      const { isThere } = yield* race({ isThere: take(succeeded), isDue: call(pause) });
      if (isThere) restart();
      else yield* put(reloading(ask));
    }
  }
}

/** Runs for as long as the organisation stays the current one. */
export function* readUntilThere({ slug }: ReturnType<typeof Merged.assetListFetch>) {
  const devices = [Lists.handleDeviceListSuccess.type, Lists.handleDeviceListFailure.type] as const;
  // The groups with their alert levels hold all that the plain answer holds, which only comes earlier.
  const groups = [
    Lists.handleGroupListWithExtraDataSuccess.type,
    Lists.handleGroupListWithExtraDataFailure.type,
  ] as const;
  yield* all([
    call(untilRead, ...devices, Lists.refreshDeviceList(slug)),
    call(untilRead, ...groups, Lists.refreshGroupList(slug)),
  ]);
}
