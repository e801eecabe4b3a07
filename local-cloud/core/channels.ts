// The websockets over which clients learn of changes. An edit reaches a screen only this way.
import type { WebSocket } from 'ws';

export type ChannelKind = 'device' | 'organisation';
export type Message = { module: string; action?: 'add' | 'update' | 'delete'; payload: Record<string, unknown>; slug?: string };

type Client = { kind: ChannelKind; slug: string; socket: WebSocket };

const clients = new Set<Client>();

export function join(kind: ChannelKind, slug: string, socket: WebSocket) {
  const client = { kind, slug, socket };
  clients.add(client);
  socket.on('close', () => clients.delete(client));
}

export const connected = (kind?: ChannelKind) => [...clients].filter(client => !kind || client.kind === kind);

/** Users are the organisation service's, everything else comes from the device service. */
const kindOf = (module: string): ChannelKind => (module === 'users-list' ? 'organisation' : 'device');

/** Tells every client that has one of the slugs open. */
export function broadcast(slugs: string | readonly string[], message: Message) {
  const kind = kindOf(message.module);
  const told = typeof slugs === 'string' ? [slugs] : slugs;
  const frames = new Map<string, string>();
  for (const client of clients) {
    if (client.kind !== kind || !told.includes(client.slug)) continue;
    const frame = frames.get(client.slug) ?? JSON.stringify({ ...message, slug: client.slug });
    frames.set(client.slug, frame);
    client.socket.send(frame);
  }
}
