// Values handed down the screen tree without the store. Outside a provider every field is absent.
import { createContext, useContext } from 'react';
import type { PushMessage as PhonePushMessage } from './phone/push.types';

export interface SlugContextValue {
  /** Text key of the current organisation or sub-organisation; absent until one is chosen. */
  slug?: string;
  setSlug?: (slug: string | undefined) => void;
}

/** A push as it reached the running app. */
export interface PushMessage extends PhonePushMessage {
  /** Set by the app, not by the cloud: whether to show the push as a toast. */
  showToast?: boolean;
}

interface NotificationContextValue {
  notification?: PushMessage;
  setNotification?: (notification: PushMessage | undefined) => void;
}

interface AuthContextValue {
  signIn?: (payload?: unknown) => void;
  signOut?: () => void;
  signUp?: (payload?: unknown) => void;
}

export const SlugContext = createContext<SlugContextValue>({});
export const NotificationContext = createContext<NotificationContextValue>({});
export const AuthContext = createContext<AuthContextValue>({});

export const useSlugContext = () => useContext(SlugContext);
export const useNotificationContext = () => useContext(NotificationContext);
