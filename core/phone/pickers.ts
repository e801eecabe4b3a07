import { readPermission } from './permissions';
import type { Picked, PickedImage, Pickers } from './pickers.types';
import { recordPhoneCall } from './records';

export type { Picked, PickedDocument, PickedImage } from './pickers.types';

const chooseFile = (accept: string, isCamera = false): Promise<File | undefined> =>
  new Promise(resolve => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    if (isCamera) input.setAttribute('capture', 'environment');
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });

const measure = async (file: File): Promise<{ width: number; height: number }> => {
  const picture = await createImageBitmap(file);
  const { width, height } = picture;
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

// A browser has no cropper: the picture comes back whole.
export const cropImage: Pickers['cropImage'] = async (path, size) => {
  recordPhoneCall('pickers', 'crop', path, size);
  return { kind: 'picked', item: { path, mime: 'image/jpeg', size: 0, ...size } };
};

export const pickDocument: Pickers['pickDocument'] = async types => {
  const file = await chooseFile(types.join(','));
  if (!file) return { kind: 'cancelled' };
  return {
    kind: 'picked',
    item: { uri: URL.createObjectURL(file), name: file.name, mime: file.type, size: file.size },
  };
};
