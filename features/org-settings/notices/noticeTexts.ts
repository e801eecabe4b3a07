import type { NotificationChannels } from '../types';

/** On which channels a user is told, as his card says it. */
export const noticeText = (channels?: NotificationChannels | null): string => {
  const texts = [channels?.app_notification && 'App', channels?.email && 'Email', channels?.sms && 'SMS'].filter(
    Boolean,
  );
  return texts.length > 0 ? texts.join(', ') : 'None';
};
