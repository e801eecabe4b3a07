// Texts, hex and base64 as bytes and back.
import { byteArrayToBase64String } from '@/core/utils/bytes';

const encoder = new TextEncoder();

export const utf8 = (text: string): Uint8Array => encoder.encode(text);

/**
 * Takes two digits at a time: 'ff0a' gives 255 and 10. An empty text matches nothing, hence the
 * fallback to an empty list.
 */
export const fromHex = (hex: string): Uint8Array => Uint8Array.from(hex.match(/../g) ?? [], pair => parseInt(pair, 16));

export const toHex = (bytes: Uint8Array): string =>
  Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');

/**
 * atob gives one character per byte, with codes from 0 to 255.
 */
export const fromBase64 = (text: string): Uint8Array => Uint8Array.from(atob(text), letter => letter.charCodeAt(0));

/**
 * The single byte 251 is '+w==' in base64 and becomes '-w'.
 */
export const toBase64Url = (bytes: Uint8Array): string =>
  byteArrayToBase64String(bytes).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');

/**
 * The padding needn't be restored, as atob accepts texts without it.
 */
export const fromBase64Url = (text: string): Uint8Array => fromBase64(text.replace(/-/g, '+').replace(/_/g, '/'));

export const join = (...parts: readonly Uint8Array[]): Uint8Array => {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let place = 0;
  for (const part of parts) {
    whole.set(part, place);
    place += part.length;
  }
  return whole;
};
