/*
 * Remembers how the last invitation ended. A reset returns the status to INIT, so that the next
 * success is a change that effects can notice.
 */
import { reducerOf } from '@/core/reducer';
import { InviteUserActions } from './actions';

/**
 * The members are numbers and INIT is 0, hence falsy: compare with a member instead of testing for
 * truth.
 */
export enum INVITE_USER_STATUS {
  INIT,
  PROGRESS,
  SUCCESS,
  ERROR,
}

const initialState: { status: INVITE_USER_STATUS } = { status: INVITE_USER_STATUS.INIT };

export const inviteUserReducer = reducerOf(initialState, on => {
  on(InviteUserActions.inviteUserSuccess, () => ({ status: INVITE_USER_STATUS.SUCCESS }));
  on(InviteUserActions.inviteUserFailure, () => ({ status: INVITE_USER_STATUS.ERROR }));
  on(InviteUserActions.resetInviteUser, () => initialState);
});
