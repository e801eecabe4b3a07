import { acceptMqtt } from '../core/broker';
import type { SocketRoute } from '../core/route';

export const broker: SocketRoute = {
  path: '/mqtt',
  connect: socket => {
    acceptMqtt(socket).catch((error: unknown) => {
      console.error('The broker turned a client away:', error);
      socket.terminate();
    });
  },
};
