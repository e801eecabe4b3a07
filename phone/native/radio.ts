// Bluetooth, as the library's native side tells it. The sensors are those that the local cloud simulates.
import { engine, idle, phone } from './engine';
import { modules } from './modules';
import { emit } from './callables';
import { on, request } from './wire';

interface Service {
  id: string;
  characteristics: string[];
}
interface Linked {
  id: string;
  mtu: number;
}
interface Failure {
  errorCode: number;
  reason?: string;
}

const unknownDevice = {
  id: '',
  name: null,
  rssi: null,
  mtu: 23,
  manufacturerData: null,
  rawScanRecord: '',
  serviceData: null,
  serviceUUIDs: null,
  localName: null,
  txPowerLevel: null,
  solicitedServiceUUIDs: null,
  isConnectable: null,
  overflowServiceUUIDs: null,
};
/**
 * Given facts win over the unknown ones: `deviceOf({ id })` has that id, an mtu of 23 and null for
 * its name.
 */
const deviceOf = (facts: object) => ({ ...unknownDevice, ...facts });
/**
 * Every characteristic is described alike, as readable, writable and notifying; only the ids and
 * the value differ. The value is null unless one is passed.
 */
const characteristicOf = (deviceID: string, serviceUUID: string, uuid: string, value: string | null = null) => ({
  id: 7,
  uuid,
  serviceID: 3,
  serviceUUID,
  deviceID,
  isReadable: true,
  isWritableWithResponse: true,
  isWritableWithoutResponse: true,
  isNotifiable: true,
  isNotifying: true,
  isIndicatable: false,
  value,
});
/**
 * An error carries just a message, so the failure's fields travel in it as JSON. A missing or
 * empty reason becomes null.
 */
const failureText = ({ errorCode, reason = '' }: Failure) =>
  JSON.stringify({
    errorCode,
    attErrorCode: null,
    iosErrorCode: null,
    androidErrorCode: null,
    reason: reason || null,
    deviceID: null,
  });
/**
 * All requests to the sensors go through here, so that each rejection reaches the app in the form
 * of `failureText`.
 */
const call = <T>(name: string, ...args: unknown[]) =>
  request<T>('radio', { call: name, args }).catch((error: unknown) => {
    throw new Error(failureText(error as Failure));
  });

/** By device: since when it is connected, and what it offers. */
const links = new Map<string, { since: number; services: Service[] }>();
/** iPhones agree on the packet size by themselves, a moment after the connection; nobody is told. */
const agreed = { largestMtu: 293, afterMs: 200 };
/**
 * For a device connected at 1000 this is false at 1150 and true from 1200 on. Without a link
 * `since` counts as Infinity, the difference is -Infinity and the answer is false.
 */
const isAgreed = (id: string) => engine.__now() - (links.get(id)?.since ?? Infinity) >= agreed.afterMs;
/** Whatever was asked of an iPhone, its answer tells the packet size of that moment. */
const linkedDeviceOf = (facts: Linked) => {
  // Within the first 200 ms an iPhone tells 23. After that it tells what the device gave, up to
  // 293: 185 stays 185, 517 becomes 293.
  const mtuOnIos = isAgreed(facts.id) ? Math.min(agreed.largestMtu, facts.mtu) : 23;
  return deviceOf(phone.isAndroid ? facts : { ...facts, mtu: mtuOnIos });
};

const connect = async (id: string) => {
  // The link is noted after the connection has succeeded, so a failed attempt leaves none, and the
  // time for `isAgreed` runs from the answer.
  await call('connect', id);
  links.set(id, { since: engine.__now(), services: [] });
  return deviceOf({ id });
};
const discover = async (id: string) => {
  const services = await call<Service[]>('discover', id);
  // If the link went away during the discovery, the services land in an object that nobody keeps.
  // That way a late answer doesn't bring back a device that `disconnected` has removed.
  Object.assign(links.get(id) ?? {}, { services });
  return deviceOf({ id });
};

