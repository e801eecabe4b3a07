/*
 * Saves the readings of the chart as a CSV file under a name the user chooses. A press first fixes
 * the text and then opens the name dialog, so readings that arrive while the user types aren't in
 * the file. The dialog hands back a checked name, the file is written, and a toast tells how it
 * went.
 */
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { Colors } from '@/components/theme/Colors';
import { saveDataInCSVFile } from '@/core/documents/csvFiles';
import { DIALOG_ENTER_CSV_NAME_IN_LIVE_MODE, showDialog } from '@/core/feedback/dialogs';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { useAppDispatch } from '@/core/store';
import type { CsvButtonProps } from './CsvFileOscView';
import { chartCSV } from './csvText';
import { SaveFileDialogContents } from './SaveFileDialogContents';

/** Saves what the chart shows where the user finds it. */
export const SaveCSVFileOscView = ({ metaData, values, color = Colors.background }: CsvButtonProps) => {
  const dispatch = useAppDispatch();
  // Catches its own failures, which is why the caller can drop the promise with `void`.
  const userSaveCSVFileName = async (name: string, text: string) => {
    try {
      const place = await saveDataInCSVFile(text, name);
      // A save that ends without a place counts as failed, and throwing sends it through the same
      // report and toast as a real error.
      if (!place) throw new Error('The file has no place');
      const folder = readPhoneSystem().os === 'ios' ? 'Files' : 'File Manager/Documents';
      dispatch(
        toast({ title: 'Success', message: `File saved inside ${folder}/Veltrane Cloud Portal`, kind: 'success' }),
      );
    } catch (error) {
      // Only the error report tells the two kinds apart; the user sees the same message for both.
      const kind = metaData.isSingleValueSensor ? 'single value' : 'bulk';
      VTBugsnag.notify(`${kind} Data Write to CSV Failed, error: `, error);
      dispatch(toast({ title: 'Error', message: 'The file could not be saved. Please try again.', kind: 'error' }));
    }
  };
  const press = () => {
    const text = chartCSV(values(), metaData);
    const save = (name: string) => void userSaveCSVFileName(name, text);
    const customComponentJSXElement = <SaveFileDialogContents savedFileName={save} />;
    // Not dismissible, so the dialog closes through its own Cancel and Save buttons.
    dispatch(showDialog({ id: DIALOG_ENTER_CSV_NAME_IN_LIVE_MODE, customComponentJSXElement, isDismissible: false }));
  };
  return <VTIconButton icon="download" iconColor={color} onPress={press} testID="FEATURES/DEVICE/LIVE/BTN_SAVE" />;
};
