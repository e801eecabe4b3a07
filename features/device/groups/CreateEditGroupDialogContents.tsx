/*
 * Draws a form with one field that creates a group or renames one. The form library holds the text
 * and applies `nameRules`; only a name that passes goes, trimmed, to `useGroupNaming`. That hook
 * reports back whether a request is running and calls `onNameTaken` when the name is refused,
 * which puts the message at the field. Submitting doesn't close the dialog here: the hook
 * dismisses it once the answer has come, while Cancel does so at once.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { VTDialogHeader } from '@/components/kit/VTDateTime/VTDialogHeader';
import { VTForm } from '@/components/kit/VTForm/VTForm';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTDialogButtons } from '@/components/hosts/dialogs/VTDialogButtons';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_CREATE_EDIT_GROUP_NAME, dismissDialog } from '@/core/feedback/dialogs';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { useAppDispatch } from '@/core/store';
import { DeviceListTestIDs } from '@/features/device/groups/public';
import { useGroupNaming } from './useGroupNaming';

interface CreateEditGroupDialogContentsProps {
  /** The group to rename, or the one in which the new group is created. */
  currentFQDGPath?: string;
  isCreateGroup: boolean;
  currentGroupName?: string;
}

/**
 * The length is measured on the text as typed, before trimming.
 */
const nameRules = {
  required: 'Enter group name',
  maxLength: { value: 64, message: 'Maximum 64 characters are allowed' },
  // Blanks alone satisfy `required`, so they need a check of their own.
  validate: (name: string) => name.trim() !== '' || 'Invalid Group name',
};

export const CreateEditGroupDialogContents = ({
  currentFQDGPath,
  isCreateGroup,
  currentGroupName = '',
}: CreateEditGroupDialogContentsProps) => {
  const dispatch = useAppDispatch();
  // Only sets the minimum width: a window 400 wide gives 360, and from about 534 on it stays at
  // 480.
  const { width } = useWindowDimensions();
  const methods = useForm({ defaultValues: { groupName: currentGroupName } });
  const onNameTaken = () => methods.setError('groupName', { message: 'Device group name already exists' });
  const { isSending, send } = useGroupNaming({ isCreateGroup, currentFQDGPath, onNameTaken });
  const groupName = useWatch({ control: methods.control, name: 'groupName' });
  // Never true for a creation, so Create can be pressed on an empty field and then shows why the
  // name is refused.
  const isUnchanged = !isCreateGroup && groupName === currentGroupName;
  // Compares the trimmed text, so blanks typed around the old name don't count as unsaved work.
  useUnsavedText(groupName.trim() !== currentGroupName, "the group's name");
  const submit = methods.handleSubmit(values => send(values.groupName.trim()));

  return (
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
            testID={DeviceListTestIDs.INPUT_CREATE_GROUP}
          />
        </VTForm>
      </VTView>
      <VTDialogButtons
        buttons={[
          {
            text: isCreateGroup ? 'Create' : 'Update',
            isDisabled: isSending || isUnchanged,
            onPress: () => void submit(),
            testID: DeviceListTestIDs.BTN_CREATE_GROUP,
          },
          {
            text: 'Cancel',
            onPress: () => dispatch(dismissDialog({ id: DIALOG_CREATE_EDIT_GROUP_NAME })),
            testID: DeviceListTestIDs.BTN_CANCEL_GROUP,
          },
        ]}
      />
    </VTView>
  );
};

/**
 * The strip for the progress bar keeps its height while empty, so the field doesn't jump when
 * sending starts.
 */
const styles = StyleSheet.create({
  dialog: { minHeight: 160 },
  progress: { height: 5 },
  field: { paddingHorizontal: 20 },
});
