import * as DocumentPicker from 'expo-document-picker';
import ImageCropPicker, { type Image } from 'react-native-image-crop-picker';
import type { Picked, PickedImage, Pickers } from './pickers.types';
import { readScreenColours } from './screenColours';

export type { Picked, PickedDocument, PickedImage } from './pickers.types';

/** What the cropper's rejection says when nothing went wrong. */
const endings: Record<string, 'cancelled' | 'refused'> = {
  E_PICKER_CANCELLED: 'cancelled',
  E_NO_CAMERA_PERMISSION: 'refused',
  E_NO_LIBRARY_PERMISSION: 'refused',
};

const toAnswer = async (picking: Promise<Image>): Promise<Picked<PickedImage>> => {
  try {
    const { path, mime, width, height, size, filename } = await picking;
    return { kind: 'picked', item: { path, mime, width, height, size, filename } };
  } catch (error) {
    const ending = endings[(error as { code?: string }).code ?? ''];
    if (!ending) throw error;
    return { kind: ending };
  }
};

export const pickFromCamera: Pickers['pickFromCamera'] = () =>
  toAnswer(ImageCropPicker.openCamera({ mediaType: 'photo', cropping: false }));

const iosCropSide = 2000;

export const pickFromGallery: Pickers['pickFromGallery'] = () => {
  const { toolbar, controls, activeControl } = readScreenColours();
  return toAnswer(
    ImageCropPicker.openPicker({
      mediaType: 'photo',
      cropping: true,
      freeStyleCropEnabled: true,
      width: iosCropSide,
      height: iosCropSide,
      cropperStatusBarLight: false,
      cropperToolbarColor: toolbar,
      cropperToolbarWidgetColor: controls,
      cropperActiveWidgetColor: activeControl,
    }),
  );
};

export const pickDocument: Pickers['pickDocument'] = async types => {
  const answer = await DocumentPicker.getDocumentAsync({ type: types, copyToCacheDirectory: true, multiple: false, base64: false });
  const document = answer.assets?.[0];
  if (answer.canceled || !document) return { kind: 'cancelled' };
  return { kind: 'picked', item: { uri: document.uri, name: document.name, mime: document.mimeType, size: document.size } };
};
