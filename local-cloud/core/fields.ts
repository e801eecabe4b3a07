// Reads the fields of a request's body and refuses what has the wrong shape.
import { invalid } from './errors';

export type Fields = Record<string, unknown>;

/**
 * `typeof` also says "object" for null and for arrays, so both are ruled out by hand.
 */
export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * A body that is no record reads as one without fields, so callers refuse the missing field by
 * name instead of failing on the access.
 */
const field = (body: unknown, name: string): unknown => (isRecord(body) ? body[name] : undefined);

export function text(body: unknown, name: string): string {
  const value = field(body, name);
  if (typeof value !== 'string') throw invalid(`${name} must be a text`);
  return value;
}

/**
 * Returns the trimmed text, so " acme " becomes "acme" and a text of blanks is refused.
 */
export function filledText(body: unknown, name: string): string {
  const value = text(body, name).trim();
  if (value === '') throw invalid(`${name} must not be empty`);
  return value;
}

/**
 * Null counts as absent, like undefined, but a present value of the wrong type is still refused
 * rather than replaced by `absent`.
 */
export const textOr = <T>(body: unknown, name: string, absent: T): string | T =>
  field(body, name) == null ? absent : text(body, name);

export function number(body: unknown, name: string): number {
  const value = field(body, name);
  // A text such as "5" is refused, and so is 1e999, which JSON parses to Infinity.
  if (typeof value !== 'number' || !Number.isFinite(value)) throw invalid(`${name} must be a number`);
  return value;
}

export const numberOr = <T>(body: unknown, name: string, absent: T): number | T =>
  field(body, name) == null ? absent : number(body, name);

export function flagOr<T>(body: unknown, name: string, absent: T): boolean | T {
  const value = field(body, name);
  if (value == null) return absent;
  if (typeof value !== 'boolean') throw invalid(`${name} must be true or false`);
  return value;
}

export function list(body: unknown, name: string): unknown[] {
  const value = field(body, name);
  if (!Array.isArray(value)) throw invalid(`${name} must be a list`);
  return value as unknown[];
}

export const listOr = (body: unknown, name: string): unknown[] => (field(body, name) == null ? [] : list(body, name));

export const texts = (body: unknown, name: string): string[] => listOr(body, name).map(String);

/**
 * Unlike `number`, this converts first: ["3", 4] gives [3, 4], while "x" becomes NaN and refuses
 * the whole list. An absent list gives an empty one.
 */
export function numbers(body: unknown, name: string): number[] {
  const values = listOr(body, name).map(Number);
  if (values.some(value => !Number.isFinite(value))) throw invalid(`${name} must be a list of numbers`);
  return values;
}
