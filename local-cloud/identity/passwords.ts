// Checks passwords without ever being sent one (the server's half of SRP-6a).
import { randomBytes, timingSafeEqual } from 'node:crypto';
import { localSettings } from '../../core/config/localSettings';
import { N, g, k, passwordClaim, passwordExponent, powerModN, scrambler, sessionKey } from '../../core/identity/srp';

/**
 * The verifier is g raised to a number made from the password and salt, modulo N. The password
 * itself is not kept.
 */
export type PasswordVerifier = { salt: bigint; verifier: bigint };

/**
 * The part of the pool id after the underscore, which clients mix into their hashes too:
 * 'local_Abc' gives 'Abc'.
 */
const poolName = localSettings().AUTH_USER_POOL_ID.split('_')[1]!;

const randomNumber = (bytes: number): bigint => BigInt(`0x${randomBytes(bytes).toString('hex')}`);

/**
 * Draws a new salt each time, so the same password gives a different verifier.
 */
export const passwordVerifier = (userId: string, password: string): PasswordVerifier => {
  const salt = randomNumber(16);
  return { salt, verifier: powerModN(g, passwordExponent(poolName, userId, password, salt)) };
};

/**
 * Needs the stored salt; with a new one even the right password would not match.
 */
export const isPassword = (userId: string, { salt, verifier }: PasswordVerifier, password: string): boolean =>
  powerModN(g, passwordExponent(poolName, userId, password, salt)) === verifier;

/**
 * What the server must keep between sending B and receiving the claim.
 */
export type PasswordCheck = { userId: string; key: Uint8Array };

/** Answers the client's number with ours; the key that both come to signs the claim. */
export const startPasswordCheck = (
  userId: string,
  { verifier }: PasswordVerifier,
  A: bigint,
): { B: bigint; check: PasswordCheck } => {
  // Stays on the server; only B, which is computed from it, goes out.
  const b = randomNumber(32);
  const B = (k * verifier + powerModN(g, b)) % N;
  const u = scrambler(A, B);
  // The client reaches the same value from its password and its own secret number. With a wrong
  // password the two keys differ, and so do the claims.
  const secret = powerModN((A * powerModN(verifier, u)) % N, b);
  return { B, check: { userId, key: sessionKey(secret, u) } };
};

export const isClaimRight = (
  { userId, key }: PasswordCheck,
  secretBlock: string,
  timestamp: string,
  claim: string,
): boolean => {
  const expected = passwordClaim(key, poolName, userId, Buffer.from(secretBlock, 'base64'), timestamp);
  const given = Buffer.from(claim, 'base64');
  // timingSafeEqual throws on buffers of different length, so the lengths are compared first.
  return given.length === expected.length && timingSafeEqual(given, expected);
};
