// Copies and comparisons that go into lists and records.
type Fields = Record<string, unknown>;

const isPlainRecord = (value: unknown): value is Fields => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/** Copies lists, plain records and dates; everything else (functions, elements of a class) is kept as it is. */
export const deepCopy = <T>(value: T): T => {
  if (Array.isArray(value)) return value.map(deepCopy) as T;
  if (value instanceof Date) return new Date(value) as T;
  if (!isPlainRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, deepCopy(field)])) as T;
};

const listsEqual = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((item, place) => deepEqual(item, b[place]));

const recordsEqual = (a: Fields, b: Fields) => {
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every(key => Object.hasOwn(b, key) && deepEqual(a[key], b[key]));
};

export const deepEqual = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b) || a === b) return true;
  if (Array.isArray(a) && Array.isArray(b)) return listsEqual(a, b);
  if (a instanceof Date && b instanceof Date) return a.getTime() === b.getTime();
  if (a instanceof Set && b instanceof Set) return a.size === b.size && [...a].every(item => b.has(item));
  if (a instanceof Map && b instanceof Map) return listsEqual([...a], [...b]);
  return isPlainRecord(a) && isPlainRecord(b) && recordsEqual(a, b);
};
