/** Whom the screens invite. */
export interface InviteeRecord {
  firstName: string;
  lastName: string;
  email: string;
  /** A `role_id`. */
  userRole: string;
  /** The organisation that the inviting user is in. */
  slug: string;
  /** Slugs of the organisations that the invitation is for. */
  orgSlugs: string[];
}

export interface InvitePayload {
  invitee: InviteeRecord;
  isInvitedFromSuborg?: boolean;
  /** After the invitation the user leaves the organisations in `subOrgs`. */
  isRemoveSubOrgs?: boolean;
  id?: string;
  subOrgs?: string[];
}
