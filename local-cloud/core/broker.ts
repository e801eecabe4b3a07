// The MQTT broker over which sensors publish live readings.
import type { Aedes } from 'aedes';
import { createWebSocketStream, type WebSocket } from 'ws';

let broker: Promise<Aedes> | undefined;

/** What each client listens to. */
const heard = new Map<string, Set<string>>();

async function start(): Promise<Aedes> {
  const { Aedes } = await import('aedes');
  const created = await Aedes.createBroker();
  created.on('subscribe', (subscriptions, { id }) => {
    heard.set(id, new Set([...(heard.get(id) ?? []), ...subscriptions.map(({ topic }) => topic)]));
  });
  created.on('unsubscribe', (topics, { id }) => topics.forEach(topic => heard.get(id)?.delete(topic)));
  created.on('clientDisconnect', ({ id }) => heard.delete(id));
  return created;
}

const running = () => (broker ??= start());

export const heardTopics = (): Set<string> => new Set([...heard.values()].flatMap(topics => [...topics]));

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
