/*
 * Draws the form for a new password, used both by somebody who resets one and by somebody who
 * accepts an invitation. The fields belong to react-hook-form, which checks them against their
 * rules; the consent to the terms is kept apart in local state and is needed only for an
 * invitation. Pressing the button or finishing the second field takes the same path, and only when
 * both checks pass does the password go to useNewPassword, which sends it.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, View } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTForm } from '@/components/kit/VTForm/VTForm';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/utility';
import { authCommonStyles } from '../components/authCommonStyles';
import { passwordRules, retypeRules } from './passwordRules';
import { TnCCheckbox } from './TnCCheckbox';
import { ResetPasswordType } from './types';
import { useNewPassword } from './useNewPassword';
import { usePasswordFields } from './usePasswordFields';

export const ResetPasswordFormTestIDs = {
  INPUT_PASSWORD: 'FEATURES/AUTH/RESET_PASSWORD_FORM/INPUT_PASSWORD',
  INPUT_RETYPE_PASSWORD: 'FEATURES/AUTH/RESET_PASSWORD_FORM/INPUT_RETYPE_PASSWORD',
  BTN_CANCEL: 'FEATURES/AUTH/RESET_PASSWORD_FORM/BTN_CANCEL',
  BTN_SET_RESET: 'FEATURES/AUTH/RESET_PASSWORD_FORM/BTN_SET_RESET',
} as const;

interface ResetPasswordFormProps {
  resetPasswordType: ResetPasswordType;
  /** The keyboard covers the second field unless the screen scrolls to its end. */
  onSubmitEditingPassword: () => void;
  /** Leaves a reset undone; an invitation has no way back. */
  onCancel?: () => void;
}

interface FormButtonsProps {
  isInvitation: boolean;
  isSending: boolean;
  onSubmit: () => void;
  onCancel?: () => void;
}

/**
 * An invitation shows its button alone, and a given onCancel has no effect there. A reset shows
 * Cancel beside the button.
 */
const FormButtons = ({ isInvitation, isSending, onSubmit, onCancel }: FormButtonsProps) => (
  <View style={isInvitation ? authCommonStyles.singleBtnParentRow : authCommonStyles.doubleBtnParentRow}>
    {isInvitation ? null : (
      <VTTouchableRipple
        onPress={onCancel}
        style={authCommonStyles.textLink}
        testID={ResetPasswordFormTestIDs.BTN_CANCEL}
      >
        <VTText color={Colors.primary} fontWeight="medium">
          Cancel
        </VTText>
      </VTTouchableRipple>
    )}
    <VTButton
      enableHaptics
      loading={isSending}
      onPress={onSubmit}
      style={[authCommonStyles.formDoneBtn, isInvitation && authCommonStyles.formDoneBtnCenterStyleModifier]}
      testID={ResetPasswordFormTestIDs.BTN_SET_RESET}
    >
      {isInvitation ? 'Create New Password' : 'Reset'}
    </VTButton>
  </View>
);

export const ResetPasswordForm = ({ resetPasswordType, onSubmitEditingPassword, onCancel }: ResetPasswordFormProps) => {
  const isInvitation = resetPasswordType === ResetPasswordType.ACCEPT_INVITE_AND_SET_PASSWORD;
  // The keys must equal the names given to the two inputs below, as the form finds a field's value
  // and rules by its name.
  const methods = useForm({ defaultValues: { password: '', retypePassword: '' } });
  const { passwordField, retypeField } = usePasswordFields();
  const [tnCAccepted, setTnCAccepted] = useState(false);
  // Kept apart from tnCAccepted so that an unticked box is not marked as an error before the user
  // has tried to submit.
  const [showError, setShowError] = useState(false);
  const { sendPassword, isSending } = useNewPassword(resetPasswordType);

  // The first callback runs only when both fields keep their rules, the second when one breaks
  // them; the user then feels a warning.
  const submitValid = methods.handleSubmit(
    ({ password }) => {
      // The form's validation knows nothing of the terms, so they are checked here again. Without
      // this, an invited user with two valid passwords could go on unticked.
      if (!isInvitation || tnCAccepted) sendPassword(password);
    },
    () => VTHapticFeedback.warning(),
  );
  const submit = () => {
    // Set before the fields are validated and whatever their result, so that missing consent and a
    // wrong password show up after the same press. For a reset this is always false.
    setShowError(isInvitation && !tnCAccepted);
    void submitValid();
  };
  const acceptTerms = (isAccepted: boolean) => {
    setTnCAccepted(isAccepted);
    // Ticking removes the error at once. Unticking does not bring it back; that waits for the next
    // submit.
    if (isAccepted) setShowError(false);
  };
  const goToRetype = () => {
    // The focus moves first, then the screen is told, so that it can bring the second field out
    // from under the keyboard.
    retypeField.current?.textInput?.focus();
    onSubmitEditingPassword();
  };

  return (
    <VTForm methods={methods}>
      <VTTextInput
        ref={passwordField}
        label="Password"
        type="password"
        form={{ enabled: true, name: 'password', rules: passwordRules }}
        autoFocus
        autoComplete="new-password"
        textContentType="newPassword"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={goToRetype}
        testID={ResetPasswordFormTestIDs.INPUT_PASSWORD}
      />
      <VTTextInput
        ref={retypeField}
        label="Re-enter Password"
        type="password"
        form={{ enabled: true, name: 'retypePassword', rules: retypeRules }}
        autoComplete="new-password"
        textContentType="newPassword"
        returnKeyType="done"
        onSubmitEditing={() => {
          // The keyboard goes first, so that it does not cover an error message or the terms after
          // the submit.
          Keyboard.dismiss();
          submit();
        }}
        testID={ResetPasswordFormTestIDs.INPUT_RETYPE_PASSWORD}
      />
      {isInvitation ? (
        <TnCCheckbox tnCAccepted={tnCAccepted} setTnCAccepted={acceptTerms} showError={showError} />
      ) : null}
      <FormButtons isInvitation={isInvitation} isSending={isSending} onSubmit={submit} onCancel={onCancel} />
    </VTForm>
  );
};
