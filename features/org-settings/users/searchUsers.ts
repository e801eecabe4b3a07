import type { OrgUserRecord } from '../types';

// A key press searches every field of 1,000 users; their lower-cased texts stay the same between two presses.
const searchTexts = new WeakMap<OrgUserRecord, string[]>();

const isSearchable = (value: unknown) =>
  Boolean(value) && (typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean');

const textsOf = (user: OrgUserRecord): string[] => {
  const texts =
    searchTexts.get(user) ??
    Object.values(user)
      .filter(isSearchable)
      .map(value => String(value).toLowerCase());
  searchTexts.set(user, texts);
  return texts;
};

export const searchUsers = (users: readonly OrgUserRecord[], text: string): OrgUserRecord[] => {
  const wanted = text.toLowerCase();
  return wanted === '' ? [...users] : users.filter(user => textsOf(user).some(field => field.includes(wanted)));
};
