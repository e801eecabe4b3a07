// The one connection to the live-data broker, shared by all subscriptions.
import type { MqttClient } from 'mqtt';
import { settings } from '@/core/config/settings';
import { describeError } from '@/core/logging/describeError';
import { ownShare } from '@/core/utils/pauses';
import { getCredentials, type IdentityCredentials } from './credentials';
import { signedBrokerAddress } from './signedRequest';
import { uuidv4 } from './uuid';

export interface TopicMessage {
  value: unknown;
}

export interface TopicObserver {
  next?: (message: TopicMessage) => void;
  error?: (error: unknown) => void;
  complete?: () => void;
}

export interface TopicStream {
  subscribe(observer: TopicObserver): { unsubscribe(): void };
}

/**
 * Kept in the set by reference, so two subscriptions to the same topics stay separate and each is
 * removed on its own.
 */
interface Subscription {
  topics: readonly string[];
  observer: TopicObserver;
}

const reconnectAfterMs = 3000;
const subscriptions = new Set<Subscription>();
let clientId = uuidv4();
/**
 * Holds the promise rather than the client, so subscriptions that start while the connection is
 * being opened wait for the same one. Undefined means that the next connect() opens a new one.
 */
let connection: Promise<MqttClient> | undefined;

const brokerAddress = (): string =>
  settings.MQTT_ENDPOINT.replace('{id}', settings.MQTT_ID).replace('{region}', settings.AUTH_REGION);

const isWanted = (topic: string): boolean => [...subscriptions].some(({ topics }) => topics.includes(topic));

/**
 * Topics are compared as whole strings, so a subscription has to name them in full: an MQTT
 * wildcard would match nothing here.
 */
const deliver = (topic: string, payload: Uint8Array): void => {
  const text = new TextDecoder().decode(payload);
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch {
    console.warn(`Dropped a live message of ${text.length} characters that is not JSON`);
    return;
  }
  for (const { topics, observer } of subscriptions) if (topics.includes(topic)) observer.next?.({ value });
};

const open = async (id: string): Promise<MqttClient> => {
  // Read anew by transformWsUrl at each try to connect, and replaced when a connection closes. If
  // no newer credentials can be had then, the old ones stay.
  let credentials: IdentityCredentials = await getCredentials();
  // Large, and only live data need it.
  const { default: mqtt } = await import('mqtt');
  const client = mqtt.connect(brokerAddress(), {
    clientId: id,
    resubscribe: false,
    reconnectPeriod: ownShare(reconnectAfterMs),
    protocolVersion: 4,
    // A signature is good for minutes only, so each new try to connect needs its own.
    transformWsUrl: () => signedBrokerAddress(brokerAddress(), settings.AUTH_REGION, credentials),
  });
  client.on('message', deliver);
  // Runs at every connection: after a lost one the broker has forgotten all subscriptions.
  client.on('connect', () => {
    // A topic that several subscriptions share is asked for once: ['a', 'b'] and ['b'] give ['a',
    // 'b'].
    const topics = [...new Set([...subscriptions].flatMap(subscription => subscription.topics))];
    if (topics.length > 0)
      client.subscribeAsync(topics).catch((error: unknown) => console.warn('Live-data broker:', describeError(error)));
  });
  client.on('error', error => console.warn('Live-data broker:', describeError(error)));
  client.on('close', () => {
    getCredentials().then(
      latest => {
        credentials = latest;
      },
      () => undefined,
    );
  });
  return client;
};

const connect = (): Promise<MqttClient> => {
  connection ??= open(clientId);
  const current = connection;
  current.catch(() => {
    // By the time this attempt fails, disconnect() and a new connect() may have put another
    // promise in its place, which must stay.
    if (connection === current) connection = undefined;
  });
  return current;
};

const disconnect = (): void => {
  const old = connection;
  // Cleared before the old client has ended, so that a start() right after this opens a new
  // connection. A client still being opened is ended as soon as it is there.
  connection = undefined;
  old?.then(client => client.end(true)).catch(() => undefined);
};

const start = async (subscription: Subscription): Promise<void> => {
  const { topics, observer } = subscription;
  try {
    const client = await connect();
    const granted = await client.subscribeAsync([...topics]);
    // 128 is the MQTT 3.1.1 return code for a refused topic; the call itself can succeed although
    // one topic was refused.
    if (granted.some(({ qos }) => qos === 128)) throw new Error('The broker refused a topic');
  } catch (error) {
    // The handler in connect() was attached first, so a failed opening has already cleared the
    // connection here. After a refused topic it is still set, and no retry follows.
    observer.error?.(error);
    // The broker could not be reached at all: try again later, if the subscription is still wanted then.
    if (connection) return;
    setTimeout(() => subscriptions.has(subscription) && void start(subscription), ownShare(reconnectAfterMs));
  }
};

const stop = (subscription: Subscription): void => {
  // A second unsubscribe finds nothing to delete and must not touch the connection of the others.
  if (!subscriptions.delete(subscription)) return;
  if (subscriptions.size === 0) {
    disconnect();
    return;
  }
  // The leaving subscription is already out of the set, so isWanted() asks only the others. If
  // ['a', 'b'] leaves while ['b'] stays, only 'a' is given up.
  const unwanted = subscription.topics.filter(topic => !isWanted(topic));
  if (unwanted.length > 0) connection?.then(client => client.unsubscribeAsync(unwanted)).catch(() => undefined);
};

/** Takes the place of an earlier registration, which may have been another user's. */
export const registerBroker = (): void => {
  // The new id has to be set before the loop: the first start() opens the connection with it, and
  // the others join that one.
  clientId = uuidv4();
  disconnect();
  for (const subscription of subscriptions) void start(subscription);
};

export const topicStream = (topics: readonly string[]): TopicStream => ({
  subscribe(observer) {
    const subscription = { topics, observer };
    subscriptions.add(subscription);
    void start(subscription);
    return { unsubscribe: () => stop(subscription) };
  },
});
