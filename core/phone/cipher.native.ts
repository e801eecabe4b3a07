/*
 * Encrypts texts with AES-GCM through the phone's crypto module. Keys and results travel as
 * base64, and each call imports its key anew.
 */
import { AESEncryptionKey, AESKeySize, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import type { Cipher } from './cipher.types';

export const createKey: Cipher['createKey'] = async () =>
  (await AESEncryptionKey.generate(AESKeySize.AES256)).encoded('base64');

export const encrypt: Cipher['encrypt'] = async (text, key) => {
  const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await AESEncryptionKey.import(key, 'base64'));
  // Nonce, encrypted bytes and tag in one piece, so that decrypting needs nothing but the key.
  return sealed.combined('base64');
};

export const decrypt: Cipher['decrypt'] = async (encrypted, key) => {
  const sealed = AESSealedData.fromCombined(encrypted);
  return new TextDecoder().decode(await aesDecryptAsync(sealed, await AESEncryptionKey.import(key, 'base64')));
};
