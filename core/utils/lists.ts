// Cutting, comparing and changing lists.
import { deepEqual } from './deep';

/** Up to n elements from the end, every (skip + 1)-th one, in list order. */
export const getLastNElements = <T>(list: readonly T[], n: number, skip = 0): T[] => {
  if (n <= 0 || skip < 0) return [];
  const last = list.length - 1;
  return list.filter((_, place) => (last - place) % (skip + 1) === 0).slice(-n);
};

/** Consecutive pieces of at most n elements. */
export const chunkArray = <T>(list: readonly T[], n: number): T[][] =>
  Array.from({ length: Math.ceil(list.length / n) }, (_, place) => list.slice(place * n, (place + 1) * n));

/** Places run on past both ends: -1 is the last element. */
export const getCircularArrayElement = <T>(list: readonly T[], place: number): T | undefined =>
  list.at(place % list.length);

export const getPluckedArray = <T, K extends keyof T>(list: readonly T[], key: K): T[K][] =>
  list.map(record => record[key]);

// Texts and numbers are looked up; only records need the slow comparison.
const elementsWithout = <T>(list: readonly T[], others: readonly T[]): T[] => {
  const known = new Set(others);
  const records = others.filter(other => typeof other === 'object');
  return list.filter(
    element =>
      !known.has(element) && !(typeof element === 'object' && records.some(record => deepEqual(element, record))),
  );
};

export const compareArrays = <T>(oldList: readonly T[], newList: readonly T[]): { added: T[]; removed: T[] } => ({
  added: elementsWithout(newList, oldList),
  removed: elementsWithout(oldList, newList),
});

export const findCommonElements = <T>(first: readonly T[], second: readonly T[]): T[] =>
  first.filter(element => second.some(other => deepEqual(element, other)));

const readsAs = (text: unknown, number: unknown) =>
  typeof text === 'string' && typeof number === 'number' && text.trim() !== '' && Number(text) === number;

/** When not strict, a number equals the text that reads as it. */
export const isKeyValuePairExist = <T extends object>(
  list: readonly T[],
  key: keyof T,
  value: unknown,
  strict = true,
): boolean =>
  list.some(record => {
    const field = record[key];
    return field === value || (!strict && (readsAs(field, value) || readsAs(value, field)));
  });

/** A given list stands for its first element, unless `unwrap` is false. */
export const replaceArrayElementAt = <T>(list: readonly T[], place: number, value: T | T[], unwrap = true): T[] => {
  const copy = [...list];
  copy[place] = (unwrap && Array.isArray(value) ? value[0] : value) as T;
  return copy;
};

/** Changes the list itself. */
export const arrayMoveElement = (list: unknown[], from: number, to: number): void => {
  list.splice(to, 0, ...list.splice(from, 1));
};

/** Changes the list itself and returns it. */
export const removeElementFromArray = <T>(list: T[], element: T): T[] => {
  const place = list.indexOf(element);
  if (place >= 0) list.splice(place, 1);
  return list;
};

/** True for lists that hold nothing but lists without a value. */
export const isArrayOfArrayEmpty = (value: unknown): boolean =>
  Array.isArray(value) && value.every(isArrayOfArrayEmpty);

export const isNumberArray = (value: unknown): value is number[] =>
  Array.isArray(value) && value.every(element => typeof element === 'number');

/** True when both records have the same field names. */
export const compareKeys = (a: object, b: object): boolean => {
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every(key => Object.hasOwn(b, key));
};

/** The rows in the places that they had before; new ones come at the end, so that nothing moves under a finger. */
export const inPlaces = <Row>(
  rows: readonly Row[],
  before: readonly Row[],
  keyOf: (row: Row) => unknown,
): readonly Row[] => {
  const isInPlace = (row: Row, place: number) =>
    row === rows[place] || (place < rows.length && keyOf(row) === keyOf(rows[place]!));
  if (before.every(isInPlace)) return rows;
  const left = new Map(rows.map(row => [keyOf(row), row]));
  const placed: Row[] = [];
  for (const row of before) {
    const key = keyOf(row);
    const now = left.get(key);
    if (now !== undefined) placed.push(now);
    left.delete(key);
  }
  return placed.concat([...left.values()]);
};
