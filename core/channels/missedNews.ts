// The cloud tells each change once. What it told while this phone was offline or asleep is lost, and whatever was
// read before that counts as old.
import { reducerOf } from '../reducer';
import { action } from '../sagas/operation';
import type { RootState } from '../store';

/** The websockets are open again, so changes are heard from now on. Those before were missed. */
export const newsMissed = action('FRAMEWORK/NEWS/MISSED', () => ({ at: Date.now() }));

/** The app is back from a sleep or a restart of its websockets, which are still being opened. */
export const cameBack = action('FRAMEWORK/NEWS/CAME_BACK');

export const missedNewsReducer = reducerOf({ missedAt: 0 }, on => {
  on(newsMissed, (_, { at }) => ({ missedAt: at }));
});

export const selectMissedAt = (state: RootState): number => state.framework.missedNews.missedAt;
