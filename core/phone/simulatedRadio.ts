// A radio at the other end of a wire that carries JSON texts: calls with their answers, and events.
// The browser has none of its own that could reach a sensor, and tests shouldn't need one.
import type { BLEDevice, BleState, BluetoothError, BluetoothManager, GattService } from './bluetooth.types';
import { connectLimitMs } from './connectLimit';

/**
 * Covers the sending half; texts from the other end have to be handed to `receive`.
 */
interface RadioWire {
  send(text: string): void;
}

type Call =
  | 'readState'
  | 'setState'
  | 'enable'
  | 'startScan'
  | 'stopScan'
  | 'connect'
  | 'cancel'
  | 'requestMtu'
  | 'requestPriority'
  | 'discover'
  | 'write'
  | 'subscribe'
  | 'unsubscribe';

/**
 * `id` repeats the number of the call being answered. Without an `error` the call counts as done,
 * even if there is no result.
 */
interface Answer {
  id: number;
  result?: unknown;
  error?: BluetoothError;
}
/**
 * `device` is a whole device in a "scan" event, but a device's id in "disconnected" and "value"
 * events.
 */
interface RadioEvent {
  event: 'state' | 'scan' | 'disconnected' | 'value';
  device?: string | BLEDevice;
  data?: unknown;
  error?: BluetoothError;
}

type Listener<A extends unknown[]> = (...args: A) => void;
type EndOfLink = Listener<[BluetoothError | null]>;
type Value = Listener<[BluetoothError | null, string | null]>;

/**
 * Keeps listeners in sets by key. A key exists only while it has listeners, so `keys` gives
 * `detach` just the devices somebody is listening to.
 */
class Listeners<L extends Listener<never[]>> {
  private readonly byKey = new Map<string, Set<L>>();

  add(key: string, listener: L): () => void {
    const own = this.byKey.get(key) ?? new Set<L>();
    this.byKey.set(key, own.add(listener));
    return () => {
      own.delete(listener);
      // The second check matters when a remover runs twice: if the key has a new set by then, the
      // old remover must not delete it.
      if (own.size === 0 && this.byKey.get(key) === own) this.byKey.delete(key);
    };
  }

  /**
   * Hands out a copy, so a listener may remove itself or others while the list is being called.
   */
  of(key: string): L[] {
    return [...(this.byKey.get(key) ?? [])];
  }

  keys(): string[] {
    return [...this.byKey.keys()];
  }
}

const ignore = () => undefined;
const lost: BluetoothError = { errorCode: 201, message: 'The radio was reset', reason: null };
const late: BluetoothError = { errorCode: 3, message: 'Operation timed out', reason: null };

/**
 * Turns each call into a numbered JSON text, keeps its promise in `waiting` and settles it when an
 * answer with the same number arrives. Events go to the listeners instead, by device or, for the
 * radio's state, to all state listeners.
 */
export class SimulatedRadio implements BluetoothManager {
  private readonly waiting = new Map<
    number,
    { resolve: (result: unknown) => void; reject: (error: unknown) => void }
  >();
  private readonly states = new Listeners<Listener<[BleState]>>();
  private readonly ends = new Listeners<EndOfLink>();
  private readonly values = new Listeners<Value>();
  private scanned: Parameters<BluetoothManager['startScan']>[0] | undefined;
  private wire: RadioWire | undefined;
  private state: BleState = 'Resetting';
  private lastId = 0;

  /** Calls made before the wire is there fail, as they do on a phone whose radio starts anew. */
  attach(wire: RadioWire, wanted?: BleState): void {
    this.wire = wire;
    if (wanted) this.setState(wanted);
    // Asked after the wanted state has been sent, so that the answer can reflect it. If the call
    // fails, the last known state stays.
    this.call<BleState>('readState').then(state => this.changeState(state), ignore);
  }

  detach(): void {
    // Cleared first, so that a listener which makes a call during the teardown is refused at once
    // instead of waiting for an answer.
    this.wire = undefined;
    const unanswered = [...this.waiting.values()];
    this.waiting.clear();
    unanswered.forEach(({ reject }) => reject(lost));
    // Without a wire no "disconnected" event can arrive, so the listeners are told here.
    for (const device of this.ends.keys()) this.ends.of(device).forEach(tell => tell(lost));
    this.changeState('Resetting');
  }

