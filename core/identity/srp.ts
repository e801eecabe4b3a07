// The arithmetic by which the user pool checks a password that never leaves the phone (SRP-6a, 3072 bits).
import {
  byteArrayToHex,
  concatByteArray,
  convertUTF8StringToByteArray as utf8,
  hexToByteArray,
} from '@/core/utils/bytes';
import { hmac, sha256 } from './hash';

export const N = BigInt(
  `0x${[
    'FFFFFFFFFFFFFFFFC90FDAA22168C234C4C6628B80DC1CD129024E088A67CC74020BBEA63B139B22514A08798E3404DD',
    'EF9519B3CD3A431B302B0A6DF25F14374FE1356D6D51C245E485B576625E7EC6F44C42E9A637ED6B0BFF5CB6F406B7ED',
    'EE386BFB5A899FA5AE9F24117C4B1FE649286651ECE45B3DC2007CB8A163BF0598DA48361C55D39A69163FA8FD24CF5F',
    '83655D23DCA3AD961C62F356208552BB9ED529077096966D670C354E4ABC9804F1746C08CA18217C32905E462E36CE3B',
    'E39E772C180E86039B2783A2EC07A28FB5C55DF06F4C52C9DE2BCBF6955817183995497CEA956AE515D2261898FA0510',
    '15728E5A8AAAC42DAD33170D04507A33A85521ABDF1CBA64ECFB850458DBEF0A8AEA71575D060C7DB3970F85A6E1E4C7',
    'ABF5AE8CDB0933D71E8C94E04A25619DCEE3D2261AD2EE6BF12FFA06D98A0864D87602733EC86A64521F2B18177B200C',
    'BBE117577A615D6C770988C0BAD946E208E24FA074E5AB3143DB5BFCE0FD108E4B82D120A93AD2CAFFFFFFFFFFFFFFFF',
  ].join('')}`,
);
export const g = 2n;

const numberOf = (bytes: Uint8Array): bigint => BigInt(`0x${byteArrayToHex(bytes)}`);

/** A number is hashed with a leading zero byte when its top bit is set, so that it can't read as negative. */
const paddedBytes = (value: bigint): Uint8Array => {
  const hex = value.toString(16);
  const even = hex.length % 2 === 0 ? hex : `0${hex}`;
  return hexToByteArray(/^[89a-f]/.test(even) ? `00${even}` : even);
};

const bitsOfN = BigInt(N.toString(2).length);
const inverseOfN = (1n << (2n * bitsOfN)) / N;

/**
 * The remainder by N of a product of two smaller numbers. Phones divide large numbers so slowly that the log-in froze
 * for seconds, but multiply them fast.
 */
const modN = (product: bigint): bigint => {
  const quotient = ((product >> (bitsOfN - 1n)) * inverseOfN) >> (bitsOfN + 1n);
  let rest = product - quotient * N;
  while (rest >= N) rest -= N;
  return rest;
};

/** A power of a number below N, by N. Takes the exponent four bits at a time: a third fewer products. */
export const powerModN = (base: bigint, exponent: bigint): bigint => {
  const powers = [1n];
  for (let step = 1; step < 16; step += 1) powers.push(modN(powers[step - 1]! * base));
  let result = 1n;
  for (const digit of exponent.toString(16)) {
    for (let bit = 0; bit < 4; bit += 1) result = modN(result * result);
    result = modN(result * powers[parseInt(digit, 16)]!);
  }
  return result;
};

export const k = numberOf(sha256(concatByteArray([paddedBytes(N), paddedBytes(g)])));

export const scrambler = (A: bigint, B: bigint): bigint =>
  numberOf(sha256(concatByteArray([paddedBytes(A), paddedBytes(B)])));

export const passwordExponent = (poolName: string, userId: string, password: string, salt: bigint): bigint =>
  numberOf(sha256(concatByteArray([paddedBytes(salt), sha256(`${poolName}${userId}:${password}`)])));

/** Both sides come to the same key from the shared secret. */
export const sessionKey = (secret: bigint, u: bigint): Uint8Array =>
  hmac(hmac(paddedBytes(u), paddedBytes(secret)), concatByteArray([utf8('Caldera Derived Key'), [1]])).slice(0, 16);

export const passwordClaim = (
  key: Uint8Array,
  poolName: string,
  userId: string,
  secretBlock: Uint8Array,
  timestamp: string,
): Uint8Array => hmac(key, concatByteArray([utf8(poolName + userId), secretBlock, utf8(timestamp)]));
