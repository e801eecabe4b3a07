import { StyleSheet, View } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { useIsRunning } from '@/components/hooks/useIsRunning';
import { EMAIL_VARIFICATION_ACTION_PROGRESS_ID } from '@/core/feedback/progress';
import { useAppDispatch } from '@/core/store';
import { AuthPage } from '../components/AuthPage';
import { loginActions } from '../login/actions';

interface MessageProps {
  message: string;
  isButton?: boolean;
  onPress: () => void;
}

export const VerificationLogoTextButton = ({ message, isButton, onPress }: MessageProps) => (
  <AuthPage>
    <VTText fontSize="h2" style={styles.message}>
      {message}
    </VTText>
    {isButton ? (
      <VTButton onPress={onPress} style={styles.button} testID="FEATURES/AUTH/VERIFICATION/BTN_LOGIN">
        Login
      </VTButton>
    ) : null}
  </AuthPage>
);

interface FailedProps {
  emailId: string;
  errorMessage: string;
  navigateToLogin: () => void;
}

export const EmailVerificationFailed = ({ emailId, errorMessage, navigateToLogin }: FailedProps) => {
  const dispatch = useAppDispatch();
  const isSending = useIsRunning(EMAIL_VARIFICATION_ACTION_PROGRESS_ID);
  const resend = () => {
    console.debug('resendVerification click');
    dispatch(loginActions.resendVerificationLink(emailId));
  };
  return (
    <AuthPage>
      <VTText fontSize="h2" style={styles.message}>
        {errorMessage}
      </VTText>
      <View style={styles.choices}>
        <VTButton
          loading={isSending}
          onPress={resend}
          style={styles.button}
          testID="FEATURES/AUTH/VERIFICATION/BTN_RESEND"
        >
          Resend Email
        </VTButton>
        <VTText>OR</VTText>
        <VTButton onPress={navigateToLogin} style={styles.button} testID="FEATURES/AUTH/VERIFICATION/BTN_LOGIN">
          Login
        </VTButton>
      </View>
    </AuthPage>
  );
};

const styles = StyleSheet.create({
  message: { textAlign: 'center', marginTop: 24 },
  choices: { alignItems: 'center', gap: 12 },
  button: { minWidth: 160, alignSelf: 'center' },
});
