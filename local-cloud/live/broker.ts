/*
 * Offers the websocket at /mqtt: admission checks the signed address, and a socket whose MQTT
 * handling fails is logged and terminated.
 */
import { acceptMqtt } from '../core/broker';
import type { SocketRoute } from '../core/route';
import { checkSignedAddress } from '../identity/credentials';

export const broker: SocketRoute = {
  path: '/mqtt',
  admit: (url, request) => void checkSignedAddress(url, request),
  connect: socket => {
    acceptMqtt(socket).catch((error: unknown) => {
      console.error('The broker turned a client away:', error);
      socket.terminate();
    });
  },
};
