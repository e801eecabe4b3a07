// Shows an alarm that arrives while the app is open as the phone would show it otherwise.
import { Platform } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { alarmPNChannelID, groupOfChannel } from '@/core/channels/notificationChannels';
import type { PushMessage } from '@/core/contexts';
import { notifications, type LocalNotification } from '@/core/phone/notifications';

const isIos = Platform.OS === 'ios';

function buildNotification(
  { notification, threadId = 'misc_thread', data }: PushMessage,
  shown: readonly LocalNotification[],
): LocalNotification {
  const channelId = notification?.android?.channelId ?? alarmPNChannelID;
  const isHeardAlready = shown.some(({ ios }) => ios?.threadId === alarmPNChannelID);
  return {
    title: notification?.title,
    subtitle: 'Tap to go to the alarm',
    body: notification?.body,
    data,
    android: {
      channelId,
      groupId: groupOfChannel(channelId),
      smallIcon: 'ic_notification',
      colour: Colors.primary,
      isEvent: true,
    },
    ios: { threadId, sound: isHeardAlready ? undefined : 'default' },
  };
}

const summaryOf = (alarm: LocalNotification): LocalNotification => ({
  ...alarm,
  subtitle: 'Tap to open alarms',
  android: alarm.android && { ...alarm.android, isEvent: false, isGroupSummary: true },
});

export async function handleAlarmsAppRunningPN(message: PushMessage): Promise<void> {
  const shown = await notifications.readShownNotifications();
  const alarm = buildNotification(message, shown);
  const hasSummary = shown.some(({ android }) => android?.isGroupSummary);
  if (!isIos && !hasSummary) await notifications.showNotification(summaryOf(alarm));
  await notifications.showNotification(alarm);
}
