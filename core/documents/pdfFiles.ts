// Saves a PDF where the user finds it and answers that place as a text.
import { Platform } from 'react-native';
import { appManifest } from '@/core/config/manifest';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { FileSaveMediaStore } from '@/core/phone/mediaStore';
import { generateUniqueFileName, sanitizeFileName, splitExtension } from './files';
import { isNetworkUri } from '../utils/urls';

export const unnamedPdf = 'unnamed_file.pdf';

const failureText = 'Error downloading and saving PDF file: ';

const saveOutsideTheApp = (source: string, name: string): Promise<string> =>
  new Promise((resolve, reject) => {
    if (!FileSaveMediaStore) throw new Error('Unsupported platform');
    const fail = (failure: unknown): void => {
      VTBugsnag.notify(failureText, failure);
      reject(failure);
    };
    FileSaveMediaStore.downloadAndSavePDF(source, name, fail, savedName =>
      resolve(`Documents/${appManifest.name}/${savedName}`),
    );
  });

const copyIntoDocuments = async (source: string, name: string): Promise<string> => {
  const folder = `${files.folders.documents}${appManifest.name}/`;
  await files.makeFolder(folder);
  await files.copy(source, folder + (await generateUniqueFileName(folder, ...splitExtension(name))));
  return `Documents/${appManifest.name}`;
};

const saveOnIos = async (source: string, name: string): Promise<string | null> => {
  try {
    const folder = files.folders.documents;
    const unique = await generateUniqueFileName(folder, ...splitExtension(name));
    if (isNetworkUri(source)) await download(source, folder + unique);
    else await files.copy(source, folder + unique);
    return `${appManifest.name}/${unique}`;
  } catch (error) {
    VTBugsnag.notify(failureText, error);
    return null;
  }
};

const download = async (url: string, path: string): Promise<void> => {
  const { status } = await files.download(url, path);
  // An error page must not be saved as the document.
  if (status !== 200) throw new Error(`The server answered ${status}`);
};

export async function downloadAndSavePDF(source: string, fileName: string): Promise<string | null> {
  const given = sanitizeFileName(fileName) || unnamedPdf;
  // Phones open a file by its extension.
  const name = /\.pdf$/i.test(given) ? given : `${given}.pdf`;
  if (Platform.OS === 'ios') return saveOnIos(source, name);
  // A browser has no files of its own to copy: it saves every kind of source by a download.
  return isNetworkUri(source) || Platform.OS === 'web'
    ? saveOutsideTheApp(source, name)
    : copyIntoDocuments(source, name);
}
