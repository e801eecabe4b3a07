import type { ChannelKey, OrgUserRecord } from '../types';
import { AlertBillingRoleTypes } from './constants';

const isPreference = (option: string): option is 'alerts' | 'billing' =>
  option === AlertBillingRoleTypes.ALERTS || option === AlertBillingRoleTypes.BILLING;

/** Turns one channel of a user's alerts or billing on or off; a preference that was never set starts with it. */
export const flipChannel = (user: OrgUserRecord, option: string, channel: ChannelKey): OrgUserRecord => {
  if (!isPreference(option)) return user;
  const preference = user.feature?.[option];
  if (preference === null) return user;
  const channels = preference
    ? { ...preference, [channel]: !preference[channel] }
    : { email: channel === 'email', sms: channel === 'sms', app_notification: channel === 'app_notification' };
  return { ...user, feature: { ...user.feature, [option]: channels } };
};
