// Base64, in which bytes cross the wire.
const signs = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const signValues = new Uint8Array(128);
for (let value = 0; value < signs.length; value++) signValues[signs.charCodeAt(value)] = value;

export type Bytes = ArrayBuffer | ArrayBufferView;
export const isBytes = (value: unknown): value is Bytes => value instanceof ArrayBuffer || ArrayBuffer.isView(value);
export const viewOf = (data: Bytes): Uint8Array =>
  data instanceof ArrayBuffer ? new Uint8Array(data) : new Uint8Array(data.buffer, data.byteOffset, data.byteLength);

export const toBase64 = (data: Bytes): string => {
  const bytes = viewOf(data);
  const signAt = (bits: number) => signs[bits & 63]!;
  let text = '';
  for (let at = 0; at < bytes.length; at += 3) {
    const [a = 0, b, c] = [bytes[at], bytes[at + 1], bytes[at + 2]];
    text += signAt(a >> 2) + signAt((a << 4) | ((b ?? 0) >> 4));
    text += b === undefined ? '=' : signAt((b << 2) | ((c ?? 0) >> 6));
    text += c === undefined ? '=' : signAt(c);
  }
  return text;
};

export const fromBase64 = (text: string): Uint8Array => {
  const { length } = text.replace(/=+$/, '');
  const bytes = new Uint8Array((length * 3) >> 2);
  const valueAt = (place: number) => signValues[text.charCodeAt(place)] ?? 0;
  for (let at = 0, to = 0; at < length; at += 4) {
    const [b, c] = [valueAt(at + 1), valueAt(at + 2)];
    bytes[to++] = (valueAt(at) << 2) | (b >> 4);
    if (to < bytes.length) bytes[to++] = ((b & 15) << 4) | (c >> 2);
    if (to < bytes.length) bytes[to++] = ((c & 3) << 6) | valueAt(at + 3);
  }
  return bytes;
};

/** Data as the world takes it. */
export const textOrBytes = (data: string | Bytes) =>
  typeof data === 'string' ? { text: data } : { base64: toBase64(data) };
