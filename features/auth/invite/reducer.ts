/*
 * Keeps whether the invitation's screen is absent, shown or hidden; each action sets the status
 * outright, whatever it was before.
 */
import { reducerOf } from '@/core/reducer';
import { AcceptInviteScreenActions } from './actions';
import type { AcceptInviteScreenStateType } from './types';

export const acceptInviteScreenReducer = reducerOf<AcceptInviteScreenStateType>({ status: 'INIT' }, on => {
  on(AcceptInviteScreenActions.reset, () => ({ status: 'INIT' }));
  on(AcceptInviteScreenActions.setVisible, () => ({ status: 'VISIBLE' }));
  on(AcceptInviteScreenActions.setInvisible, () => ({ status: 'INVISIBLE' }));
});
