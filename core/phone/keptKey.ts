// Keys that encrypt what this phone keeps. They lie in its protected storage and never leave it.
import { createKey } from './cipher';
import { keyStore } from './keyStore';

const readKey = async (name: string): Promise<string> => {
  const kept = await keyStore.getSecret(name);
  if (kept) return kept;
  const made = await createKey();
  await keyStore.setSecret(name, made);
  return made;
};

/** Made when it is first needed. One reading serves all: two at once would make two keys. */
export const keptKey = (name: string): (() => Promise<string>) => {
  let reading: Promise<string> | undefined;
  return () =>
    (reading ??= readKey(name).catch((error: unknown) => {
      reading = undefined;
      throw error;
    }));
};
