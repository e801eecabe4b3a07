// Base64 as tokens and links carry it: two other letters, and no padding.
import { base64StringToByteArray, byteArrayToBase64String } from '@/core/utils/bytes';

export const toBase64Url = (bytes: Uint8Array): string =>
  byteArrayToBase64String(bytes).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');

export const fromBase64Url = (text: string): Uint8Array =>
  base64StringToByteArray(text.replace(/-/g, '+').replace(/_/g, '/'));
