export interface Cipher {
  /** 32 random bytes as base64. */
  createKey(): Promise<string>;
  /** Base64; the same text never gives the same result twice. */
  encrypt(text: string, key: string): Promise<string>;
  /** Fails for anything that wasn't encrypted with this key. */
  decrypt(encrypted: string, key: string): Promise<string>;
}
