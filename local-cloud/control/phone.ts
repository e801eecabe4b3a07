// Pushes, links and the state of the network, as a phone would get them.
import { randomUUID } from 'node:crypto';
import { invalid } from '../core/errors';
import { flagOr, isRecord, text, textOr } from '../core/fields';
import { isOnline, setOnline } from '../core/network';
import { tellPhones, tokensOfPhones, type PushMode, type RemoteMessage } from '../core/phone';
import { slugsOf, tokensOf } from '../notification/routes';

const modes: readonly string[] = ['foreground', 'background', 'tap'] satisfies PushMode[];

const textsOf = (value: unknown) =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, String(inner)])) : undefined;

/** Reaches the phones that registered for the slug; answers how many there are. */
export function push(body: unknown) {
  const mode = textOr(body, 'mode', 'foreground');
  if (!modes.includes(mode)) throw invalid(`mode must be one of ${modes.join(', ')}`);
  const { notification, data } = body as Record<string, unknown>;
  const message: RemoteMessage = {
    messageId: randomUUID(),
    notification: isRecord(notification) ? (notification as RemoteMessage['notification']) : undefined,
    threadId: textOr(body, 'threadId', undefined),
    data: textsOf(data),
  };
  return { phones: tellPhones({ kind: 'push', mode: mode as PushMode, message }, tokensOf(text(body, 'slug'))) };
}

/** Of which organisations each phone gets the pushes. */
export const registeredPhones = () => tokensOfPhones().map(token => ({ pushesOf: slugsOf(token).join(' ') }));

export const openLink = (body: unknown) => ({ phones: tellPhones({ kind: 'link', url: text(body, 'url') }) });

export function switchNetwork(body: unknown) {
  setOnline(flagOr(body, 'online', true));
  return { online: isOnline(), phones: tellPhones({ kind: 'network', online: isOnline() }) };
}
