// How messages about users enter the two lists.
import { isRecord } from '@/core/utils/records';
import type { OrgUserPatch, OrgUserRecord } from '../types';

// One collator: comparing 1,000 names with localeCompare takes ten times as long.
const byName = new Intl.Collator();

export const getAToZSortedUserListByName = (users: readonly OrgUserRecord[]): OrgUserRecord[] =>
  [...users].sort((a, b) => byName.compare(a.name ?? '', b.name ?? ''));

const uuidOf = (item: unknown): unknown => (isRecord(item) ? item.uuid : undefined);

/**
 * What has a uuid, such as a membership, is laid over its own entry, anything else over the one in its place. A message
 * may tell only some of a list, so what it doesn't tell stays.
 */
const mergedList = (stored: readonly unknown[], told: readonly unknown[]): unknown[] => {
  if (!told.every(uuidOf)) {
    return [...told.map((item, index) => merged(stored[index], item)), ...stored.slice(told.length)];
  }
  const toldByUuid = new Map(told.map(item => [uuidOf(item), item]));
  const known = new Set(stored.map(uuidOf));
  return [
    ...stored.map(item => merged(item, toldByUuid.get(uuidOf(item)))),
    ...told.filter(item => !known.has(uuidOf(item))),
  ];
};

const merged = (stored: unknown, told: unknown): unknown => {
  if (told === undefined) return stored;
  if (Array.isArray(told)) return mergedList(Array.isArray(stored) ? stored : [], told);
  if (!isRecord(told)) return told;
  const before = isRecord(stored) ? stored : {};
  return {
    ...before,
    ...Object.fromEntries(Object.entries(told).map(([key, value]) => [key, merged(before[key], value)])),
  };
};

const newestFirst = <User extends { id: string }>(told: readonly User[]): Map<string, User> => {
  const byId = new Map<string, User>();
  for (const user of told) if (!byId.has(user.id)) byId.set(user.id, user);
  return byId;
};

/** The told users replace those of the same id whole and stand first. */
export const withAddedUsers = (users: readonly OrgUserRecord[], told: readonly OrgUserRecord[]): OrgUserRecord[] => {
  const byId = newestFirst(told);
  return [...byId.values(), ...users.filter(({ id }) => !byId.has(id))];
};

/** Lays the told fields over the users as they are listed or else known; a new user is taken as told. */
export const withUpdatedUsers = (
  users: readonly OrgUserRecord[],
  told: readonly OrgUserPatch[],
  known: readonly OrgUserRecord[],
): OrgUserRecord[] => {
  const stored = new Map([...known, ...users].map(user => [user.id, user]));
  const updated = new Map<string, OrgUserRecord>();
  for (const patch of told) {
    updated.set(patch.id, merged(updated.get(patch.id) ?? stored.get(patch.id), patch) as OrgUserRecord);
  }
  return [...updated.values(), ...users.filter(({ id }) => !updated.has(id))];
};
