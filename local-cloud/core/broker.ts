// The MQTT broker over which sensors publish live readings.
import type { Aedes } from 'aedes';
import { createWebSocketStream, type WebSocket } from 'ws';

let broker: Promise<Aedes> | undefined;
const running = () => (broker ??= import('aedes').then(library => library.Aedes.createBroker()));

export async function acceptMqtt(socket: WebSocket) {
  const stream = createWebSocketStream(socket);
  // A phone that leaves without a word is no error here.
  stream.on('error', () => socket.terminate());
  (await running()).handle(stream);
}

export async function closeBroker() {
  const closing = await broker;
  broker = undefined;
  await new Promise<void>(resolve => (closing ? closing.close(resolve) : resolve()));
}

/** The payload goes out as JSON to whoever subscribed. */
export async function publish(topic: string, payload: unknown) {
  const message = {
    cmd: 'publish' as const,
    topic,
    payload: JSON.stringify(payload),
    qos: 0 as const,
    retain: false,
    dup: false,
  };
  const aedes = await running();
  await new Promise<void>((resolve, reject) => {
    aedes.publish(message, error => (error ? reject(error) : resolve()));
  });
}
