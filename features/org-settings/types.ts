/** On which channels a user is told; a missing flag means off. */
export interface NotificationChannels {
  email?: boolean;
  sms?: boolean;
  app_notification?: boolean;
}

export type ChannelKey = keyof NotificationChannels;

export interface UserMembership {
  uuid: string;
  slug: string;
  invite_accepted?: boolean;
}

/** A user as the organisation service sends it; fields not named here travel along. */
export interface OrgUserRecord {
  id: string;
  name: string;
  first_name: string;
  last_name: string;
  email: string;
  role_id: string;
  /** The user's id in the cloud's user pool. */
  cognito_uuid: string;
  blocked?: boolean;
  status?: { invite_accepted?: boolean };
  suborgs?: UserMembership[];
  feature?: { alerts?: NotificationChannels | null; billing?: NotificationChannels | null };
  /** Set by the phone on the one open card. */
  isExpanded?: boolean;
}

/** What a message tells of a user: its id and whatever changed. */
export type OrgUserPatch = Partial<OrgUserRecord> & { id: string };

export interface RoleRecord {
  role_id: string;
  display_name: string;
}
