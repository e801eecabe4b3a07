/*
 * Picks pictures and documents in a browser through a temporary file input, and has pictures
 * cropped in the page. The camera and gallery pickers share one path: permission, chooser,
 * measuring, object URL. `pickPhoto` goes its own way, because it also answers "unavailable" and
 * redraws the picture as a JPEG. A dismissed chooser ends as "cancelled" and a denied or blocked
 * permission as "refused", so callers branch on `kind`.
 */
import { cropInPage } from './cropper';
import { drawAsJpeg } from './jpeg';
import { files } from './files';
import { readPermission } from './permissions';
import type { Picked, PickedImage, Pickers } from './pickers.types';

export type { Picked, PickedDocument, PickedImage } from './pickers.types';

/**
 * Settles through the input's change or cancel event; a dismissed dialog gives undefined rather
 * than an error.
 */
const chooseFile = (accept: string, isCamera = false): Promise<File | undefined> =>
  new Promise(resolve => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    // This is a hint: phone browsers open the rear camera, while desktop browsers tend to show the
    // ordinary file dialog.
    if (isCamera) input.setAttribute('capture', 'environment');
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });

const measure = async (file: File): Promise<{ width: number; height: number }> => {
  const picture = await createImageBitmap(file);
  const { width, height } = picture;
  // Frees the decoded pixels. The size must be read before, as a closed bitmap reports 0 by 0.
  picture.close();
  return { width, height };
};

const pickImage = async (isCamera: boolean): Promise<Picked<PickedImage>> => {
  const permission = await readPermission(isCamera ? 'camera' : 'photos');
  if (permission === 'denied' || permission === 'blocked') return { kind: 'refused' };
  const file = await chooseFile('image/*', isCamera);
  if (!file) return { kind: 'cancelled' };
  const size = await measure(file);
  return {
    kind: 'picked',
    item: { path: URL.createObjectURL(file), mime: file.type, ...size, size: file.size, filename: file.name },
  };
};

export const pickFromCamera: Pickers['pickFromCamera'] = () => pickImage(true);

export const pickFromGallery: Pickers['pickFromGallery'] = () => pickImage(false);

const largestPhoto = { width: 800, height: 600 };

export const pickPhoto: Pickers['pickPhoto'] = async source => {
  const isCamera = source === 'camera';
  const permission = await readPermission(isCamera ? 'camera' : 'photos');
  if (permission === 'unavailable') return { kind: 'unavailable' };
  if (permission === 'denied' || permission === 'blocked') return { kind: 'refused' };
  const file = await chooseFile('image/*', isCamera);
  if (!file) return { kind: 'cancelled' };
  const picture = await createImageBitmap(file);
  const { width, height } = picture;
  // The 1 keeps small pictures from being enlarged. A picture of 1600 by 900 gives min(1, 0.5,
  // 0.67) = 0.5 and becomes 800 by 450.
  const scale = Math.min(1, largestPhoto.width / width, largestPhoto.height / height);
  const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
  return { kind: 'picked', item: await drawAsJpeg(picture, { x: 0, y: 0, width, height }, size) };
};

export const cropImage: Pickers['cropImage'] = async path => cropInPage(await files.readBlob(path));

export const pickDocument: Pickers['pickDocument'] = async types => {
  const file = await chooseFile(types.join(','));
  if (!file) return { kind: 'cancelled' };
  return {
    kind: 'picked',
    item: { uri: URL.createObjectURL(file), name: file.name, mime: file.type, size: file.size },
  };
};