  receive(text: string): void {
    const frame = JSON.parse(text) as Answer | RadioEvent;
    if ('event' in frame) this.take(frame);
    else this.settle(frame);
  }

  setState(state: BleState): void {
    this.call('setState', state).catch(ignore);
  }

  /**
   * Answers with the last state heard and sends nothing, so it works without a wire too.
   */
  readState = async () => this.state;
  enable = () => this.call<void>('enable');

  listenToState(listener: Listener<[BleState]>) {
    listener(this.state);
    return this.states.add('', listener);
  }

  startScan(listener: Parameters<BluetoothManager['startScan']>[0]) {
    this.scanned = listener;
    // Looks up `scanned` when the error arrives: after `stopScan` there is nobody left to tell.
    this.call('startScan').catch((error: BluetoothError) => this.scanned?.(error, null));
  }

  stopScan() {
    // Cleared before the call goes out, so scan events still on their way are dropped.
    this.scanned = undefined;
    this.call('stopScan').catch(ignore);
  }

  async connect(id: string): Promise<void> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const limit = new Promise<never>((_, reject) => {
      timer = setTimeout(() => {
        // Rejecting before the cancel settles the race, so the caller gets the timeout error
        // whatever the other end then answers to the connect call.
        reject(late);
        this.cancel(id).catch(ignore);
      }, connectLimitMs);
    });
    // Stopping the timer also matters after a success: left running, it would cancel the
    // established connection.
    await Promise.race([this.call('connect', id), limit]).finally(() => clearTimeout(timer));
  }

  cancel = (id: string) => this.call<string>('cancel', id);
  listenToDisconnection = (id: string, listener: EndOfLink) => this.ends.add(id, listener);
  requestMTU = (id: string, mtu: number) => this.call<BLEDevice>('requestMtu', id, mtu);
  requestHighPriority = (id: string) => this.call<BLEDevice>('requestPriority', id);
  discover = (id: string) => this.call<GattService[]>('discover', id);

  write(id: string, service: string, characteristic: string, value: string) {
    return this.call<void>('write', id, service, characteristic, value);
  }

  subscribe(id: string, service: string, characteristic: string, listener: Value) {
    // Added before the call is sent, so an early value isn't missed. If the subscription fails,
    // the same listener gets the error, and it stays registered until the returned function is
    // called.
    const remove = this.values.add(id, listener);
    this.call('subscribe', id, service, characteristic).catch((error: BluetoothError) => listener(error, null));
    return () => {
      remove();
      this.call('unsubscribe', id, service, characteristic).catch(ignore);
    };
  }

  /**
   * Without a wire the call fails at once and takes no number. Otherwise it waits for its answer
   * or for `detach`; only `connect` sets a time limit.
   */
  private call<T>(call: Call, ...args: readonly unknown[]): Promise<T> {
    const { wire } = this;
    if (!wire) return Promise.reject(lost);
    const id = (this.lastId += 1);
    return new Promise<T>((resolve, reject) => {
      // Registered before sending, because a wire may answer while `send` is still running.
      this.waiting.set(id, { resolve: resolve as (result: unknown) => void, reject });
      wire.send(JSON.stringify({ id, call, args }));
    });
  }

  private settle({ id, result, error }: Answer): void {
    const call = this.waiting.get(id);
    this.waiting.delete(id);
    // An answer with an unknown number is ignored, such as one to a call that `detach` has already
    // rejected.
    if (error) call?.reject(error);
    else call?.resolve(result);
  }

  /**
   * An absent `error`, scanned device or value reaches the listeners as null, never as undefined.
   */
  private take({ event, device, data, error }: RadioEvent): void {
    if (event === 'state') this.changeState(data as BleState);
    if (event === 'scan') this.scanned?.(error ?? null, (device as BLEDevice | undefined) ?? null);
    if (event === 'disconnected') this.ends.of(device as string).forEach(tell => tell(error ?? null));
    if (event === 'value')
      this.values.of(device as string).forEach(tell => tell(error ?? null, (data as string | undefined) ?? null));
  }

  private changeState(state: BleState): void {
    // The same state can arrive as an event and as the answer to `readState`; listeners hear of it
    // once.
    if (state === this.state) return;
    this.state = state;
    this.states.of('').forEach(listener => listener(state));
  }
}
