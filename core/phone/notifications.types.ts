export interface NotificationChannel {
  id: string;
  name: string;
  groupId: string;
  description: string;
  /** silent without one */
  sound?: string;
}

export interface LocalNotification {
  id?: string;
  title?: string;
  subtitle?: string;
  body?: string;
  data?: Record<string, string | object>;
  android?: {
    channelId: string;
    groupId: string;
    smallIcon: string;
    colour: string;
    /** stands for its group; only it alerts */
    isGroupSummary?: boolean;
    /** shows the time stamp and counts as an event */
    isEvent?: boolean;
  };
  ios?: { threadId: string; sound?: string };
}

/** "press": the user tapped a notification; "other": it was shown, dismissed and so on. */
export interface NotificationEvent {
  type: 'press' | 'other';
  detail: { notification?: LocalNotification };
}

type Handler = (event: NotificationEvent) => void;

export interface Notifications {
  askNotificationPermission(): Promise<'authorised' | 'provisional' | 'denied'>;
  createNotificationGroup(id: string, name: string): Promise<void>;
  createNotificationChannel(channel: NotificationChannel): Promise<void>;
  /** iOS */
  setNotificationCategories(ids: string[]): Promise<void>;
  showNotification(notification: LocalNotification): Promise<void>;
  /** what the phone shows of this app right now */
  readShownNotifications(): Promise<LocalNotification[]>;
  /** also those that the system has shown for pushes */
  removeShown(): Promise<void>;
  /** The press that started the app, on Android; told once. On iOS it comes as a foreground event. */
  readOpeningPress(): Promise<NotificationEvent | undefined>;
  listenToForegroundEvents(handler: Handler): () => void;
  /** One handler at a time: a later one takes the place of the one before. */
  handleBackgroundEvents(handler: Handler): void;
}
