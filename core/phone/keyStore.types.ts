/** Small secrets, such as the key that encrypts remembered WiFi passwords. */
export interface KeyStore {
  getSecret(name: string): Promise<string | null>;
  setSecret(name: string, value: string): Promise<void>;
  removeSecret(name: string): Promise<void>;
}
