// A tap on a notification opens the link that came with the push.
import { takeOpeningPress } from '@/core/channels/openingPress';
import type { PushMessage } from '@/core/contexts';
import { PUSH_NOTIF_DEEP_LINK_OPENING_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { NotificationEvent } from '@/core/phone/notifications';
import type { StoreAction } from '@/core/reducer';
import { UniversalLinkingActions } from '@/features/auth/public';
import { isDevicePush, textOf } from './pushToast';

export type Dispatch = (action: StoreAction) => void;
type Tapped = Pick<PushMessage, 'data'>;

const opening = PUSH_NOTIF_DEEP_LINK_OPENING_PROCESS_ID;

/** A push names machines and people: the note tells only what it was about, and its size. */
const missing = (what: string, { data }: Tapped): void =>
  VTBugsnag.notify(
    `Opened app via Push notification but notification ${what}: ${textOf(data?.feature)}, ${JSON.stringify(data)?.length ?? 0} characters`,
  );

export function handleRemoteMessageOnPNClick(dispatch: Dispatch, message: Tapped): void {
  if (isDevicePush(message)) return;
  dispatch(showProgressFor(opening));
  if (!message.data) missing('has no data', message);
  else if (!message.data.url) missing('data has no url', message);
  else dispatch(UniversalLinkingActions.universalLinkingPushNotifOpened(textOf(message.data.url)));
  dispatch(removeProgressFor(opening));
}

const followedIds = new Set<string>();

/**
 * Phones tell of one tap through the library for pushes, the one for notices or both, and of the one that opened the
 * app again after each sign-in.
 */
function followOnce(dispatch: Dispatch, id: string | undefined, message: Tapped): void {
  if (id !== undefined && followedIds.has(id)) return;
  if (id !== undefined) followedIds.add(id);
  handleRemoteMessageOnPNClick(dispatch, message);
}

export const handleTappedPush = (dispatch: Dispatch, message: PushMessage): void =>
  followOnce(dispatch, message.messageId, message);

export function handlePNEvents(dispatch: Dispatch, { type, detail: { notification } }: NotificationEvent): void {
  if (type === 'press' && notification) followOnce(dispatch, notification.id, notification);
}

/** The press that opened the app, kept at start-up until somebody is signed in. */
export function handleInitialPNOnAppOpen(dispatch: Dispatch): void {
  const event = takeOpeningPress();
  if (event) handlePNEvents(dispatch, event);
}
