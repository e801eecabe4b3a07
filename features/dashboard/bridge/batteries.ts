// What can be done with the list of batteries: one was replaced, or the list is wanted as a file.
import type { Dispatch } from 'redux';
import { DIALOG_BATTERY_REPLACE_CONFIRM, showDialog } from '@/core/feedback/dialogs';
import { toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { saveDataInCSVFile } from '@/core/documents/csvFiles';
import { getTimeSuffix } from '@/core/utils/dates';

/**
 * Returns the dialog for the caller to dispatch; `confirm` runs on "Yes" alone. An empty sensor
 * name is filtered out, so the message then ends after the question without trailing blank lines.
 */
export const showBatterReplaceConfirmDialog = (sensorName: string, confirm: () => void) =>
  showDialog({
    id: DIALOG_BATTERY_REPLACE_CONFIRM,
    title: 'Confirmation',
    message: ['Confirm sensor battery replacement?', sensorName].filter(Boolean).join('\n\n'),
    buttons: [
      { text: 'Yes', onPress: confirm },
      { text: 'Cancel', onPress: () => undefined },
    ],
  });

/**
 * Gives the place of the saved file, or null for a failure, so the caller needs no catch of its
 * own.
 */
const save = async (csvString: string): Promise<string | null> => {
  try {
    // The `await` has to stay: without it a rejected save would leave this function past the
    // catch.
    return await saveDataInCSVFile(csvString, `Battery Status Report ${getTimeSuffix()}`);
  } catch (error) {
    console.warn('Battery report not saved:', describeError(error));
    return null;
  }
};

export const saveBatteryStatusReportInCSV = async (
  dispatch: Dispatch,
  { csvString }: { csvString?: string },
): Promise<void> => {
  // A missing string and an empty one both stop here, before any file is written.
  if (!csvString) {
    dispatch(toast({ title: 'Unable to save the report', message: 'Invalid CSV data', kind: 'error' }));
    return;
  }
  const place = await save(csvString);
  dispatch(
    place
      ? toast({ title: 'Report saved successfully', message: `Report file saved to ${place}`, kind: 'success' })
      : toast({ title: 'Report save failed', kind: 'error' }),
  );
};
