// The two websockets of the app. Both tell of changes; their address carries slug and token.
import type { IncomingMessage } from 'node:http';
import { Refusal } from '../core/errors';
import { join, takeRefusal, type ChannelKind } from '../core/channels';
import type { SocketRoute } from '../core/route';
import { identify } from '../identify';

/**
 * Browsers can't set headers on a websocket, so the token is read from the query, with or without
 * "Bearer ". A missing slug becomes an empty one.
 */
function callerOf(url: URL) {
  const token = url.searchParams.get('Authorization')?.replace(/^Bearer /, '');
  return identify(token, url.searchParams.get('slug') ?? '');
}

const channel = (kind: ChannelKind): SocketRoute => ({
  path: `/ws/${kind}`,
  admit: url => {
    // A refusal from takeRefusal comes first and spares the look at the caller. A known caller
    // without a role is turned away like an unknown one.
    if (takeRefusal(kind) || !callerOf(url)?.role) throw new Refusal(401, 'Token or organisation refused');
  },
  connect: (socket, url, request: IncomingMessage) =>
    join({
      kind,
      slug: url.searchParams.get('slug') ?? '',
      email: callerOf(url)?.email ?? '',
      socket,
      wire: request.socket,
    }),
});

export const sockets: SocketRoute[] = [channel('device'), channel('organisation')];
