import { useEffect, useRef } from 'react';
import { Keyboard, type ScrollViewInstance } from 'react-native';
import { VTHapticFeedback } from '@/components/utility';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { AuthPage } from '../components/AuthPage';
import { UniversalLinkingActions } from '../links/actions';
import { ForgotPasswordSubmitActions } from '../resetPassword/actions';
import { ResetPasswordForm } from '../resetPassword/ResetPasswordForm';
import { ResetPasswordType } from '../resetPassword/types';

/** Every further reset link puts one more of these on top: leaving one leaves them all. */
export const ResetPasswordContainer = ({ navigation }: ScreenProps<'ResetPasswordContainer'>) => {
  const dispatch = useAppDispatch();
  const page = useRef<ScrollViewInstance>(null);
  const isDone = useAppSelector(state => state.features.auth.forgotPasswordSubmit.status === 'SUCCESS');

  // However the user leaves, he is done with the link. If it stayed in the store, the app would ask about it after the
  // next sign-in.
  useEffect(
    () => navigation.addListener('beforeRemove', () => dispatch(UniversalLinkingActions.resetUniversalLinkingState())),
    [dispatch, navigation],
  );

  useEffect(() => {
    if (!isDone) return;
    // If this success stayed in the store, the next reset would find it and close at once.
    dispatch(ForgotPasswordSubmitActions.forgotPasswordSubmitReset());
    navigation.popToTop();
  }, [isDone, dispatch, navigation]);

  const cancel = () => {
    VTHapticFeedback.light();
    Keyboard.dismiss();
    navigation.popToTop();
  };
  return (
    <AuthPage title="Reset Password" scrollRef={page}>
      <ResetPasswordForm
        resetPasswordType={ResetPasswordType.EXISTING_USER_RESET_PASSWORD}
        onSubmitEditingPassword={() => page.current?.scrollToEnd()}
        onCancel={cancel}
      />
    </AuthPage>
  );
};
