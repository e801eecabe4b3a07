// The radio of one phone, as the app reaches it: JSON texts with calls, answers to them, and events.
import { advertisementOf } from './advertisement';
import { notifyId, servicesOf, writeId } from './gatt';
import type { Sensor } from './sensor';

type RadioError = { errorCode: number; message: string; reason: string | null };

const errors = {
  off: { errorCode: 102, message: 'BluetoothLE is powered off', reason: null },
  refused: { errorCode: 200, message: 'Device connection failed', reason: 'The sensor refused the link' },
  lost: { errorCode: 201, message: 'Device was disconnected', reason: 'Connection lost' },
  unknown: { errorCode: 204, message: 'Device was not found', reason: null },
  apart: { errorCode: 205, message: 'Device is not connected', reason: null },
  write: { errorCode: 401, message: 'Characteristic write failed', reason: 'GATT error 133' },
  notify: { errorCode: 403, message: 'Characteristic notify change failed', reason: 'GATT error 133' },
} satisfies Record<string, RadioError>;

/**
 * Thrown by the calls below to answer the app with a radio error. Any other exception is not
 * turned into an answer: receive throws it on.
 */
class Refused extends Error {
  constructor(readonly error: RadioError) {
    super(error.message);
  }
}

const tickMs = 25;
const connectMs = 80;

type Frame = { id: number; call: string; args: string[] };
/**
 * One object per link, shared by the links map and the callbacks in hold, so a later change of
 * isSubscribed takes effect on the next value.
 */
type Held = { sensor: Sensor; isSubscribed: boolean };

export class PhoneRadio {
  private state = 'PoweredOn';
  private scan: ReturnType<typeof setInterval> | undefined;
  private readonly links = new Map<string, Held>();
  /** Connects under way; a cancelled one is gone from here. */
  private readonly attempts = new Map<string, { refuse: (error: RadioError) => void }>();

  constructor(
    private readonly send: (text: string) => void,
    private readonly sensors: () => ReadonlyMap<string, { sensor: Sensor }>,
  ) {}

  /**
   * Answers each call with its own id, as a slow one such as connect may finish after calls that
   * came later.
   */
  async receive(text: string) {
    const { id, call, args } = JSON.parse(text) as Frame;
    try {
      const handler = this.calls[call];
      if (!handler) throw new Refused({ errorCode: 0, message: `No call "${call}"`, reason: null });
      const result = await handler(...args);
      this.send(JSON.stringify({ id, result }));
    } catch (error) {
      if (!(error instanceof Refused)) throw error;
      this.send(JSON.stringify({ id, error: error.error }));
    }
  }

  /** The phone is gone, and its links with it. */
  close() {
    clearInterval(this.scan);
    for (const { sensor } of this.links.values()) sensor.disconnected();
    this.links.clear();
  }

  setState(state: string) {
    if (state === this.state) return;
    this.state = state;
    this.tell({ event: 'state', data: state });
    if (state === 'PoweredOn') return;
    // Must come before stopScan, which forgets the timer that tells whether a scan was running.
    if (this.scan) this.tell({ event: 'scan', error: errors.off });
    this.stopScan();
    for (const [id, { sensor }] of this.links) {
      // Deleting the current entry is fine while a Map is being walked through. The link goes
      // first, so calls for this device are refused as not connected from here on.
      this.links.delete(id);
      sensor.disconnected();
      this.tell({ event: 'disconnected', device: id, error: errors.lost });
    }
  }

  /**
   * The arguments arrive as texts, hence the Number for the MTU. Writing and subscribing skip
   * their second argument and go by the characteristic alone.
   */
  private readonly calls: Record<string, (...args: string[]) => unknown> = {
    readState: () => this.state,
    setState: state => this.setState(state!),
    enable: () => this.setState('PoweredOn'),
    startScan: () => this.startScan(),
    stopScan: () => this.stopScan(),
    connect: id => this.connect(id!),
    cancel: id => this.cancel(id!),
    requestMtu: (id, mtu) => this.recordOf(id!, Number(mtu)),
    requestPriority: id => this.recordOf(id!),
    discover: id => servicesOf(this.linked(id!).sensor),
    write: (id, _, characteristic, value) => this.write(id!, characteristic!, value!),
    subscribe: (id, _, characteristic) => this.subscribe(id!, characteristic!),
    unsubscribe: id => {
      // Unlike the other calls on a link, this one does not fail when the link is gone.
      const held = this.links.get(id!);
      if (held) held.isSubscribed = false;
    },
  };

  private tell(event: object) {
    this.send(JSON.stringify(event));
  }

