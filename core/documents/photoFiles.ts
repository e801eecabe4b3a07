// Saves pictures into the phone's gallery.
import type { Dispatch } from 'redux';
import { DIALOG_IMAGE_DOWNLOAD_PERMISSION_ERROR } from '@/core/feedback/dialogIds';
import { DOWNLOAD_IMAGE_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { files } from '@/core/phone/files';
import { askPermission } from '@/core/phone/permissions';
import { saveToPhotoLibrary } from '@/core/phone/photoLibrary';
import { sanitizeFileName } from './files';
import { showPermissionDialog } from './permissionDialog';
import { isNetworkUri } from '../utils/urls';

const fetchInto = async (source: string, target: string): Promise<void> => {
  if (!isNetworkUri(source)) return files.copy(source, target);
  const result = await files.download(source, target);
  if (result.status !== 200) throw new Error(`Failure download result = ${JSON.stringify(result)}`);
};

const save = async (source: string, name: string, dispatch: Dispatch): Promise<void> => {
  try {
    const target = files.folders.documents + name;
    await fetchInto(source, target);
    await saveToPhotoLibrary(target);
    dispatch(toast({ title: 'Success', message: 'Image saved in the gallery.', kind: 'success' }));
  } catch (error) {
    VTBugsnag.notify(`Error in downloading and saving image photo: ${JSON.stringify(describeError(error))}`);
    dispatch(
      toast({ title: 'Error', message: 'Failed to download the image, please try again later.', kind: 'error' }),
    );
  }
};

export async function downloadAndSaveImageToGallery(
  source: string,
  fileName: string,
  dispatch: Dispatch,
): Promise<void> {
  const name = sanitizeFileName(fileName) || `${Date.now()}.jpg`;
  if ((await askPermission('photos')) !== 'granted') {
    dispatch(showPermissionDialog(DIALOG_IMAGE_DOWNLOAD_PERMISSION_ERROR, 'photos', 'download'));
    return;
  }
  console.info(`Downloading image from URI: ${source}`);
  dispatch(showProgressFor(DOWNLOAD_IMAGE_PROCESS_ID));
  await save(source, name, dispatch);
  dispatch(removeProgressFor(DOWNLOAD_IMAGE_PROCESS_ID));
}
