import type { OrgUserRecord } from '../types';

/** Staff look after every organisation and belong to no group of one. */
export const removeEmailsWithDomain = (users: readonly OrgUserRecord[], domain: string): OrgUserRecord[] => {
  const ending = `@${domain.toLowerCase()}`;
  return users.filter(({ email }) => !email?.toLowerCase().endsWith(ending));
};

/** Those who have accepted an invitation to the place that the group belongs to. */
export const usersOfferedFor = (
  users: readonly OrgUserRecord[],
  subOrgUuid: string | undefined,
  staffDomain: string,
): OrgUserRecord[] =>
  removeEmailsWithDomain(users, staffDomain).filter(({ suborgs }) =>
    suborgs?.some(({ uuid, invite_accepted }) => invite_accepted === true && uuid === subOrgUuid),
  );
