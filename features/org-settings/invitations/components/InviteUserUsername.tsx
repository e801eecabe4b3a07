/*
 * Draws the name field of the invitation form, which takes the focus first. With `submitBehavior`
 * set to "submit" the return key keeps the focus here, so `onSubmitEditing` decides where it goes
 * next.
 */
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { InviteUserTestIDs } from '../testIds';

interface InviteUserUsernameProps {
  error?: string;
  onChangeText: (text: string) => void;
  onSubmitEditing: () => void;
}

export const InviteUserUsername = ({ error, ...handlers }: InviteUserUsernameProps) => (
  <VTTextInput
    label="User Name"
    autoFocus
    autoCapitalize="words"
    autoComplete="name"
    textContentType="name"
    returnKeyType="next"
    submitBehavior="submit"
    formLessError={error}
    testID={InviteUserTestIDs.INPUT_USER_NAME}
    {...handlers}
  />
);
