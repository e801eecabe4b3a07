/*
 * Holds the raw datapoints of the sensors last asked for. A fetch records the organisation's slug,
 * and both outcomes are compared with it before they may change the state.
 */
import { reducerOf } from '@/core/reducer';
import { RawDatapointsActions as Actions } from './actions';
import { type RawDatapointsState, RawDeviceDatapointsStatus as Status } from './types';

const initial: RawDatapointsState = { status: Status.INIT, datapointsList: [], deviceIdList: [] };

/** Another organisation was asked for since. */
const isOutdated = (state: RawDatapointsState, slug?: string) =>
  slug !== undefined && state.slug !== undefined && slug !== state.slug;

export const rawDatapoints = reducerOf(initial, on => {
  on(Actions.fetchRawDatapoints, (state, { payload }) => ({
    ...state,
    status: Status.FETCHING,
    deviceIdList: payload.deviceIds,
    slug: payload.slug,
  }));
  // After asking for `a` and then `b`, an answer about `a` returns the same state, which stays
  // FETCHING for `b`.
  on(Actions.fetchRawDatapointsSuccess, (state, { payload, slug }) =>
    isOutdated(state, slug) ? state : { ...state, status: Status.READY, datapointsList: payload.datapointsList },
  );
  on(Actions.fetchRawDatapointsError, (state, { slug }) =>
    isOutdated(state, slug) ? state : { ...state, status: Status.ERROR, datapointsList: [] },
  );
  // Keeps the slug, so late answers about another organisation are still recognised.
  on(Actions.resetRawDatapointsState, ({ slug }) => ({ ...initial, slug }));
});