  private needRadio() {
    if (this.state !== 'PoweredOn') throw new Refused(errors.off);
  }

  private linked(id: string): Held {
    const held = this.links.get(id);
    if (!held) throw new Refused(errors.apart);
    return held;
  }

  private startScan() {
    this.needRadio();
    // A second start replaces the running scan, so there is one timer at most. With the fresh map,
    // each advertising sensor is reported on the first tick.
    this.stopScan();
    const next = new Map<string, number>();
    this.scan = setInterval(() => {
      const now = Date.now();
      for (const [id, { sensor }] of this.sensors()) {
        if (!sensor.isAdvertising || (next.get(id) ?? 0) > now) continue;
        // Half a tick is taken off so that a timer firing slightly early doesn't cost a whole
        // tick. With 100 ms, the sensor is due after 87.5 ms and is reported by the tick at 100,
        // not the one at 125. Without a set interval, the gap is drawn anew between 100 and 250
        // ms.
        next.set(id, now + (sensor.state.advertiseEveryMs ?? 100 + Math.random() * 150) - tickMs / 2);
        this.tell({ event: 'scan', device: advertisementOf(sensor) });
      }
    }, tickMs);
  }

  private stopScan() {
    clearInterval(this.scan);
    this.scan = undefined;
  }

  private async connect(id: string) {
    this.needRadio();
    const sensor = this.sensors().get(id)?.sensor;
    if (!sensor) throw new Refused(errors.unknown);
    await new Promise<void>((resolve, reject) => {
      const refuse = (error: RadioError) => reject(new Refused(error));
      this.attempts.set(id, { refuse });
      // The promise stays open, and only cancel can end it, through the refuse stored above.
      if (sensor.switches.take('connect never answered')) return;
      sensor.after(connectMs, () => {
        // A cancelled attempt has already been rejected and must not use up the fault asked for
        // below.
        if (!this.attempts.has(id)) return;
        // Looked up after the delay, as another phone may have taken the sensor meanwhile.
        const isFree = !sensor.isConnected && sensor.isAdvertising;
        if (isFree && !sensor.switches.take('connect refused')) resolve();
        else refuse(errors.refused);
      });
    }).finally(() => this.attempts.delete(id));
    this.hold(id, sensor);
  }

  private hold(id: string, sensor: Sensor) {
    const held = { sensor, isSubscribed: false };
    this.links.set(id, held);
    sensor.connect({
      notify: value => {
        if (held.isSubscribed) this.tell({ event: 'value', device: id, data: value.toString('base64') });
        else sensor.note('nobody listens to the answer');
      },
      // Called when the sensor's side ends the link. Without an error text the event has no error
      // either, since JSON leaves out undefined fields.
      end: error => {
        this.links.delete(id);
        const failure = error === undefined ? undefined : { ...errors.lost, reason: error };
        this.tell({ event: 'disconnected', device: id, error: failure });
      },
    });
  }

  /**
   * Serves both stages: a connect under way fails with the "lost" error, while a standing link
   * ends with an event that has no error. With neither, the call itself is refused.
   */
  private cancel(id: string) {
    const attempt = this.attempts.get(id);
    const held = this.links.get(id);
    if (!attempt && !held) throw new Refused(errors.apart);
    attempt?.refuse(errors.lost);
    this.attempts.delete(id);
    if (held) {
      this.links.delete(id);
      held.sensor.disconnected();
      this.tell({ event: 'disconnected', device: id });
    }
    return id;
  }

  /**
   * The smaller MTU wins: 500 asked of a sensor with 247 gives 247. Without a wish, the sensor's
   * own value stands.
   */
  private recordOf(id: string, mtu = Infinity) {
    const { sensor } = this.linked(id);
    return { ...advertisementOf(sensor), mtu: Math.min(mtu, sensor.state.mtu) };
  }

  private write(id: string, characteristic: string, value: string) {
    const { sensor } = this.linked(id);
    // The ids are compared exactly, so the upper case form that servicesOf can give is refused
    // here.
    if (characteristic !== writeId || sensor.switches.take('write fails')) throw new Refused(errors.write);
    sensor.write(Buffer.from(value, 'base64'));
  }

  private subscribe(id: string, characteristic: string) {
    const held = this.linked(id);
    if (characteristic !== notifyId) throw new Refused(errors.notify);
    // The call succeeds even when the fault is set; the failure follows 200 ms later as an event,
    // in place of a value.
    held.isSubscribed = true;
    if (held.sensor.switches.take('subscription fails'))
      held.sensor.after(200, () => this.tell({ event: 'value', device: id, error: errors.notify }));
  }
}
