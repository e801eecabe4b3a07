// The one HTTP server: REST routes by service, websockets by path.
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { setPort } from './address';
import { closeBroker } from './broker';
import { Refusal } from './errors';
import { createMatcher } from './match';
import { endWithNetwork, isOnline } from './network';
import type { Route, SocketRoute } from './route';
import { serve, type Identify } from './serve';

type CloudOptions = {
  port: number;
  routes: Route[];
  sockets: SocketRoute[];
  identify: Identify;
  /** Shortest and longest time that an answer takes. */
  latencyMs?: readonly [number, number];
};

export type Cloud = { port: number; close: () => Promise<void> };

/**
 * Works on bare upgrade requests: the network state, the path and the route's `admit` are checked
 * first, and only then is the handshake completed and the socket handed to `connect`.
 */
function acceptSockets(server: Server, routes: SocketRoute[]) {
  // Accepts the first subprotocol that the client offers, whatever it is.
  const sockets = new WebSocketServer({ noServer: true, handleProtocols: protocols => [...protocols][0] ?? false });
  server.on('upgrade', (request, stream, head) => {
    const url = new URL(request.url ?? '/', 'http://cloud');
    const route = routes.find(candidate => candidate.path === url.pathname);
    const isControl = url.pathname.startsWith('/control/');
    // Needed before anything is written: an 'error' event without a listener would be thrown and
    // could end the whole process.
    stream.on('error', () => stream.destroy());
    if (!isControl && !isOnline()) return void stream.destroy();
    try {
      if (!route) throw new Refusal(404, 'Not Found');
      route.admit?.(url, request);
    } catch (error) {
      // No websocket exists yet at this point, so the refusal is written by hand as a plain HTTP
      // answer.
      const status = error instanceof Refusal ? error.status : 500;
      return void stream.end(`HTTP/1.1 ${status} Refused\r\nConnection: close\r\n\r\n`);
    }
    sockets.handleUpgrade(request, stream, head, socket => {
      // Control sockets are left out, so they stay open when the network is switched off.
      if (!isControl) endWithNetwork(socket);
      route.connect(socket, url, request);
    });
  });
  return sockets;
}

export async function startCloud({
  port,
  routes,
  sockets,
  identify,
  latencyMs = [50, 150],
}: CloudOptions): Promise<Cloud> {
  const [shortest, longest] = latencyMs;
  // 'portal' is left out of the prefixes because it is the fallback of `splitPath`, not a first
  // step of an address.
  const serving = {
    match: createMatcher(routes),
    services: new Set(routes.map(route => route.service).filter(service => service !== 'portal')),
    identify,
    latency: () => shortest + Math.random() * (longest - shortest),
  };
  // The address of an alarm export lists every alarm, which is longer than Node allows by default.
  const server = createServer({ maxHeaderSize: 256 * 1024 }, (request, response) => {
    // Reached by failures outside the handler, such as a request body that breaks off while it is
    // read.
    serve(serving, request, response).catch((error: unknown) => {
      console.error('A request broke off:', error);
      response.destroy();
    });
  });
  const live = acceptSockets(server, sockets);
  // Settles once the server listens, or rejects when it can't, for example because the port is
  // taken.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  // With port 0 the system picks a free port, so the real one is read back before it is announced.
  const listening = (server.address() as AddressInfo).port;
  setPort(listening);
  return {
    port: listening,
    // Websockets are terminated by hand because `closeAllConnections` doesn't cover upgraded
    // connections, and `server.close` would go on waiting for them.
    close: async () => {
      for (const client of live.clients) client.terminate();
      await closeBroker();
      server.closeAllConnections();
      await new Promise(resolve => server.close(resolve));
    },
  };
}
