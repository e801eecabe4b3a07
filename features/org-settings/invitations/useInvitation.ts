/*
 * Sends an invitation from the form and follows its outcome through the store. The returned
 * function refuses an e-mail address that a listed user already has; otherwise it resets the
 * status, marks the invitation as its own and dispatches it. Once the status is SUCCESS, the
 * effect removes the mark, resets the status and calls `onInvited`.
 */
import { useEffect, useRef } from 'react';
import { TOAST_INVITE_USER_ALREADY_EXIST, toast } from '@/core/feedback/toasts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { roleIdOf } from '../roles/names';
import { selectInviteStatus, selectRoles, selectUsers } from '../selectors';
import { InviteUserActions } from './actions';
import { inviteeOf } from './formRules';
import { INVITE_USER_STATUS } from './reducer';

interface Invitation {
  name: string;
  email: string;
  role: string;
  orgIds: readonly string[];
  slug: string;
  isInvitedFromSuborg: boolean;
}

/**
 * Returns the function that sends an invitation, and calls `onInvited` when it was sent. Invitations sent from user
 * cards don't count.
 */
export const useInvitation = (onInvited: () => void) => {
  const dispatch = useAppDispatch();
  const users = useAppSelector(selectUsers);
  const roles = useAppSelector(selectRoles);
  const status = useAppSelector(selectInviteStatus);
  // Tells a success of this form from one that another sender of the same action has caused. As a
  // ref it can change without a render.
  const isSent = useRef(false);

  useEffect(() => {
    if (status !== INVITE_USER_STATUS.SUCCESS || !isSent.current) return;
    // Cleared first, so that another run of the effect can't call `onInvited` twice for one
    // invitation.
    isSent.current = false;
    dispatch(InviteUserActions.resetInviteUser());
    onInvited();
  }, [status, dispatch, onInvited]);

  return ({ role, isInvitedFromSuborg, ...form }: Invitation) => {
    // Only the users in the store are compared; while that list is empty, nothing is refused here.
    if (users.some(({ email }) => isEmailEqual(email, form.email))) {
      dispatch(
        toast({
          title: 'Error',
          message: 'User already exists in the organisation',
          kind: 'error',
          id: TOAST_INVITE_USER_ALREADY_EXIST,
        }),
      );
      return;
    }
    // With a SUCCESS left over from an earlier invitation, a new success wouldn't change the
    // status and the effect wouldn't notice it.
    dispatch(InviteUserActions.resetInviteUser());
    isSent.current = true;
    dispatch(
      InviteUserActions.inviteUser({
        invitee: inviteeOf({ ...form, roleId: roleIdOf(roles, role) }),
        isInvitedFromSuborg,
      }),
    );
  };
};
