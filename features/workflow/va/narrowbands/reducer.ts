/*
 * Keeps the grouped narrowbands together with their unit and the status of their latest request.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import type { VAGroupedNarrowband } from '../types';
import { VANarrowbandListActions } from './actions';

export interface VANarrowbandListState {
  status: FetchStatus;
  groupedNarrowbands: readonly VAGroupedNarrowband[];
  /** The unit of the groups' amplitudes. */
  narrowbandYAxisUnit: string | null;
  error: string | null;
}

const initial: VANarrowbandListState = {
  status: 'INIT',
  groupedNarrowbands: [],
  narrowbandYAxisUnit: null,
  error: null,
};

export const vaNarrowbandListReducer = reducerOf(initial, on => {
  // The old groups stay while new ones are fetched.
  on(VANarrowbandListActions.fetchVANarrowbandList, state => ({ ...state, status: 'PROGRESS', error: null }));
  on(VANarrowbandListActions.fetchVANarrowbandListSuccess, (_, { groupedNarrowbands, yAxisUnit }) => ({
    status: 'SUCCESS',
    groupedNarrowbands,
    narrowbandYAxisUnit: yAxisUnit,
    error: null,
  }));
  // Groups and unit are kept together, so the amplitudes still match their unit after a failure.
  // Only the title of the error is stored.
  on(VANarrowbandListActions.fetchVANarrowbandListFailure, (state, { error }) => ({
    ...state,
    status: 'ERROR',
    error: error.title,
  }));
  // Forgets the groups too, unlike a failure.
  on(VANarrowbandListActions.resetVANarrowbandList, () => initial);
});
