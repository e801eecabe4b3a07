/*
 * Computes SHA-256 digests, as bytes or hex, and keyed HMACs. Texts and byte arrays both pass
 * through one helper, so callers may mix them.
 */
import { Sha256 } from '@aws-crypto/sha256-js';
import { byteArrayToHex, convertUTF8StringToByteArray } from '@/core/utils/bytes';

const bytesOf = (data: string | Uint8Array): Uint8Array =>
  typeof data === 'string' ? convertUTF8StringToByteArray(data) : data;

export const sha256 = (data: string | Uint8Array): Uint8Array => {
  const hash = new Sha256();
  hash.update(bytesOf(data));
  return hash.digestSync();
};

export const sha256Hex = (data: string | Uint8Array): string => byteArrayToHex(sha256(data));

export const hmac = (key: string | Uint8Array, data: string | Uint8Array): Uint8Array => {
  // Given a key, Sha256 computes an HMAC instead of a plain digest.
  const hash = new Sha256(bytesOf(key));
  hash.update(bytesOf(data));
  return hash.digestSync();
};
