// The events of one device whose spectra a waterfall can stack.
import { due, id, key, listOf, text } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { requestPrefix } from '../constants';
import { saidByService } from './saidByService';
import type { LooseId, TAWaterfallEvent } from '../types';

const name = `${requestPrefix}TA_WATERFALL_EVENTS`;

export const TAWaterfallEventsActions = {
  fetchTAWaterfallEvents: action(
    `${name}/PROGRESS`,
    (slug: string, deviceId: LooseId, start: number, end: number, dpids: readonly number[]) => ({
      slug,
      deviceId,
      start,
      end,
      dpids,
    }),
  ),
  fetchTAWaterfallEventsSuccess: action(`${name}/SUCCESS`, (response: readonly TAWaterfallEvent[]) => ({ response })),
  fetchTAWaterfallEventsFailure: action(`${name}/FAILURE`, (error?: string) => ({ error })),
  resetFetchTAWaterfallEvents: action(`${name}/RESET`),
};
const Actions = TAWaterfallEventsActions;

export interface TAWaterfallEventsState {
  status: FetchStatus;
  /** Oldest first, as the cloud sends them. */
  events: readonly TAWaterfallEvent[];
  error?: string;
}

const initial: TAWaterfallEventsState = { status: 'INIT', events: [] };

export const taWaterfallEventsReducer = reducerOf(initial, on => {
  on(Actions.fetchTAWaterfallEvents, () => ({ status: 'PROGRESS', events: [] }));
  on(Actions.fetchTAWaterfallEventsSuccess, (_, { response }) => ({ status: 'SUCCESS', events: response }));
  on(Actions.fetchTAWaterfallEventsFailure, (_, { error }) => ({ status: 'ERROR', events: [], error }));
  on(Actions.resetFetchTAWaterfallEvents, () => initial);
});

const event = { event_id: key(id), event_name: text, event_date: due(text, ''), event_time: due(text, '') };

/** For callers without a workflow: a failure is theirs to tell. */
export const getTaWaterfallEvents = async (
  slug: string,
  deviceId: LooseId,
  start: number,
  end: number,
  dpids: readonly number[],
): Promise<readonly TAWaterfallEvent[]> => {
  // The cloud writes date and time of each event as the user's clock shows them.
  const zone = encodeURIComponent(new Intl.DateTimeFormat().resolvedOptions().timeZone);
  const query = `start=${start}&end=${end}&timezone=${zone}&dpids=${dpids.join(',')}`;
  return listOf(await httpGet(`orgs/${slug}/devices/${deviceId}/events?${query}`), event);
};

export const { ask: askForWaterfallEvents } = question({
  asks: Actions.fetchTAWaterfallEvents,
  answers: Actions.fetchTAWaterfallEventsSuccess,
  fails: saidByService(Actions.fetchTAWaterfallEventsFailure),
  send: ({ slug, deviceId, start, end, dpids }) => getTaWaterfallEvents(slug, deviceId, start, end, dpids),
  tells: error => failureText(error, 'fetching events'),
});
