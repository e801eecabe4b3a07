// Values handed down the screen tree without the store. Outside a provider every field is absent.
import { createContext, useContext } from 'react';

export interface SlugContextValue {
  /** Text key of the current organisation or sub-organisation; absent until one is chosen. */
  slug?: string;
  setSlug?: (slug: string | undefined) => void;
}

/** A push message as it reached the running app. */
export interface PushMessage {
  messageId?: string;
  notification?: { title?: string; body?: string; android?: { channelId?: string } };
  threadId?: string;
  data?: Record<string, string | undefined>;
}

export interface NotificationContextValue {
  notification?: PushMessage;
  setNotification?: (notification: PushMessage | undefined) => void;
}

export interface AuthContextValue {
  signIn?: (payload?: unknown) => void;
  signOut?: () => void;
  signUp?: (payload?: unknown) => void;
}

export const SlugContext = createContext<SlugContextValue>({});
export const NotificationContext = createContext<NotificationContextValue>({});
export const AuthContext = createContext<AuthContextValue>({});

export const useSlugContext = () => useContext(SlugContext);
export const useNotificationContext = () => useContext(NotificationContext);
