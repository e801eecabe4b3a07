import type { OrgUserRecord } from '../types';

/** As questions about a user name him: several may have the same name. */
export const nameOf = ({ name, email }: OrgUserRecord): string =>
  [name, email && `(${email})`].filter(Boolean).join(' ');
