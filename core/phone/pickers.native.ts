import { Platform } from 'react-native';
import * as DocumentPicker from 'expo-document-picker';
import ImageCropPicker, { type Image } from 'react-native-image-crop-picker';
import { files } from '@/core/phone/files';
import type { Picked, PickedImage, Pickers, TakenPhoto } from './pickers.types';
import { readScreenColours } from './screenColours';

export type { Picked, PickedDocument, PickedImage } from './pickers.types';

/** Codes with which the cropper rejects although nothing went wrong. */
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

const noCamera = ['E_CAMERA_IS_NOT_AVAILABLE', 'E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR'];

/** A quality below 1 makes the library write a new JPEG file, even of a small picture from the user's gallery. */
const smallPhoto = {
  mediaType: 'photo' as const,
  cropping: false,
  forceJpg: true,
  compressImageMaxWidth: 800,
  compressImageMaxHeight: 600,
  compressImageQuality: 0.99,
};

/** Where it is cleared in the end: the library leaves its files where nobody looks for them. */
const intoPictures = async (photo: PickedImage): Promise<PickedImage> => {
  const path = `${files.folders.pictures}photo_${Date.now()}.jpg`;
  await files.copy(photo.path, path);
  await files.remove(photo.path);
  // Android's camera has left the full-size photo, which gave the name, beside the small one.
  const folder = photo.path.slice(0, photo.path.lastIndexOf('/') + 1);
  if (photo.filename) await files.remove(folder + photo.filename);
  return { ...photo, path };
};

const kept = async (answer: Picked<PickedImage>): Promise<Picked<PickedImage>> => {
  if (answer.kind !== 'picked') return answer;
  const item = await intoPictures(answer.item);
  return { kind: 'picked', item };
};

export const pickFromCamera: Pickers['pickFromCamera'] = async () =>
  kept(await toAnswer(ImageCropPicker.openCamera({ mediaType: 'photo', cropping: false })));

export const pickPhoto: Pickers['pickPhoto'] = async (source): Promise<TakenPhoto> => {
  try {
    const answer = await toAnswer(
      source === 'camera' ? ImageCropPicker.openCamera(smallPhoto) : ImageCropPicker.openPicker(smallPhoto),
    );
    return await kept(answer);
  } catch (error) {
    if (noCamera.includes((error as { code?: string }).code ?? '')) return { kind: 'unavailable' };
    throw error;
  }
};

const cropper = () => {
  const { toolbar, controls, activeControl } = readScreenColours();
  return {
    mediaType: 'photo' as const,
    cropping: true,
    freeStyleCropEnabled: true,
    cropperStatusBarLight: false,
    cropperToolbarColor: toolbar,
    cropperToolbarWidgetColor: controls,
    cropperActiveWidgetColor: activeControl,
  };
};

// iOS crops to a fixed size; Android keeps what the user chose when none is given.
const gallerySize = Platform.OS === 'ios' ? { width: 2000, height: 2000 } : {};

export const pickFromGallery: Pickers['pickFromGallery'] = () =>
  toAnswer(ImageCropPicker.openPicker({ ...cropper(), ...gallerySize }));

export const cropImage: Pickers['cropImage'] = async (path, size) =>
  toAnswer(
    ImageCropPicker.openCropper({ ...cropper(), ...size, path: await files.viewUri(path), compressImageQuality: 1 }),
  );

export const pickDocument: Pickers['pickDocument'] = async types => {
  const answer = await DocumentPicker.getDocumentAsync({
    type: types,
    copyToCacheDirectory: true,
    multiple: false,
    base64: false,
  });
  const document = answer.assets?.[0];
  if (answer.canceled || !document) return { kind: 'cancelled' };
  return {
    kind: 'picked',
    item: { uri: document.uri, name: document.name, mime: document.mimeType, size: document.size },
  };
};
