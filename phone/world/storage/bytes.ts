import type { Data } from '../../types';

export const bytesOf = ({ text, base64 = '', from = 0, size }: Data): Buffer => {
  const bytes = text === undefined ? Buffer.from(base64, 'base64') : Buffer.from(text);
  return size === undefined ? bytes : bytes.subarray(from, from + size);
};

/** An error as native code tells it. */
export const coded = (text: string) => Object.assign(new Error(text), { code: 'ERR' });
