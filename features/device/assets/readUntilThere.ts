// The asset list is made of several answers, so no single question asks for it until it is there.
import { delay, put, race, take } from 'typed-redux-saga';
import { newsMissed } from '@/core/channels/missedNews';
import { isPassing } from '@/core/http';
import { reloading } from '@/core/reducer';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from './actions';

const failures = [Lists.handleDeviceListFailure.type, Lists.handleGroupListFailure.type];
const firstPauseMs = 5000;
const longestPauseMs = 60_000;

type Outcome = ReturnType<typeof Lists.handleDeviceListSuccess | typeof Lists.handleDeviceListFailure>;

/** After missed changes the whole organisation is read again anyway. */
function* pauseOrNews(pauseMs: number) {
  const { isOver } = yield* race({ isOver: delay(pauseMs), news: take(newsMissed.type) });
  return isOver === true;
}

/** Runs for as long as the organisation stays the current one. */
export function* readUntilThere({ slug }: ReturnType<typeof Merged.assetListFetch>) {
  let pauseMs = firstPauseMs;
  while (true) {
    const outcome = yield* take<Outcome>([Lists.handleDeviceListSuccess.type, ...failures]);
    if (!('error' in outcome)) pauseMs = firstPauseMs;
    else if (isPassing(outcome.error)) {
      if (yield* pauseOrNews(pauseMs)) yield* put(reloading(Merged.assetListRefresh(slug)));
      pauseMs = Math.min(2 * pauseMs, longestPauseMs);
    }
  }
}
