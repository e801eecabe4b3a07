/*
 * Draws the e-mail field of the invitation form with a keyboard and autofill meant for addresses.
 * `error` is passed on as `formLessError`, while the ref and both handlers travel in `rest`, which
 * is spread last.
 */
import type { Ref } from 'react';
import { VTTextInput, type VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { InviteUserTestIDs } from '../testIds';

interface InviteUserEmailProps {
  ref: Ref<VTTextInputRef>;
  error?: string;
  onChangeText: (text: string) => void;
  onSubmitEditing: () => void;
}

export const InviteUserEmail = ({ error, ...rest }: InviteUserEmailProps) => (
  <VTTextInput
    label="User Email"
    keyboardType="email-address"
    autoCapitalize="none"
    autoComplete="email"
    textContentType="emailAddress"
    returnKeyType="done"
    submitBehavior="submit"
    formLessError={error}
    testID={InviteUserTestIDs.INPUT_USER_EMAIL}
    {...rest}
  />
);
