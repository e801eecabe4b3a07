/*
 * Encrypts texts with AES-GCM through the browser's Web Crypto. A result starts with its nonce,
 * and decrypting cuts it at the same length.
 */
import {
  base64StringToByteArray,
  byteArrayToBase64String,
  byteArrayToUTF8String,
  concatByteArray,
  convertUTF8StringToByteArray,
} from '@/core/utils/bytes';
import type { Cipher } from './cipher.types';

const nonceLength = 12;

/**
 * The key's length picks the variant: 32 bytes make it AES-256.
 */
const importKey = (key: string) =>
  crypto.subtle.importKey('raw', base64StringToByteArray(key), 'AES-GCM', false, ['encrypt', 'decrypt']);

export const createKey: Cipher['createKey'] = async () =>
  byteArrayToBase64String(crypto.getRandomValues(new Uint8Array(32)));

export const encrypt: Cipher['encrypt'] = async (text, key) => {
  // Must be new for each text: a nonce used twice with one key breaks the protection of GCM.
  const iv = crypto.getRandomValues(new Uint8Array(nonceLength));
  const sealed = await crypto.subtle.encrypt(
    { name: 'AES-GCM', iv },
    await importKey(key),
    convertUTF8StringToByteArray(text),
  );
  // The browser puts a tag of 16 bytes behind the text: 5 bytes become 12 + 5 + 16 = 33, or 44
  // characters of base64.
  return byteArrayToBase64String(concatByteArray([iv, new Uint8Array(sealed)]));
};

export const decrypt: Cipher['decrypt'] = async (encrypted, key) => {
  const bytes = base64StringToByteArray(encrypted);
  const algorithm = { name: 'AES-GCM', iv: bytes.subarray(0, nonceLength) };
  // Rejects if the tag doesn't match, so no half-decrypted text gets out.
  const text = await crypto.subtle.decrypt(algorithm, await importKey(key), bytes.subarray(nonceLength));
  return byteArrayToUTF8String(new Uint8Array(text));
};
