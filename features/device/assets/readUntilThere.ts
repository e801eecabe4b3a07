// The asset list is made of several answers, so no single question asks for it until it is there.
import { put, take } from 'typed-redux-saga';
import { isPassing } from '@/core/api/failures';
import { reloading } from '@/core/reducer';
import { growingPauses } from '@/core/sagas/inquiry';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from './actions';

const outcomes = [Lists.handleDeviceListSuccess, Lists.handleDeviceListFailure, Lists.handleGroupListFailure];

type Outcome = ReturnType<typeof Lists.handleDeviceListSuccess | typeof Lists.handleDeviceListFailure>;

/** Runs for as long as the organisation stays the current one. */
export function* readUntilThere({ slug }: ReturnType<typeof Merged.assetListFetch>) {
  const { pause, restart } = growingPauses();
  while (true) {
    const outcome = yield* take<Outcome>(outcomes.map(({ type }) => type));
    if (!('error' in outcome)) restart();
    else if (isPassing(outcome.error)) {
      yield* pause();
      yield* put(reloading(Merged.assetListRefresh(slug)));
    }
  }
}
