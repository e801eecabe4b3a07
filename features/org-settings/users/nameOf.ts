import type { RootState } from '@/core/store';
import { selectKnownUser } from '../selectors';
import type { OrgUserRecord } from '../types';

/** As questions about a user name him: several may have the same name. */
export const nameOf = ({ name, email }: OrgUserRecord): string =>
  [name, email && `(${email})`].filter(Boolean).join(' ');

/** What others call the user by now. */
export const nameOfKnown =
  (userId: string) =>
  (state: RootState): string | undefined => {
    const user = selectKnownUser(state, userId);
    return user && nameOf(user);
  };
