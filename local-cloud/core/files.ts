// Bytes that clients uploaded: logs, photos, anything sent to an address handed out beforehand.
import { inWorld } from './world';

type StoredFile = { key: string; type: string; bytes: Buffer; time: number; disposition?: string };

const files = inWorld(() => new Map<string, StoredFile>());

export const storedFiles = () => [...files().values()];
export const storedFile = (key: string) => files().get(key);
export const storeFile = (file: Omit<StoredFile, 'time'>) => {
  files().set(file.key, { ...file, time: Date.now() });
};
