/**
 * Gives the parts of the invitation form their test IDs under one prefix; the role rows append
 * their converted name to `SELECT_ROLE`.
 */
const prefix = 'FEATURES/ORG-SETTINGS/USER-MANAGEMENT/COMPONENTS/INVITE-USER';

export const InviteUserTestIDs = {
  BTN_BACK: `${prefix}/BTN_BACK`,
  INPUT_USER_NAME: `${prefix}/INPUT_USER_NAME`,
  INPUT_USER_EMAIL: `${prefix}/INPUT_USER_EMAIL`,
  SELECT_ROLE: `${prefix}/SELECT_ROLE`,
  BTN_INVITE_USER: `${prefix}/BTN_INVITE_USER`,
} as const;
