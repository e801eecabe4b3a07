// Bytes as text.
const digits = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

const encodeThree = (a: number, b?: number, c?: number): string => {
  const bits = (a << 16) | ((b ?? 0) << 8) | (c ?? 0);
  const [first, second, third, fourth] = [18, 12, 6, 0].map(shift => digits[(bits >> shift) & 63]);
  return `${first}${second}${b === undefined ? '=' : third}${c === undefined ? '=' : fourth}`;
};

/** Standard Base64 with padding. */
export const byteArrayToBase64String = (bytes: ArrayLike<number>): string => {
  const pieces: string[] = [];
  for (let place = 0; place < bytes.length; place += 3) {
    pieces.push(encodeThree(bytes[place] ?? 0, bytes[place + 1], bytes[place + 2]));
  }
  return pieces.join('');
};
