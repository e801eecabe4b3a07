// Texts, hex and Base64 as bytes and back.

const decoder = new TextDecoder();
const encoder = new TextEncoder();

/**
 * Bytes that aren't valid UTF-8 don't throw: they come out as the replacement character, so the
 * text can't give them back.
 */
export const byteArrayToUTF8String = (bytes: Uint8Array): string => decoder.decode(bytes);

export const convertUTF8StringToByteArray = (text: string): Uint8Array<ArrayBuffer> => encoder.encode(text);

export const concatByteArray = (parts: readonly ArrayLike<number>[]): Uint8Array<ArrayBuffer> => {
  // The sum starts at 0, so an empty list gives an empty array.
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let place = 0;
  for (const part of parts) {
    whole.set(part, place);
    place += part.length;
  }
  return whole;
};

/**
 * The padding keeps two digits for each byte (10 becomes "0a"), which hexToByteArray relies on to
 * find the pairs.
 */
export const byteArrayToHex = (bytes: Uint8Array): string =>
  Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');

/**
 * An odd last digit is dropped: "abc" gives the one byte 0xab. Text without a pair gives an empty
 * array.
 */
export const hexToByteArray = (hex: string): Uint8Array =>
  Uint8Array.from(hex.match(/../g) ?? [], pair => parseInt(pair, 16));

/** Standard Base64 with padding. */
export const byteArrayToBase64String = (bytes: ArrayLike<number>): string => {
  // btoa wants one character per byte, with codes up to 255.
  let letters = '';
  for (let place = 0; place < bytes.length; place += 1) letters += String.fromCharCode(bytes[place]!);
  return btoa(letters);
};

/**
 * Throws where atob can't read the text as Base64.
 */
export const base64StringToByteArray = (base64: string): Uint8Array<ArrayBuffer> => {
  const letters = atob(base64);
  const bytes = new Uint8Array(letters.length);
  for (let place = 0; place < letters.length; place += 1) bytes[place] = letters.charCodeAt(place);
  return bytes;
};

export const base64ToHex = (base64: string): string => byteArrayToHex(base64StringToByteArray(base64));
