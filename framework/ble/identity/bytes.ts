// Bytes as the radio and the sensors' messages need them.

const decoder = new TextDecoder();
const encoder = new TextEncoder();

/**
 * Invalid sequences become replacement characters instead of throwing, as the decoder isn't fatal.
 */
export const byteArrayToUTF8String = (bytes: ArrayLike<number>): string =>
  decoder.decode(bytes instanceof Uint8Array ? bytes : Uint8Array.from(bytes));

export const convertUTF8StringToByteArray = (text: string): Uint8Array => encoder.encode(text);

export const concatByteArray = (parts: readonly ArrayLike<number>[]): Uint8Array => {
  // Typed arrays can't grow, so the lengths are summed first; no parts give an empty array.
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let place = 0;
  for (const part of parts) {
    whole.set(part, place);
    place += part.length;
  }
  return whole;
};

/**
 * `atob` gives one character per byte, with codes 0 to 255, and throws on malformed input.
 */
export const base64StringToByteArray = (base64: string): Uint8Array => {
  const letters = atob(base64);
  const bytes = new Uint8Array(letters.length);
  for (let place = 0; place < letters.length; place++) bytes[place] = letters.charCodeAt(place);
  return bytes;
};

/**
 * Padding keeps two digits per byte: 5 becomes "05".
 */
export const base64ToHex = (base64: string): string =>
  Array.from(base64StringToByteArray(base64), byte => byte.toString(16).padStart(2, '0')).join('');
