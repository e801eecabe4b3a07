import { type FetchStatus, reducerOf } from '@/core/reducer';
import { ResetDatapointActions as Actions } from './actions';

interface ResetDatapointState {
  status: FetchStatus;
  /** The sensor whose value was reset last. */
  successData?: { slug: string; deviceId: number | string };
}

const initial: ResetDatapointState = { status: 'INIT' };

export const resetDatapointReducer = reducerOf(initial, on => {
  on(Actions.resetDatapointProgress, () => ({ status: 'PROGRESS' }));
  on(Actions.resetDatapointSuccess, (_, { slug, deviceId }) => ({
    status: 'SUCCESS',
    successData: { slug, deviceId },
  }));
  on(Actions.resetDatapointFailure, () => ({ status: 'ERROR' }));
  on(Actions.resetDatapointReset, () => initial);
});
