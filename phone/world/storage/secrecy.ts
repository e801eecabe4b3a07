// What phones do with bytes in native code: chance, digests, ciphers, and text of bytes.
import {
  createCipheriv,
  createDecipheriv,
  createHash,
  randomBytes,
  randomUUID,
  type BinaryToTextEncoding,
} from 'node:crypto';
import type { Data } from '../../types';
import type { Handlers } from '../wire';
import { bytesOf } from './bytes';

const cipher = 'aes-256-gcm';
interface Sealing {
  key: string;
  data: string;
}

/** Start value, text and tag in one piece. */
const seal = ({ key, data }: Sealing) => {
  const start = randomBytes(12);
  const sealing = createCipheriv(cipher, Buffer.from(key, 'base64'), start);
  const sealed = [start, sealing.update(Buffer.from(data, 'base64')), sealing.final(), sealing.getAuthTag()];
  return Buffer.concat(sealed).toString('base64');
};
const unseal = ({ key, data }: Sealing) => {
  const all = Buffer.from(data, 'base64');
  const opening = createDecipheriv(cipher, Buffer.from(key, 'base64'), all.subarray(0, 12));
  opening.setAuthTag(all.subarray(-16));
  return Buffer.concat([opening.update(all.subarray(12, -16)), opening.final()]).toString('base64');
};

const digest = (question: { algorithm: string; data: Data; encoding?: BinaryToTextEncoding }) =>
  createHash(question.algorithm.replace('-', '').toLowerCase())
    .update(bytesOf(question.data))
    .digest(question.encoding ?? 'hex');

export const secrecy: Handlers = {
  uuid: () => randomUUID(),
  random: (size: number) => randomBytes(size).toString('base64'),
  digest,
  seal,
  unseal,
  join: (parts: Data[]) => Buffer.concat(parts.map(bytesOf)).toString('base64'),
  decode: (base64: string | undefined) => Buffer.from(base64 ?? '', 'base64').toString(),
};
