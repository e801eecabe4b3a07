// What "Done" in the organisation sheet of a user means.
import { compareArrays } from '@/core/utils/lists';
import { InviteUserActions } from '../../invitations/actions';
import type { OrgUserRecord } from '../../types';
import { RemoveUserFromSubOrgActions } from '../actions';

interface MembershipChange {
  user: OrgUserRecord;
  /** The current organisation; naming it alone stands for all of its sub-organisations. */
  slug: string;
  isInvitedFromSuborg: boolean;
  before: readonly string[];
  /** Where the user is by now: a colleague may have changed it while the sheet was open. */
  now?: readonly string[];
  /** What was ticked when the sheet opened. A place that is newer than the sheet's list is missing there. */
  atFirst: readonly string[];
  after: readonly string[];
}

const wholeOrgAlone = (slugs: string[], slug: string) => (slugs.includes(slug) ? [slug] : slugs);

/** Null where nothing changed. Leaving every organisation is a deletion, which the caller must ask about. */
export const planMembershipChange = (change: MembershipChange) => {
  const { user, slug, isInvitedFromSuborg, before, now = before, atFirst } = change;
  const after = [...change.after, ...before.filter(place => !atFirst.includes(place))];
  const own = compareArrays(before, after);
  const added = own.added.filter(place => !now.includes(place));
  const removed = own.removed.filter(place => now.includes(place));
  const isNowhere = added.length === 0 && removed.length === now.length;
  if (isNowhere) return removed.length > 0 || after.length === 0 ? ('delete' as const) : null;
  const { id, first_name: firstName, last_name: lastName, email, role_id: userRole } = user;
  const invitee = { firstName, lastName, email, userRole, slug, orgSlugs: wholeOrgAlone(added, slug) };

  const isSwapped = removed.length > 0 && removed.length === now.length;
  if (isSwapped) {
    return InviteUserActions.inviteUser({ invitee, isRemoveSubOrgs: true, id, subOrgs: removed, isInvitedFromSuborg });
  }
  if (removed.length > 0) {
    const orgSlugs = wholeOrgAlone(removed, slug);
    const invitation = added.length > 0 ? { isInviteUser: true, userInvitePayload: invitee } : { isInviteUser: false };
    return RemoveUserFromSubOrgActions.removeUserFromSubOrg({ slug, id, orgSlugs, isInvitedFromSuborg, ...invitation });
  }
  return added.length > 0 ? InviteUserActions.inviteUser({ invitee, isInvitedFromSuborg }) : null;
};
