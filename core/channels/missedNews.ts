// The cloud tells each change once. What it told while this phone was offline or asleep is lost, and whatever was
// read before that counts as old.
import { reducerOf } from '../reducer';
import { action } from '../sagas/operation';
import type { RootState } from '../store';

/** The websockets are open again, so changes are heard from now on. Those before were missed. */
export const newsMissed = action('FRAMEWORK/NEWS/MISSED', () => ({ at: Date.now() }));

/** The app is back from a sleep or a restart of its websockets, which are still being opened. */
export const cameBack = action('FRAMEWORK/NEWS/CAME_BACK', (slug: string) => ({ slug }));

/**
 * Only the changes of some seconds were missed: an organisation was just chosen, or the cloud had closed a websocket.
 * So only what the cloud tells of most, and the user looks at, is read again.
 */
export const fewNewsMissed = action('FRAMEWORK/NEWS/FEW_MISSED', (slug: string) => ({ slug, at: Date.now() }));

export const missedNewsReducer = reducerOf({ missedAt: 0, fewMissedAt: 0 }, on => {
  on(newsMissed, (state, { at }) => ({ ...state, missedAt: at }));
  on(fewNewsMissed, (state, { at }) => ({ ...state, fewMissedAt: at }));
});

export const selectMissedAt = (state: RootState): number => state.framework.missedNews.missedAt;
export const selectFewMissedAt = (state: RootState): number => state.framework.missedNews.fewMissedAt;
