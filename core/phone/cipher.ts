import { byteArrayToBase64String } from '@/core/utils/bytes';
import type { Cipher } from './cipher.types';

const nonceLength = 12;

const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0));

const importKey = (key: string) =>
  crypto.subtle.importKey('raw', fromBase64(key), 'AES-GCM', false, ['encrypt', 'decrypt']);

export const createKey: Cipher['createKey'] = async () =>
  byteArrayToBase64String(crypto.getRandomValues(new Uint8Array(32)));

export const encrypt: Cipher['encrypt'] = async (text, key) => {
  const iv = crypto.getRandomValues(new Uint8Array(nonceLength));
  const sealed = await crypto.subtle.encrypt(
    { name: 'AES-GCM', iv },
    await importKey(key),
    new TextEncoder().encode(text),
  );
  return byteArrayToBase64String([...iv, ...new Uint8Array(sealed)]);
};

export const decrypt: Cipher['decrypt'] = async (encrypted, key) => {
  const bytes = fromBase64(encrypted);
  const algorithm = { name: 'AES-GCM', iv: bytes.subarray(0, nonceLength) };
  return new TextDecoder().decode(
    await crypto.subtle.decrypt(algorithm, await importKey(key), bytes.subarray(nonceLength)),
  );
};
