import { useForm, useWatch } from 'react-hook-form';
import { KeyboardAvoidingView, Platform, StyleSheet, TouchableOpacity, useWindowDimensions } from 'react-native';
import { VTDialogHeader } from '@/components/component';
import { VTForm, VTHStack, VTProgress, VTText, VTTextInput, VTView } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_CREATE_EDIT_GROUP_NAME, dismissDialog } from '@/core/feedback/dialogs';
import { useAppDispatch } from '@/core/store';
import { DeviceListTestIDs } from '../testIds';
import { useGroupNaming } from './useGroupNaming';

interface CreateEditGroupDialogContentsProps {
  /** The group that gets the name, or the one that gets the new group. */
  currentFQDGPath?: string;
  isCreateGroup: boolean;
  currentGroupName?: string;
}

const nameRules = {
  required: 'Enter group name',
  maxLength: { value: 64, message: 'Maximum 64 characters are allowed' },
  validate: (name: string) => name.trim() !== '' || 'Invalid Group name',
};

const DialogButton = ({
  text,
  disabled,
  onPress,
  testID,
}: {
  text: string;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
}) => (
  <TouchableOpacity
    disabled={disabled}
    onPress={onPress}
    style={styles.button}
    testID={testID}
    accessibilityLabel={testID}
    accessibilityRole="button"
  >
    <VTText fontWeight="semiBold" color={disabled ? Colors.disabledText : Colors.primary}>
      {text}
    </VTText>
  </TouchableOpacity>
);

export const CreateEditGroupDialogContents = ({
  currentFQDGPath,
  isCreateGroup,
  currentGroupName = '',
}: CreateEditGroupDialogContentsProps) => {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const methods = useForm({ defaultValues: { groupName: currentGroupName } });
  const onNameTaken = () => methods.setError('groupName', { message: 'Device group name already exists' });
  const { isSending, send } = useGroupNaming({ isCreateGroup, currentFQDGPath, onNameTaken });
  const groupName = useWatch({ control: methods.control, name: 'groupName' });
  const isUnchanged = !isCreateGroup && groupName === currentGroupName;
  // What was wrong with the old name says nothing of the new one.
  const forgetError = () => methods.clearErrors('groupName');
  const submit = methods.handleSubmit(values => send(values.groupName.trim()));

  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : 'position'}
      keyboardVerticalOffset={Platform.OS === 'android' ? 250 : 0}
    >
      <VTView style={[styles.dialog, { minWidth: Math.min(width * 0.9, 480) }]}>
        <VTDialogHeader dialogTitle={isCreateGroup ? 'Create Group' : 'Edit Group'} />
        <VTView style={styles.progress}>
          {isSending ? <VTProgress indeterminate color={Colors.tertiary} style={styles.progress} /> : null}
        </VTView>
        <VTView style={styles.field}>
          <VTForm methods={methods}>
            <VTTextInput
              label="Group Name"
              autoFocus
              defaultValue={currentGroupName}
              form={{ enabled: true, name: 'groupName', rules: nameRules }}
              onChangeText={forgetError}
              testID={DeviceListTestIDs.INPUT_CREATE_GROUP}
            />
          </VTForm>
        </VTView>
        <VTHStack style={styles.buttons}>
          <DialogButton
            text={isCreateGroup ? 'Create' : 'Update'}
            disabled={isSending || isUnchanged}
            onPress={() => void submit()}
            testID={DeviceListTestIDs.BTN_CREATE_GROUP}
          />
          <DialogButton
            text="Cancel"
            onPress={() => dispatch(dismissDialog({ id: DIALOG_CREATE_EDIT_GROUP_NAME }))}
            testID={DeviceListTestIDs.BTN_CANCEL_GROUP}
          />
        </VTHStack>
      </VTView>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  dialog: { minHeight: 160 },
  progress: { height: 5 },
  field: { paddingHorizontal: 20, paddingVertical: 12 },
  buttons: { borderTopWidth: 0.5, borderTopColor: Colors.borderGrey },
  button: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