type Subscription = [device: string, service: string, uuid: string];
const subscriptions = new Map<string, Subscription>();
const subscribe = (...[device, service, uuid, id]: [...Subscription, string]) => {
  // Noted before the request goes out, so that a value arriving early already finds its
  // subscription.
  subscriptions.set(id, [device, service, uuid]);
  // Answers only when it fails.
  return new Promise((_, reject) => void call('subscribe', device, service, uuid).catch(reject));
};
const unsubscribe = (id: string) => {
  // Read before it is deleted, since the other side needs device, service and characteristic. An
  // unknown id sends nothing. The answer is null at once, and a failure to unsubscribe is
  // swallowed.
  const subscription = subscriptions.get(id);
  subscriptions.delete(id);
  if (subscription) call('unsubscribe', ...subscription).catch(idle);
  return Promise.resolve(null);
};

modules.BlePlx = {
  ScanEvent: 'ScanEvent',
  ReadEvent: 'ReadEvent',
  StateChangeEvent: 'StateChangeEvent',
  DisconnectionEvent: 'DisconnectionEvent',
  RestoreStateEvent: 'RestoreStateEvent',
  addListener: idle,
  removeListeners: idle,
  createClient: idle,
  destroyClient: () => Promise.resolve(null),
  state: () => call('readState'),
  startDeviceScan: () => call('startScan').then(() => null),
  stopDeviceScan: () => call('stopScan').then(() => null),
  connectToDevice: connect,
  // The link isn't removed here but when the `disconnected` event arrives; until then
  // `isDeviceConnected` still says true.
  cancelDeviceConnection: (id: string) => call('cancel', id).then(() => deviceOf({ id })),
  isDeviceConnected: (id: string) => Promise.resolve(links.has(id)),
  requestMTUForDevice: (id: string, mtu: number) => call<Linked>('requestMtu', id, mtu).then(linkedDeviceOf),
  requestConnectionPriorityForDevice: (id: string) => call<Linked>('requestPriority', id).then(linkedDeviceOf),
  discoverAllServicesAndCharacteristicsForDevice: discover,
  // The number is the service's place in the list, so the second has id 1, and the service's own
  // id becomes the `uuid`. Before `discover` the list is empty.
  servicesForDevice: async (deviceID: string) =>
    (links.get(deviceID)?.services ?? []).map(({ id: uuid }, id) => ({ id, uuid, deviceID, isPrimary: true })),
  characteristicsForDevice: async (device: string, service: string) => {
    // An unknown device or service gives an empty list, not a failure.
    const found = links.get(device)?.services.find(({ id }) => id === service);
    return (found?.characteristics ?? []).map(uuid => characteristicOf(device, service, uuid));
  },
  // The answer repeats the value that was written; it isn't read back from the sensor.
  writeCharacteristicForDevice: (device: string, service: string, uuid: string, value: string) =>
    call('write', device, service, uuid, value).then(() => characteristicOf(device, service, uuid, value)),
  monitorCharacteristicForDevice: subscribe,
  cancelTransaction: unsubscribe,
};

interface RadioEvent {
  event: string;
  /**
   * An object of facts when scanning, but just the id in the other events, hence the type that
   * fits both.
   */
  device?: string & object;
  data?: string;
  error?: Failure;
}
const hearings: Record<string, (heard: RadioEvent) => void> = {
  // Error first, then device; whichever is missing is null.
  scan: ({ device, error }) => emit('ScanEvent', [error ? failureText(error) : null, device ? deviceOf(device) : null]),
  state: ({ data }) => emit('StateChangeEvent', data),
  disconnected: ({ device = '', error }) => {
    // Removed before the app is told, so that a listener asking `isDeviceConnected` already hears
    // false.
    links.delete(device);
    emit('DisconnectionEvent', [error ? failureText(error) : null, deviceOf({ id: device })]);
  },
  value: ({ device, data }) => {
    // Each subscription held on the device gets an event of its own, with null in the error's
    // place and the subscription's id last.
    for (const [id, [heard, service, uuid]] of subscriptions)
      if (heard === device) emit('ReadEvent', [null, characteristicOf(heard, service, uuid, data), id]);
  },
};
// Events without an entry in `hearings` are passed over.
on('radio', (heard: RadioEvent) => hearings[heard.event]?.(heard));
