/** Standard Base64 with padding. */
export const byteArrayToBase64String = (bytes: ArrayLike<number>): string =>
  btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''));
