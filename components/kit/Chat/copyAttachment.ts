// Every picked file is copied into the cache: the picker's own file may be gone before it is sent.
import type { Dispatch } from 'redux';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import type { PickedImage } from '@/core/phone/pickers';
import { withoutFolders } from '@/core/documents/files';
import { unnamedPdf } from '@/core/documents/pdfFiles';
import type { PickedPDF } from '@/core/documents/pickers';
import type { ChatAttachment } from './types';

/**
 * The note goes to the error log and the failure text to the user. The name is appended to the
 * cache folder as it stands, so it must hold no folders.
 */
type Copying = { from: string; name: string; note: string; failure: string };

/**
 * A failed step is logged, shown as a toast and turned into undefined, so callers need no try of
 * their own.
 */
const copyIntoCache = async (
  { from, name, note, failure }: Copying,
  dispatch: Dispatch,
): Promise<string | undefined> => {
  try {
    const target = files.folders.caches + name;
    // Clears a file left under the same name, so that the copy doesn't meet an existing target.
    await files.remove(target);
    await files.copy(from, target);
    // The await matters: returning the bare promise would let a rejection of viewUri slip past the
    // catch below.
    return await files.viewUri(target);
  } catch (error) {
    VTBugsnag.notify(note, error);
    dispatch(toast({ title: 'Error', message: failure, kind: 'error' }));
    return undefined;
  }
};

export const copyPickedImage = async (
  image: PickedImage,
  source: 'camera' | 'gallery',
  dispatch: Dispatch,
): Promise<ChatAttachment | undefined> => {
  // The name comes from the clock and not from the picker, and it ends in .jpg whatever the
  // image's mime says.
  const fileName = `${Date.now()}.jpg`;
  const copying = {
    from: image.path,
    name: fileName,
    note: 'Unknown error in onImagePickerDone:',
    failure: 'Failed to process the selected image.',
  };
  const uri = await copyIntoCache(copying, dispatch);
  return uri === undefined ? undefined : { uri, mime: image.mime, fileName, source };
};

export const copyPickedPDF = async (picked: PickedPDF, dispatch: Dispatch): Promise<ChatAttachment | undefined> => {
  // A name with nothing left once its folders are cut off falls back to unnamedPdf.
  const fileName = withoutFolders(picked.name) || unnamedPdf;
  // An earlier document of the same name may still be on its way to the cloud.
  const name = `${Date.now()}-${fileName}`;
  const copying = {
    from: picked.uri,
    name,
    note: 'Unknown error in onPDFPickerDone:',
    failure: 'Failed to process the selected PDF document.',
  };
  const uri = await copyIntoCache(copying, dispatch);
  // The attachment carries the name without the time: 'My report.pdf' picked at time 1 is stored
  // as '1-My report.pdf' but keeps its own fileName.
  return uri === undefined ? undefined : { uri, mime: 'application/pdf', fileName, source: 'document' };
};
