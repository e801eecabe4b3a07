/*
 * Checks the fast modular power against a slow one that uses plain division, at the edges of its
 * range.
 */
import { N, powerModN } from './srp';

/** Square and multiply with true remainders: slow on phones, and plainly right. */
const power = (base: bigint, exponent: bigint): bigint => {
  if (exponent === 0n) return 1n;
  // The division rounds down, so an odd exponent needs one more factor: 5 gives 2 + 2 + 1.
  const half = power(base, exponent / 2n);
  return (half * half * (exponent % 2n ? base : 1n)) % N;
};

const someNumber = BigInt(`0x${'9e3779b97f4a7c15'.repeat(48)}`) % N;

it.each([
  ['the smallest base', 2n, someNumber],
  ['the largest base', N - 1n, (1n << 512n) - 1n],
  ['a base just above a root of N', 1n << 1536n, 35n],
  ['any base', someNumber, 0xf0_00_01n],
  ['no base at all', 0n, 5n],
  ['no exponent', someNumber, 0n],
])('a power of %s is what a plain division leaves', (_, base, exponent) =>
  expect(powerModN(base, exponent)).toBe(power(base, exponent)),
);
