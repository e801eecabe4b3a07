/*
 * Saves nothing in the browser: it only records the call and path.
 */
import type { PhotoLibrary } from './photoLibrary.types';
import { recordPhoneCall } from './records';

export const saveToPhotoLibrary: PhotoLibrary['saveToPhotoLibrary'] = async path =>
  recordPhoneCall('photoLibrary', 'save', path);
