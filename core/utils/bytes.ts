/** Standard Base64 with padding. */
export const byteArrayToBase64String = (bytes: ArrayLike<number>): string => {
  let letters = '';
  for (let place = 0; place < bytes.length; place += 1) letters += String.fromCharCode(bytes[place]!);
  return btoa(letters);
};
