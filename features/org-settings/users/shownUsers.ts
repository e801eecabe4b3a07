import type { OrgUserRecord } from '../types';
import { type UserEdits, withEdits } from './edits';
import { searchUsers } from './searchUsers';

interface Shown {
  known?: readonly OrgUserRecord[];
  search?: string;
  openId?: string;
  edits?: UserEdits;
}

/** Those who were shown before stay in their places, after the new ones. */
const inPlaces = (users: readonly OrgUserRecord[], before: readonly OrgUserRecord[]): OrgUserRecord[] => {
  const places = new Map(before.map(({ id }, place) => [id, place]));
  const placeOf = ({ id }: OrgUserRecord) => places.get(id) ?? -1;
  return [...users].sort((a, b) => placeOf(a) - placeOf(b));
};

/** What the users screen shows; `before` is what stands there while the user looks. */
export const shownUsers = (
  { known = [], search = '', openId, edits }: Shown,
  before?: readonly OrgUserRecord[],
): OrgUserRecord[] => {
  const found = searchUsers(known, search);
  return (before ? inPlaces(found, before) : found).map(user => {
    const edited = withEdits(user, edits);
    return user.id === openId ? { ...edited, isExpanded: true } : edited;
  });
};
