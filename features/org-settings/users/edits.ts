// What is ticked on a user's card and not sent yet. It lies over whatever the service tells of that user meanwhile.
import { flipChannel } from '../notices/flipChannel';
import type { ChannelKey, OrgUserPatch, OrgUserRecord } from '../types';

/** Of one user at a time: only one card is open. */
export type UserEdits = Pick<OrgUserPatch, 'id' | 'role_id' | 'feature'>;

const withChannels = (feature: OrgUserRecord['feature'], edited: UserEdits['feature']) => ({
  ...feature,
  ...(edited?.alerts && { alerts: { ...feature?.alerts, ...edited.alerts } }),
  ...(edited?.billing && { billing: { ...feature?.billing, ...edited.billing } }),
});

export const withEdits = (user: OrgUserRecord, edits: UserEdits | undefined): OrgUserRecord =>
  edits?.id === user.id
    ? { ...user, ...edits, ...(edits.feature && { feature: withChannels(user.feature, edits.feature) }) }
    : user;

export const flippedChannel = (
  edits: UserEdits | undefined,
  user: OrgUserRecord,
  option: string,
  channel: ChannelKey,
): UserEdits | undefined => {
  const flipped = flipChannel(user, option, channel);
  if (flipped === user) return edits;
  const own = edits?.id === user.id ? edits : { id: user.id };
  const key = option as 'alerts' | 'billing';
  // Only the channel itself, so that another one may change meanwhile; a preference that was never set starts whole.
  const channels = user.feature?.[key] ? { [channel]: flipped.feature?.[key]?.[channel] } : flipped.feature?.[key];
  return { ...own, feature: { ...own.feature, [key]: { ...own.feature?.[key], ...channels } } };
};

/** Without what the service has taken. */
export const withoutEdits = (edits: UserEdits | undefined, saved: OrgUserPatch): UserEdits | undefined => {
  if (edits?.id !== saved.id) return edits;
  const { role_id, feature } = edits;
  const left = Object.entries(feature ?? {}).filter(([key]) => !(key in (saved.feature ?? {})));
  return {
    id: edits.id,
    ...(role_id && !saved.role_id && { role_id }),
    ...(left.length > 0 && { feature: Object.fromEntries(left) }),
  };
};
