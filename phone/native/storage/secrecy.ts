import { fromBase64, textOrBytes, toBase64, viewOf, type Bytes } from '../bytes';
import { expoModules, SharedObject } from '../expoModules';
import { ask } from '../wire';

const base64Of = (data: string | Bytes) => (typeof data === 'string' ? data : toBase64(data));

class EncryptionKey extends SharedObject {
  constructor(readonly key: string) {
    super();
  }
  static generate() {
    return new EncryptionKey(ask('random', 32));
  }
  static import(key: string | Bytes) {
    return new EncryptionKey(base64Of(key));
  }
  encoded() {
    return this.key;
  }
  bytes() {
    return fromBase64(this.key);
  }
  get size() {
    return 256;
  }
}
class SealedData extends SharedObject {
  constructor(readonly data: string) {
    super();
  }
  static fromCombined(data: string | Bytes) {
    return new SealedData(base64Of(data));
  }
  combined(format?: string) {
    return format === 'base64' ? this.data : fromBase64(this.data);
  }
}
expoModules.ExpoCryptoAES = {
  EncryptionKey,
  SealedData,
  encryptAsync: (data: string | Bytes, { key }: EncryptionKey) =>
    new SealedData(ask('seal', { key, data: base64Of(data) })),
  decryptAsync: ({ data }: SealedData, { key }: EncryptionKey) => fromBase64(ask('unseal', { key, data })),
};

const fill = (target: Bytes, base64: string) => {
  viewOf(target).set(fromBase64(base64));
  return target;
};
const random = (size: number) => ask('random', size);
expoModules.ExpoCrypto = {
  getRandomValues: (target: ArrayBufferView) => fill(target, ask('random', target.byteLength)),
  randomUUID: () => ask('uuid'),
  getRandomBase64String: random,
  getRandomBase64StringAsync: random,
  digestStringAsync: (algorithm: string, text: string, options?: { encoding?: string }) =>
    ask('digest', { algorithm, data: { text }, encoding: options?.encoding }),
  digest: (algorithm: string, output: Bytes, data: string | Bytes) =>
    void fill(output, ask('digest', { algorithm, data: textOrBytes(data), encoding: 'base64' })),
};
