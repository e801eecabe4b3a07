import { type FetchStatus, reducerOf } from '@/core/reducer';
import { UniversalLinkingActions, type IncomingLink } from './actions';

export interface UniversalLinkingState extends IncomingLink {
  status: FetchStatus;
}

const initial: UniversalLinkingState = { status: 'INIT', url: '', otherInfo: {} };

export const universalLinkingReducer = reducerOf<UniversalLinkingState>(initial, on => {
  on(UniversalLinkingActions.universalLinkingProgress, () => ({ ...initial, status: 'PROGRESS' }));
  on(UniversalLinkingActions.universalLinkingSuccess, (_, { payload }) => ({
    status: 'SUCCESS',
    url: payload.url,
    otherInfo: payload.otherInfo,
  }));
  on(UniversalLinkingActions.universalLinkingFailure, () => ({ ...initial, status: 'ERROR' }));
  on(UniversalLinkingActions.resetUniversalLinkingState, () => initial);
});
