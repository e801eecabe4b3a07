// Reaches the app in the browser, where no push service and no system links exist:
// pushes, links and the state of the network go over one websocket at /control/phone.
import type { WebSocket } from 'ws';

export type PushMode = 'foreground' | 'background' | 'tap';

export type RemoteMessage = {
  messageId: string;
  notification?: { title?: string; body?: string; android?: { channelId?: string } };
  /** Groups notifications; Android has it beside the notification, iOS inside. */
  threadId?: string;
  data?: Record<string, string>;
};

export type PhoneFrame =
  | { kind: 'push'; mode: PushMode; message: RemoteMessage }
  | { kind: 'link'; url: string }
  | { kind: 'network'; online: boolean };

type Phone = { socket: WebSocket; token: string };

const phones = new Set<Phone>();

/** A phone names its push token when it connects: /control/phone?token=... */
export function addPhone(socket: WebSocket, token: string) {
  const phone = { socket, token };
  phones.add(phone);
  socket.on('close', () => phones.delete(phone));
}

export const tokensOfPhones = (): string[] => [...phones].map(({ token }) => token);

/** Sends to all phones, or only to those that hold one of the tokens; answers how many it reached. */
export function tellPhones(frame: PhoneFrame, tokens?: ReadonlySet<string>): number {
  const reached = [...phones].filter(phone => !tokens || tokens.has(phone.token));
  for (const phone of reached) phone.socket.send(JSON.stringify(frame));
  return reached.length;
}
