import { useEffect, useRef } from 'react';
import { Keyboard, type ScrollViewInstance } from 'react-native';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { AuthPage } from '../components/AuthPage';
import { ResetPasswordForm } from '../resetPassword/ResetPasswordForm';
import { ResetPasswordType } from '../resetPassword/types';
import { AcceptInviteProgress, InviteAcceptFailed } from './InviteViews';
import { ACCEPT_INVITE_STATUS } from './types';
import { useAcceptInvite } from './useAcceptInvite';

export const AcceptInvite = () => {
  const page = useRef<ScrollViewInstance>(null);
  const { loginStatus, acceptInviteStatus, isUnanswerable, invitation, isFederated, proceed, leave } =
    useAcceptInvite();
  useEffect(() => Keyboard.dismiss(), []);

  if (loginStatus === 'RESET_PASSWORD_REQUIRED') {
    return (
      <AuthPage title="Accept Veltrane Cloud Portal Invitation" scrollRef={page}>
        <VTTextInput
          label="User Email"
          defaultValue={invitation.email}
          disabled
          autoComplete="email"
          textContentType="username"
        />
        <ResetPasswordForm
          resetPasswordType={ResetPasswordType.ACCEPT_INVITE_AND_SET_PASSWORD}
          onSubmitEditingPassword={() => page.current?.scrollToEnd()}
        />
      </AuthPage>
    );
  }
  if (loginStatus === 'ERROR' || acceptInviteStatus === ACCEPT_INVITE_STATUS.ERROR || isUnanswerable) {
    return (
      <AuthPage>
        <InviteAcceptFailed title="Failed to accept Invite" goBackClicked={leave} />
      </AuthPage>
    );
  }
  if (acceptInviteStatus === ACCEPT_INVITE_STATUS.EXPIRED) {
    return (
      <AuthPage>
        <InviteAcceptFailed
          title="Invitation link has already been used"
          subTitle="Please ask administrator to resend the invitation."
          goBackClicked={leave}
        />
      </AuthPage>
    );
  }
  return (
    <AuthPage>
      <AcceptInviteProgress isFederatedProvider={isFederated} onProceedPress={proceed} />
    </AuthPage>
  );
};
