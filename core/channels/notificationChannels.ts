// The channels that the user can silence one by one in the phone's settings.
import { notifications, type NotificationChannel } from '@/core/phone/notifications';

export const alarmPNChannelID = 'alarm';
export const provisionPNChannelID = 'provision_updates';
export const silentPNChannelSuffix = 'silent';
export const pnGroupSuffix = 'group';

const silent = (id: string) => `${id}_${silentPNChannelSuffix}`;

/** A channel and its silent twin share a group. */
export const groupOfChannel = (channelId: string): string =>
  `${channelId.replace(`_${silentPNChannelSuffix}`, '')}_${pnGroupSuffix}`;

const subjects = [
  {
    id: alarmPNChannelID,
    name: 'Asset and sensor alarms',
    description: 'Sensor alarms of various severity levels such as critical, high and moderate.',
  },
  {
    id: provisionPNChannelID,
    name: 'Sensor provisioning updates',
    description: 'Sensor provisioning updates such as provisioning successful, in-progress and failure.',
  },
];

const channels: NotificationChannel[] = subjects.flatMap(({ id, name, description }) => {
  const groupId = groupOfChannel(id);
  return [
    { id, name, groupId, description, sound: 'default' },
    { id: silent(id), name: `${name}: silent`, groupId, description },
  ];
});

/** Runs at each start; what exists already stays as the user set it. */
export async function createNotifChannelsAndGroups(): Promise<void> {
  const permission = await notifications.askNotificationPermission();
  if (permission === 'denied') console.info('Notifications permission denied!');
  for (const { id, name } of subjects) await notifications.createNotificationGroup(groupOfChannel(id), `${name} group`);
  for (const channel of channels) await notifications.createNotificationChannel(channel);
  await notifications.setNotificationCategories(channels.map(({ id }) => id));
}
