// The key pair that signs the local cloud's tokens.
import { createPrivateKey, createPublicKey, generateKeyPairSync, type KeyObject } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(process.cwd(), '.cache', 'local-cloud');
const file = join(folder, 'token-key.pem');

const stored = (): KeyObject | undefined => {
  try {
    return createPrivateKey(readFileSync(file));
  } catch {
    return undefined;
  }
};

const created = (): KeyObject => {
  const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  mkdirSync(folder, { recursive: true });
  writeFileSync(file, privateKey.export({ type: 'pkcs8', format: 'pem' }), { mode: 0o600 });
  return privateKey;
};

/** Kept on this machine, so that a browser stays signed in when the local cloud starts again. */
export const privateKey: KeyObject = stored() ?? created();
export const publicKey: KeyObject = createPublicKey(privateKey);
