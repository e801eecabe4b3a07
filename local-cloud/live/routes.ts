// The two websockets of the app. Both tell of changes; their address carries slug and token.
import { Refusal } from '../core/errors';
import { join, type ChannelKind } from '../core/channels';
import type { SocketRoute } from '../core/route';
import { identify } from '../identify';

function admit(url: URL) {
  const slug = url.searchParams.get('slug') ?? '';
  const token = url.searchParams.get('Authorization')?.replace(/^Bearer /, '');
  if (!identify(token, slug)?.role) throw new Refusal(401, 'Token or organisation refused');
}

const channel = (kind: ChannelKind): SocketRoute => ({
  path: `/ws/${kind}`,
  admit,
  connect: (socket, url) => join(kind, url.searchParams.get('slug') ?? '', socket),
});

export const sockets: SocketRoute[] = [channel('device'), channel('organisation')];
