/*
 * Asks for the name of a CSV file and hands it on once it can be used. The form rules look at the
 * text as typed; then the trimmed name is checked for its characters and, on iOS, against the
 * files already there. A failed check puts its message on the field and leaves the dialog open. A
 * good name closes the dialog first and is passed to `savedFileName` afterwards.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { VTForm } from '@/components/kit/VTForm/VTForm';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTDialogButtons } from '@/components/hosts/dialogs/VTDialogButtons';
import { DIALOG_ENTER_CSV_NAME_IN_LIVE_MODE, dismissDialog } from '@/core/feedback/dialogs';
import { files } from '@/core/phone/files';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { useAppDispatch } from '@/core/store';

/**
 * Spaces at the ends count here, as trimming comes later: 64 characters pass and 65 don't. A name
 * of spaces alone satisfies `required` and is stopped in `nameErrorOf`.
 */
export const validation = {
  fileName: {
    required: 'Enter File name',
    maxLength: { value: 64, message: 'Maximum 64 characters are allowed' },
  },
};

/** Android names a file anew whose name is taken. */
const isFileExists = async (name: string): Promise<boolean> =>
  readPhoneSystem().os === 'ios' && files.exists(`${files.folders.documents}${name}.csv`);

/**
 * Gives the message for a name that can't be used, or undefined. "Hall 1,a-b" passes the pattern,
 * while "a/b", "Hall.1" and "é" don't.
 */
const nameErrorOf = async (name: string): Promise<string | undefined> => {
  if (/[^A-Za-z0-9 _,-]/.test(name)) return 'Special characters not allowed except Underscore, Comma and Hyphen';
  // Comes after the character check, so no slash or dot gets into the path that is looked up. An
  // empty name is refused without a lookup.
  return name === '' || (await isFileExists(name)) ? 'File name already exists' : undefined;
};

export const SaveFileDialogContents = ({ savedFileName }: { savedFileName: (name: string) => void }) => {
  const dispatch = useAppDispatch();
  const methods = useForm({ defaultValues: { fileName: '' } });
  const close = () => dispatch(dismissDialog({ id: DIALOG_ENTER_CSV_NAME_IN_LIVE_MODE }));
  // `handleSubmit` runs this only if the form rules have passed.
  const onSaveBtnClicked = methods.handleSubmit(async ({ fileName }) => {
    const name = fileName.trim();
    const message = await nameErrorOf(name);
    if (message) return methods.setError('fileName', { message });
    close();
    savedFileName(name);
  });
  return (
    <VTForm methods={methods}>
      <VTView style={styles.content}>
        <VTTextInput
          label="Enter File Name"
          form={{ enabled: true, name: 'fileName', rules: validation.fileName }}
          testID="FEATURES/DEVICE/LIVE/CSV_NAME"
        />
      </VTView>
      <VTDialogButtons
        buttons={[
          { text: 'Cancel', onPress: close },
          { text: 'Save', onPress: () => void onSaveBtnClicked(), testID: 'FEATURES/DEVICE/LIVE/BTN_SAVE_CSV' },
        ]}
      />
    </VTForm>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingTop: 8, width: 340, maxWidth: '100%' },
});
