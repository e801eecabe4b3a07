// Hands a copy of the current picture to the cropper and the result to the screen.
import { useState } from 'react';
import { Image } from 'react-native';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { files } from '@/core/phone/files';
import { cropImage } from '@/core/phone/pickers';
import { useAppDispatch } from '@/core/store';
import { isNetworkUri } from '@/core/utils/urls';
import type { GalleryEdit } from './types';

/** Says in the log which step failed, and fails on. */
const step = async <T>(failure: string, work: () => Promise<T>): Promise<T> => {
  try {
    return await work();
  } catch (error) {
    console.warn(failure, describeError(error));
    throw error;
  }
};

const download = async (uri: string, path: string): Promise<void> => {
  const { status } = await files.download(uri, path);
  if (status !== 200) throw new Error(`The server answered ${status}`);
};

const makeWorkingCopy = (uri: string, path: string): Promise<void> =>
  isNetworkUri(uri)
    ? step('Unable to download gallery image before edit', () => download(uri, path))
    : step('Unable to copy gallery image before edit', () => files.copy(uri, path));

const readSize = async (path: string): Promise<{ width: number; height: number }> => {
  const uri = await files.viewUri(path);
  return new Promise((resolve, reject) => Image.getSize(uri, (width, height) => resolve({ width, height }), reject));
};

const cropAndHandOver = async (path: string, index: number, edit: GalleryEdit): Promise<void> => {
  const size = await step('Failed to infer image size, unable to edit the image', () => readSize(path));
  await step('Failed to save the edited image', async () => {
    const answer = await cropImage(path, size);
    if (answer.kind !== 'picked') return;
    const edited = `${files.folders.pictures}${Date.now()}.jpg`;
    await files.copy(answer.item.path, edited);
    await edit.postImageEdit(await files.viewUri(edited), index);
  });
};

export const useEditImage = (edit: GalleryEdit | undefined) => {
  const [isPreparing, setIsPreparing] = useState(false);
  const dispatch = useAppDispatch();

  const editImage = async (uri: string, index: number): Promise<void> => {
    if (!edit?.enabled) return;
    const path = `${files.folders.caches}temp_${index}.jpg`;
    setIsPreparing(true);
    try {
      await makeWorkingCopy(uri, path);
      setIsPreparing(false);
      await cropAndHandOver(path, index, edit);
    } catch (error) {
      dispatch(
        toast({ title: 'Error', message: 'Failed to open image editor, please try again later.', kind: 'error' }),
      );
      VTBugsnag.notify('Failed to process image before editing', error);
    }
    setIsPreparing(false);
  };
  return { isPreparing, editImage };
};
