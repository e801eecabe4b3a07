// The events of one device whose spectra a waterfall can stack.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { listOf } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { action } from '@/core/sagas/operation';
import type { LooseId, TAWaterfallEvent } from '../types';
import { askedByCall, prefix, reasonOf, tellAndFail } from './answering';

const name = `${prefix}TA_WATERFALL_EVENTS`;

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
  return listOf(await httpGet(`orgs/${slug}/devices/${deviceId}/events?${query}`), {});
};

type Request = ReturnType<typeof Actions.fetchTAWaterfallEvents>;

function* fetchEvents(request: Request): SagaGenerator<readonly TAWaterfallEvent[]> {
  const { slug, deviceId, start, end, dpids } = request;
  yield* put(request);
  const events = yield* call(getTaWaterfallEvents, slug, deviceId, start, end, dpids);
  yield* put(Actions.fetchTAWaterfallEventsSuccess(events));
  return events;
}

export const askForWaterfallEvents = askedByCall(fetchEvents, {
  onError: tellAndFail<Request>('fetching events', error => Actions.fetchTAWaterfallEventsFailure(reasonOf(error))),
});
