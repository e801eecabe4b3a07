// Everything that pushes do while somebody is signed in, from the first to the last moment of that.
import { Platform } from 'react-native';
import { captureOpeningPress, wasOpeningDropped } from '@/core/channels/openingPress';
import type { PushMessage } from '@/core/contexts';
import { PUSH_NOTIF_DEEP_LINK_OPENING_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { notifications } from '@/core/phone/notifications';
import { pushMessaging } from '@/core/phone/push';
import { handleAlarmsAppRunningPN } from './alarmNotification';
import { isAlarmPush } from './pushToast';
import { handleInitialPNOnAppOpen, handlePNEvents, handleTappedPush, type Dispatch } from './pushTaps';

type Publish = (message: PushMessage) => void;

const isIos = Platform.OS === 'ios';

/**
 * An alarm becomes a notification of its own, while other pushes ask for a toast. Both kinds are
 * published, so the screens hear of alarms too.
 */
function showInForeground(message: PushMessage, publish: Publish): void {
  console.info('Push received in the foreground:', message.messageId);
  if (!isAlarmPush(message)) return publish({ ...message, showToast: true });
  // Nobody waits for the notification: the message is published even if showing it fails later,
  // and the failure goes only to the log.
  handleAlarmsAppRunningPN(message).catch((error: unknown) =>
    VTBugsnag.notify('Error in showing an alarm notification:', error),
  );
  publish({ ...message });
}

async function openInitialPush(dispatch: Dispatch, isOver: () => boolean): Promise<void> {
  // A dropped press still runs through the handlers with a dispatch that does nothing. That way
  // followOnce remembers its id, and a later sign-in in the same run of the app doesn't follow it
  // either. The progress below keeps the real dispatch.
  const follow = wasOpeningDropped() ? () => undefined : dispatch;
  dispatch(showProgressFor(PUSH_NOTIF_DEEP_LINK_OPENING_PROCESS_ID));
  const initial = await pushMessaging.readInitialPush();
  // Signing out may happen during either wait, so isOver is asked again after each. A press
  // skipped here leaves no id behind and can still be followed after the next sign-in.
  if (initial && !isOver()) handleTappedPush(follow, initial);
  // If the press has started the app, no listener was there to hear it.
  const press = await notifications.readOpeningPress();
  if (press && !isOver()) handlePNEvents(follow, press);
}

/** Returns the function that ends the handling. */
export function handlePushes(dispatch: Dispatch, publish: Publish): () => void {
  const stops: (() => void)[] = [];
  // Shared by the waits in openInitialPush and the background handler, which gives back no
  // function to stop it.
  let isOver = false;
  const publishQuietly = (message: PushMessage) => publish({ ...message, showToast: false });
  const openTapped = (message: PushMessage) => {
    // iOS told nobody of it when it arrived.
    if (isIos) publishQuietly(message);
    handleTappedPush(dispatch, message);
  };

  // Runs without a pause up to the first wait in openInitialPush, so the listeners are in stops
  // before handlePushes returns.
  async function start() {
    try {
      handleInitialPNOnAppOpen(dispatch);
      notifications.handleBackgroundEvents(event => handlePNEvents(dispatch, event));
      stops.push(notifications.listenToForegroundEvents(event => handlePNEvents(dispatch, event)));
      stops.push(pushMessaging.listenToOpenedPush(openTapped));
      await openInitialPush(dispatch, () => isOver);
    } catch (error) {
      VTBugsnag.notify('Error in handling push notification remote message:', error);
      dispatch(
        toast({
          title: 'Notification data process failure',
          message: 'Unable to process the notification data and redirect to the target app screen',
          kind: 'error',
        }),
      );
    } finally {
      // Reached after success and failure alike, so the progress that openInitialPush shows can't
      // stay on the screen.
      dispatch(removeProgressFor(PUSH_NOTIF_DEEP_LINK_OPENING_PROCESS_ID));
    }
  }

  stops.push(pushMessaging.listenToForegroundPush(message => showInForeground(message, publish)));
  pushMessaging.handleBackgroundPush(message => {
    if (!isOver) publishQuietly(message);
  });
  void start();
  return () => {
    isOver = true;
    stops.forEach(stop => stop());
    // Nobody is signed in now. A press is kept until somebody is.
    captureOpeningPress();
  };
}
