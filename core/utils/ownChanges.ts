import { deepEqual } from './deep';
import { isRecord } from './records';

type Named = Readonly<Record<string, unknown>>;

/** Entries that have a name of their own are told apart by it, whatever their places. */
const byName = (value: unknown, name: string): Named | undefined =>
  Array.isArray(value) && value.every(entry => isRecord(entry) && typeof entry[name] === 'string')
    ? Object.fromEntries(value.map((entry: Named) => [entry[name], entry]))
    : undefined;

/**
 * What a save sends: `fresh`, as the cloud has it now, with what the user has changed since `before`. So it takes back
 * nothing that others changed meanwhile.
 */
export const withOwnChanges = <T>(before: T, edited: T, fresh: T, names: readonly string[] = []): T => {
  if (deepEqual(before, edited)) return fresh;
  for (const name of names) {
    const [old, own, now] = [before, edited, fresh].map(list => byName(list, name));
    if (old && own && now) return Object.values(withOwnChanges(old, own, now, names)) as T;
  }
  if (!isRecord(before) || !isRecord(edited) || !isRecord(fresh)) return edited;
  const merged = Object.keys({ ...fresh, ...edited }).map(key => [
    key,
    withOwnChanges(before[key], edited[key], fresh[key], names),
  ]);
  return Object.fromEntries(merged.filter(([, value]) => value !== undefined)) as T;
};
