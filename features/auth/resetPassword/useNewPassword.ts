import { useState } from 'react';
import { useIsRunning } from '@/components/hooks/useIsRunning';
import type { IdentityUser } from '@/core/identity/types';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { acceptInviteActions } from '../invite/actions';
import { invitationOf } from '../invite/invitationOf';
import { loginActions } from '../login/actions';
import { ForgotPasswordSubmitActions } from './actions';
import { ResetPasswordType } from './types';

/** Sends the new password: with the mailed code for a reset, or to accept an invitation. */
export const useNewPassword = (type: ResetPasswordType) => {
  const dispatch = useAppDispatch();
  // The link that has opened the form: another one may arrive while the user types.
  const [link] = useState(useAppSelector(state => state.universalLinking));
  const challengedUser = useAppSelector(state => state.features.auth.login.session);
  const isSending = useIsRunning(ForgotPasswordSubmitActions.forgotPasswordSubmit.type, 'RESET_PASSWORD');
  const sendPassword = (password: string) => {
    if (type === ResetPasswordType.EXISTING_USER_RESET_PASSWORD) {
      const { email = '', code = '' } = link.otherInfo;
      dispatch(loginActions.setUserEmail(email));
      dispatch(ForgotPasswordSubmitActions.forgotPasswordSubmit({ email, code, password }));
      return;
    }
    const { slug, email, role, subOrgSlugs } = invitationOf(link);
    const user = challengedUser as IdentityUser;
    dispatch(
      acceptInviteActions.resetPasswordAndAccept({ user, email, newPassword: password, slug, subOrgSlugs, role }),
    );
  };
  return { sendPassword, isSending };
};
