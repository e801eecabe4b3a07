// The websockets over which clients learn of changes. An edit reaches a screen only this way.
import type { Socket } from 'node:net';
import type { WebSocket } from 'ws';
import { withOddRecords } from './oddRecords';

export type ChannelKind = 'device' | 'organisation';
export type Message = {
  module: string;
  action?: 'add' | 'update' | 'delete';
  payload: Record<string, unknown>;
  slug?: string;
};

type Client = { kind: ChannelKind; slug: string; email: string; socket: WebSocket; wire: Socket };

const clients = new Set<Client>();

export function join(client: Client) {
  clients.add(client);
  client.socket.on('close', () => clients.delete(client));
}

const refusals: Record<ChannelKind, number> = { device: 0, organisation: 0 };

/** Turns down the next connections, as the services do with an old token. */
export const refuseNext = (kind: ChannelKind, times: number) => {
  refusals[kind] = times;
};

export function takeRefusal(kind: ChannelKind): boolean {
  if (refusals[kind] === 0) return false;
  refusals[kind] -= 1;
  return true;
}

/** The open websockets. One that is closing stays listed for a moment, but takes no more messages. */
export const connected = (kind: ChannelKind) =>
  [...clients].filter(client => client.kind === kind && client.socket.readyState === client.socket.OPEN);

/** Users are the organisation service's, everything else comes from the device service. */
const kindOf = (module: string): ChannelKind => (module === 'users-list' ? 'organisation' : 'device');

/** Tells every client that has one of the slugs open, or only those of one user. */
export function broadcast(slugs: string | readonly string[], message: Message, email?: string) {
  const kind = kindOf(message.module);
  const told = typeof slugs === 'string' ? [slugs] : slugs;
  const frames = new Map<string, string>();
  for (const client of clients) {
    if (client.kind !== kind || !told.includes(client.slug) || (email ?? client.email) !== client.email) continue;
    const frame =
      frames.get(client.slug) ??
      JSON.stringify({ ...message, payload: withOddRecords(message.payload), slug: client.slug });
    frames.set(client.slug, frame);
    client.socket.send(frame);
  }
}
