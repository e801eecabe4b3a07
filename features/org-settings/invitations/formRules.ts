// What an invitation needs, and what is said where it is missing. An undefined answer means all is well.
import { isEmailValid } from '@/core/utils/emails';
import { roleIdOf } from '../roles/names';
import type { RoleRecord } from '../types';
import type { InviteeRecord } from './types';

export const userNameError = (text: string): string | undefined => {
  const { length } = text.trim();
  if (length === 0) return 'Enter Username';
  return length < 3 || length > 64 ? 'Length 3-64' : undefined;
};

export const emailError = (email: string): string | undefined => {
  if (email === '') return 'Enter Email';
  return isEmailValid(email) ? undefined : 'Enter a valid email address';
};

export const roleError = (role: string, roles: readonly RoleRecord[]): string | undefined =>
  roleIdOf(roles, role) ? undefined : 'Select role';

export const orgsError = (orgIds: readonly string[]): string | undefined =>
  orgIds.length > 0 ? undefined : 'Select at least one org';

interface InviteForm {
  name: string;
  email: string;
  roleId: string;
  orgIds: readonly string[];
  slug: string;
}

/** The first word is the given name; the whole organisation stands for all of its sub-organisations. */
export const inviteeOf = ({ name, email, roleId, orgIds, slug }: InviteForm): InviteeRecord => {
  const fullName = name.trim();
  const blank = fullName.indexOf(' ');
  return {
    firstName: blank < 0 ? fullName : fullName.slice(0, blank),
    lastName: blank < 0 ? '' : fullName.slice(blank + 1),
    email: email.trim().toLowerCase(),
    userRole: roleId,
    slug,
    orgSlugs: orgIds.includes(slug) ? [slug] : [...orgIds],
  };
};
