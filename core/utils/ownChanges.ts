import { deepEqual } from './deep';
import { isRecord } from './records';

type Named = Readonly<Record<string, unknown>>;

/** Entries that have a name of their own are told apart by it, whatever their places. */
const byName = (value: unknown, name: string): Named | undefined => {
  if (!Array.isArray(value) || !value.every(entry => isRecord(entry) && typeof entry[name] === 'string'))
    return undefined;
  const named = Object.fromEntries(value.map((entry: Named) => [entry[name], entry]));
  return Object.keys(named).length === value.length ? named : undefined;
};

/** The same part of what was, what the user made of it and what the cloud has now, by its entries where they have names. */
const byNames = <T>(parts: readonly T[], names: readonly string[]): readonly (Named | undefined)[] | undefined =>
  names.map(name => parts.map(part => byName(part, name))).find(lists => lists.every(Boolean));

/** These mean something together only: halves of two people's choices would make one that nobody has chosen. */
const sets = [
  ['start', 'end'],
  ['hour', 'minute'],
  ['rpm_min', 'rpm_max'],
  ['component_class', 'component_subclass', 'manufacturer', 'model'],
  ['override_cpm', 'default_cpm', 'cpm_device_id', 'cpm_global_dpid'],
];

const setOf = (key: string) => sets.find(set => set.includes(key));

/** What a key stands for: its value, or those of its whole set. */
const choiceOf = (key: string, ...records: readonly Named[]) => {
  const set = setOf(key);
  return records.map(one => (set ? set.map(other => one[other]) : one[key]));
};

/**
 * What a save sends: `fresh`, as the cloud has it now, with what the user has changed since `before`. So it takes back
 * nothing that others changed meanwhile.
 */
export const withOwnChanges = <T>(before: T, edited: T, fresh: T, names: readonly string[] = []): T => {
  if (deepEqual(before, edited)) return fresh;
  const [old, own, now] = byNames([before, edited, fresh], names) ?? [];
  if (old && own && now) return Object.values(withOwnChanges(old, own, now, names)) as T;
  if (!isRecord(before) || !isRecord(edited) || !isRecord(fresh)) return edited;
  const merge = (key: string) => {
    const [old, own] = choiceOf(key, before, edited);
    if (setOf(key)) return deepEqual(old, own) ? fresh[key] : edited[key];
    return withOwnChanges(old, own, fresh[key], names);
  };
  const merged = Object.keys({ ...fresh, ...edited }).map(key => [key, merge(key)]);
  return Object.fromEntries(merged.filter(([, value]) => value !== undefined)) as T;
};

/** Whether somebody else has changed the very thing that the user changed, to something else. */
export const isContested = (
  before: unknown,
  edited: unknown,
  fresh: unknown,
  names: readonly string[] = [],
): boolean => {
  if (deepEqual(before, edited) || deepEqual(before, fresh) || deepEqual(edited, fresh)) return false;
  const [old, own, now] = byNames([before, edited, fresh], names) ?? [before, edited, fresh];
  if (!isRecord(old) || !isRecord(own) || !isRecord(now)) return true;
  return Object.keys({ ...own, ...now }).some(key => {
    const [was, chosen, theirs] = choiceOf(key, old, own, now);
    return isContested(was, chosen, theirs, names);
  });
};
