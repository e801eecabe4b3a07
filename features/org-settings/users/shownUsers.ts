import type { OrgUserRecord } from '../types';
import { type UserEdits, withEdits } from './edits';
import { searchUsers } from './searchUsers';

interface Shown {
  known?: readonly OrgUserRecord[];
  search?: string;
  openId?: string;
  edits?: UserEdits;
}

/** What the users screen shows. Its list keeps the rows in their places while somebody looks at them. */
export const shownUsers = ({ known = [], search = '', openId, edits }: Shown): OrgUserRecord[] =>
  searchUsers(known, search).map(user => {
    const edited = withEdits(user, edits);
    return user.id === openId ? { ...edited, isExpanded: true } : edited;
  });
