// Tables that the user exports. Live mode grows one file by saving to its name again and again.
import { Platform } from 'react-native';
import { appManifest } from '@/core/config/manifest';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { FileSaveMediaStore } from '@/core/phone/mediaStore';
import { withoutFolders } from './files';

const saveOutsideTheApp = (text: string, name: string): Promise<void> =>
  new Promise((resolve, reject) => {
    // Callers treat a failure without a value and an empty result alike as a failed save.
    const fail = (message: string) => (failure: unknown) => {
      VTBugsnag.notify(message, failure);
      reject(undefined);
    };
    try {
      if (!FileSaveMediaStore) throw new Error('Unsupported platform');
      FileSaveMediaStore.saveCSVFile(text, name, fail('CSV file save failed'), resolve);
    } catch (error) {
      fail('Error in saveDataInCSVFile')(error);
    }
  });

/** Answers where the user finds the file. */
export async function saveDataInCSVFile(text: string, fileName: string): Promise<string | null> {
  const name = withoutFolders(fileName);
  const place = `${appManifest.name}/Documents/${name}.csv`;
  if (Platform.OS !== 'ios') {
    await saveOutsideTheApp(text, name);
    console.info('CSV File write success!');
    return place;
  }
  try {
    await files.appendText(`${files.folders.documents}${name}.csv`, text);
    return place;
  } catch (error) {
    VTBugsnag.notify('Error in saveDataInCSVFile', error);
    return null;
  }
}

/** Where a mail finds the file of that name. */
export const tempCSVFilePath = (fileName: string): string => `${files.folders.external}${withoutFolders(fileName)}.csv`;

export async function tempSaveDataInCSVFile(text: string, fileName: string): Promise<void> {
  try {
    await files.appendText(tempCSVFilePath(fileName), text);
  } catch (error) {
    VTBugsnag.notify('tempSaveDataInCSVFile error:', error);
  }
}
