// Second step of the sign-in, for addresses that have a password.
import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useForm } from 'react-hook-form';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTForm } from '@/components/kit/VTForm/VTForm';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { useIsRunning } from '@/components/hooks/useIsRunning';
import { useBackKey } from '@/components/hooks/useBackKey';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/utility';
import { FORGOTTEN_PASSWORD_PROCESS_ID, LOGIN_ACTION_PROGRESS_ID } from '@/core/feedback/processIds';
import { showProgressFor } from '@/core/feedback/progress';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { loginActions } from '../login/actions';
import { AuthProviderActions } from '../provider/actions';
import { authCommonStyles } from './authCommonStyles';
import { PasswordFormTestIDs } from './testIds';

interface PasswordFormProps {
  onBackNav: () => void;
  email: string;
}

const useBack = (onBackNav: () => void) => {
  const dispatch = useAppDispatch();
  const back = () => {
    VTHapticFeedback.soft();
    dispatch(AuthProviderActions.resetProviderState());
    onBackNav();
  };
  // While an invitation's screen lies over this form, the back key does nothing here: going back would reset the
  // provider that the invitation still needs.
  const isCovered = useAppSelector(state => state.features.auth.acceptInviteScreen.status === 'VISIBLE');
  useBackKey(() => {
    if (!isCovered) back();
  });
  return back;
};

const AddressRow = ({ email, onBack }: { email: string; onBack: () => void }) => (
  <VTHStack style={styles.address}>
    <VTIconButton
      icon="arrow-left"
      iconColor={Colors.primaryText}
      onPress={onBack}
      testID={PasswordFormTestIDs.BTN_BACK}
    />
    <View style={styles.email} testID={PasswordFormTestIDs.USER_EMAIL}>
      <VTText numberOfLines={1} ellipsizeMode="middle" fontWeight="medium">
        {email}
      </VTText>
    </View>
  </VTHStack>
);

const ForgotPassword = ({ email }: { email: string }) => {
  const dispatch = useAppDispatch();
  const isSending = useIsRunning(FORGOTTEN_PASSWORD_PROCESS_ID);
  const press = () => {
    Keyboard.dismiss();
    VTHapticFeedback.light();
    if (email) dispatch(loginActions.forgotPasswordCode(email));
  };
  return (
    <VTTouchableRipple
      disabled={isSending}
      onPress={press}
      style={authCommonStyles.textLink}
      testID={PasswordFormTestIDs.FORGOT_PASSWORD}
    >
      <VTText color={Colors.primary} fontWeight="medium">
        Forgot password
      </VTText>
    </VTTouchableRipple>
  );
};

export const PasswordForm = ({ onBackNav, email }: PasswordFormProps) => {
  const dispatch = useAppDispatch();
  const methods = useForm<{ password: string }>({ defaultValues: { password: '' } });
  const back = useBack(onBackNav);
  const isSigningIn = useIsRunning(LOGIN_ACTION_PROGRESS_ID);
  useEffect(() => VTHapticFeedback.soft(), []);

  const submit = methods.handleSubmit(
    ({ password }) => {
      Keyboard.dismiss();
      dispatch(loginActions.login({ password, email: email.trim() }));
      dispatch(showProgressFor(LOGIN_ACTION_PROGRESS_ID));
    },
    () => VTHapticFeedback.warning(),
  );

  return (
    <VTForm methods={methods}>
      <AddressRow email={email} onBack={back} />
      <VTTextInput
        label="Password"
        type="password"
        form={{ enabled: true, name: 'password', rules: { required: 'Password is required' } }}
        autoFocus
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
        testID={PasswordFormTestIDs.INPUT_PASSWORD}
      />
      <View style={authCommonStyles.doubleBtnParentRow}>
        <ForgotPassword email={email} />
        <VTButton
          loading={isSigningIn}
          onPress={() => void submit()}
          style={authCommonStyles.formDoneBtn}
          testID={PasswordFormTestIDs.BTN_LOGIN}
        >
          Login
        </VTButton>
      </View>
    </VTForm>
  );
};

const styles = StyleSheet.create({
  address: { alignItems: 'center', marginLeft: -12 },
  email: { flex: 1 },
});
