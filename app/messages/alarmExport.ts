// Fetches the file of exported alarms once the cloud says where it is.
import { Platform } from 'react-native';
import { call, put } from 'typed-redux-saga';
import { appManifest } from '@/core/config/manifest';
import { toast, TOAST_ALARM_EXPORT_DOWNLOAD } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { files } from '@/core/phone/files';
import { saveDataInCSVFile } from '@/core/documents/csvFiles';
import { withoutFolders } from '@/core/documents/files';

const isIos = Platform.OS === 'ios';

/** The name is the path's last part; a query may hold "/" too, so it goes first. */
export function exportFileName(link: string): string {
  const [path = ''] = link.split('?');
  const name = withoutFolders(decodeURIComponent(path.slice(path.lastIndexOf('/') + 1))).replaceAll(':', '_');
  if (name === '') throw new Error('The export has no file name');
  return name;
}

async function download(link: string, path: string): Promise<void> {
  const { status } = await files.download(link, path);
  // An expired link answers with a page that explains so; it must not pass for the table.
  if (status !== 200) throw new Error(`The download answered ${status}`);
}

async function saveExport(link: string): Promise<void> {
  const name = exportFileName(link);
  const { documents } = files.folders;
  if (isIos) return download(link, documents + name);
  const temporary = `${documents}temp.csv`;
  await download(link, temporary);
  const place = await saveDataInCSVFile(await files.readText(temporary), name.replace(/\.csv$/i, ''));
  if (!place) throw new Error('The export could not be saved');
}

const tell = (title: string, message: string, kind: 'success' | 'error') =>
  put(toast({ title, message, kind, id: TOAST_ALARM_EXPORT_DOWNLOAD }));

export function* alarmDownloadFile(link: string) {
  try {
    yield* call(saveExport, link);
    const folder = `${isIos ? 'Files' : 'Documents'}/${appManifest.name}`;
    yield* tell('Success', `Exported alarms file saved to ${folder} folder`, 'success');
  } catch (error) {
    VTBugsnag.notify(`Error while saving alarm export file: ${JSON.stringify(describeError(error))}`);
    yield* tell('Error', "File couldn't be downloaded, please try again.", 'error');
  }
}
