// Lets the user pick a file of narrowbands. Every refusal is told here; the caller then gets nothing, as after a cancel.
import { Platform } from 'react-native';
import type { Dispatch } from 'redux';
import { CSV_FILE_PARSE_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { files } from '@/core/phone/files';
import { pickDocument, type PickedDocument } from '@/core/phone/pickers';
import type { NarrowbandRow } from '../form/state';
import { type Complaint, readNarrowbands } from './readNarrowbands';

interface ImportedNarrowbands {
  rows: NarrowbandRow[];
  filename: string;
}

const csvTypes = ['text/csv', 'text/comma-separated-values'];
// Some phones report a CSV file as plain text, or as a file of the program that opens it.
const vagueTypes = ['text/plain', 'application/vnd.ms-excel'];

// Android would not let the user choose tables that it knows by another type, so every file is offered there and
// checked afterwards.
const offeredTypes = Platform.OS === 'ios' ? ['text/csv'] : ['*/*'];

const complain = (dispatch: Dispatch, { title, message }: Complaint) =>
  void dispatch(toast({ title, message, kind: 'error' }));

export const handleManualNarrowbandCSVData = async (
  dispatch: Dispatch,
  path: string,
  filename: string,
): Promise<ImportedNarrowbands | undefined> => {
  dispatch(showProgressFor(CSV_FILE_PARSE_PROCESS_ID));
  try {
    const read = readNarrowbands(await files.readText(path));
    if ('rows' in read) return { rows: read.rows, filename };
    complain(dispatch, read.complaint);
  } catch (error) {
    console.error('A file of narrowbands could not be read', describeError(error));
  } finally {
    dispatch(removeProgressFor(CSV_FILE_PARSE_PROCESS_ID));
  }
  return undefined;
};

const isTable = ({ mime = '', name = '' }: PickedDocument) =>
  Platform.OS === 'ios' || csvTypes.includes(mime) || (vagueTypes.includes(mime) && /\.csv$/i.test(name));

export const importManualNarrowband = async (dispatch: Dispatch): Promise<ImportedNarrowbands | undefined> => {
  try {
    const answer = await pickDocument(offeredTypes);
    if (answer.kind !== 'picked') return undefined;
    const { uri, name = 'Unnamed file' } = answer.item;
    if (isTable(answer.item)) return await handleManualNarrowbandCSVData(dispatch, uri, name);
    complain(dispatch, { title: 'Invalid file', message: 'Please select a valid CSV file' });
  } catch (error) {
    console.error('No file of narrowbands was picked', describeError(error));
  }
  return undefined;
};
