// The network between the app and the platform. Only what stands under /control/ goes on without it.
import type { WebSocket } from 'ws';

let online = true;
const sockets = new Set<WebSocket>();

export const isOnline = () => online;

export function setOnline(next: boolean) {
  online = next;
  if (!next) for (const socket of sockets) socket.terminate();
}

export function endWithNetwork(socket: WebSocket) {
  sockets.add(socket);
  socket.on('close', () => sockets.delete(socket));
}
