/** A push as the cloud sends it. */
export interface PushMessage {
  messageId?: string;
  notification?: { title?: string; body?: string; android?: { channelId?: string } };
  /** iOS */
  threadId?: string;
  data?: Record<string, string | object>;
}

type Handler = (message: PushMessage) => void;

/** Every listener is released by the function it gets back. */
export interface PushMessaging {
  /** "" when the phone has none */
  readToken(): Promise<string>;
  deleteToken(): Promise<void>;
  listenToTokenChange(handler: (token: string) => void): () => void;
  listenToForegroundPush(handler: Handler): () => void;
  /** One handler at a time: a later one takes the place of the one before. */
  handleBackgroundPush(handler: Handler): void;
  /** A tap on a push that brought the app from the background. */
  listenToOpenedPush(handler: Handler): () => void;
  /** The push whose tap started the app; told once. */
  readInitialPush(): Promise<PushMessage | null>;
}
