// One simulated sensor: its button and light, its one link, and what it makes of the packets that come over it.
import { answers } from './answers';
import { byteCommands } from './answers/bytes';
import type { Request } from './answers/types';
import { Recordings } from './answers/recordings';
import { cutReply, legacySizes, type Message, moduleName, modules, newSizes, partyCodes, Receiver } from './packets';
import { ProtocolLog } from './protocolLog';
import { spoil } from './spoil';
import { factorySettings, type SensorState } from './state';
import { Switches } from './switches';

const asleepAfterMs = 5 * 60_000;
const callAfterMs = 300;
/** The phone needs a moment after it has confirmed a packet before it can receive an answer. */
const shortestDelayMs = 10;
const notifyEveryMs = 2;

export type Link = {
  notify: (value: Buffer) => void;
  /** The sensor hung up, or was lost with an error. */
  end: (error?: string) => void;
};

const refusals = ['drop link', 'silent', 'error code'] as const;

type Light = 'off' | 'blinking blue' | 'blue' | 'winking' | 'red';

export class Sensor {
  readonly log = new ProtocolLog();
  readonly switches = new Switches();
  isAdvertising = false;
  isCallingCloud = false;
  modemImage: Buffer[] | undefined;
  readonly recordings = new Recordings();
  private receiver: Receiver;
  private link: Link | undefined;
  private lastStamp = 0;
  private transaction = 0;
  private isWinking = false;
  private isReset = false;
  private mustCallCloud = false;
  private pendingReply: ReturnType<typeof setTimeout> | undefined;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private sleep: ReturnType<typeof setTimeout> | undefined;

  constructor(
    readonly id: string,
    readonly state: SensorState,
  ) {
    this.receiver = this.newReceiver();
  }

  get isConnected() {
    return this.link !== undefined;
  }

  get light(): Light {
    if (this.isReset) return 'red';
    if (this.isWinking) return 'winking';
    if (this.link) return 'blue';
    return this.isAdvertising ? 'blinking blue' : 'off';
  }

  note(text: string) {
    this.log.add(text);
  }

  /** A short press makes it heard for some minutes. */
  pressButton() {
    this.note('button pressed');
    if (!this.link) this.advertise();
  }

  fallAsleep() {
    this.note('asleep');
    this.stopAdvertising();
  }

  /** Held long, the button takes back all that a phone ever wrote. */
  holdButton() {
    this.note('button held: factory settings');
    Object.assign(this.state, factorySettings);
    this.modemImage = undefined;
    this.mustCallCloud = false;
    this.isCallingCloud = false;
    this.isReset = true;
    this.after(3000, () => (this.isReset = false));
    this.hangUp();
  }

  connect(link: Link) {
    this.note('connected');
    this.stopAdvertising();
    this.receiver = this.newReceiver();
    this.link = link;
  }

  /** The phone hung up, or the link is gone for another reason. */
  disconnected() {
    if (!this.link) return;
    this.note('disconnected');
    this.link = undefined;
    this.isWinking = false;
    clearTimeout(this.pendingReply);
    if (this.mustCallCloud) void this.callCloud();
    this.after(500, () => !this.link && this.advertise());
  }

  hangUp(error?: string) {
    const { link } = this;
    this.disconnected();
    link?.end(error);
  }

  /** Restarts the sensor after `inMs`. It can't be found for another `goneMs`. */
  restart(inMs: number, goneMs: number) {
    this.after(inMs, () => {
      this.note('restarts');
      this.hangUp();
      this.timers.forEach(clearTimeout);
      this.timers.clear();
      this.isCallingCloud = false;
      this.stopAdvertising();
      if (!this.switches.take('stay away after restart')) this.after(goneMs, () => this.advertise());
    });
  }

  wink(forMs: number) {
    this.note('winks');
    this.isWinking = true;
    this.after(forMs, () => this.isWinking && this.hangUp());
  }

  /** No two readings carry the same time, however fast they follow. */
  nextStamp(us: number): number {
    this.lastStamp = Math.max(us, this.lastStamp + 1);
    return this.lastStamp;
  }

  nextTransaction = () => (this.transaction += 1);

  callCloudAfterLink() {
    this.mustCallCloud = true;
  }

  write(packet: Buffer) {
    const message = this.receiver.take(packet);
    if (message === undefined) return;
    if (Array.isArray(message)) this.note(`unreadable, no answer: ${message.join('; ')}`);
    else this.receive(message);
  }

  /** Sends the answer to a request, changed or dropped as the switches say. */
  reply(message: Message, request: string, { error_code = 0, ...fields }: Request, delayMs: number) {
    const { switches } = this;
    if (switches.take('drop link', request)) return this.after(delayMs, () => this.hangUp('Connection lost'));
    if (switches.take('silent', request)) return this.note(`${request}: silent on demand`);
    const refusal = switches.take('error code', request);
    const errorCode = refusal ? (refusal.value ?? 1) : error_code;
    const document: Request = {
      response_type: request.replace(/^[^_]*_/, 'd2m_'),
      result: { error_code: errorCode },
      ...fields,
    };
    spoil(document, switches, request);
    if (switches.take('other reply type', request)) document.response_type = 'd2m_other';
    const late = switches.take('late', request);
    const isBroken = switches.take('broken JSON', request) !== undefined;
    const payload = Buffer.from(JSON.stringify(document).slice(0, isBroken ? -1 : undefined));
    const module = switches.take('reply from module 5', request) ? modules.BMCUSysMgmt : message.module;
    const packets = cutReply(this.party, { ...message, module, payload }, this.sizes);
    if (switches.take('last packet missing', request)) packets.pop();
    const send = () => {
      this.log.sent(document);
      this.notify(packets);
    };
    // A repeated request cancels the answer to the first one, unless that is meant to come late.
    if (late) return this.after(Number(late.value), send);
    clearTimeout(this.pendingReply);
    this.pendingReply = this.after(Math.max(shortestDelayMs, delayMs), send);
  }

  after(ms: number, run: () => unknown) {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      run();
    }, ms);
    this.timers.add(timer);
    return timer;
  }

  end() {
    this.hangUp();
    this.stopAdvertising();
    this.timers.forEach(clearTimeout);
  }

  private get party() {
    return partyCodes[this.state.type];
  }

  private get sizes() {
    return this.state.isLegacy ? legacySizes : newSizes;
  }

  private newReceiver() {
    return new Receiver(this.party, this.sizes);
  }

  private advertise() {
    this.isAdvertising = true;
    clearTimeout(this.sleep);
    this.sleep = setTimeout(() => this.stopAdvertising(), asleepAfterMs);
  }

  private stopAdvertising() {
    this.isAdvertising = false;
    clearTimeout(this.sleep);
  }

  private receive(message: Message) {
    const command = byteCommands[message.module];
    if (command) return command(this, message);
    let request: Request;
    try {
      request = JSON.parse(message.payload.toString()) as Request;
    } catch {
      return this.note(`no JSON for ${moduleName(message.module)}`);
    }
    this.log.received(moduleName(message.module), request);
    this.answer(message, request);
  }

  private answer(message: Message, request: Request) {
    const type = String(request.request_type);
    const answer = answers[type];
    if (!answer?.modules.includes(message.module))
      return this.note(`${moduleName(message.module)} knows no request "${type}"`);
    const { delayMs = 0 } = answer;
    const delay = typeof delayMs === 'number' ? delayMs : delayMs(this, request);
    // Requests that the sensor refuses or doesn't hear must not change its state.
    if (refusals.some(kind => this.switches.has(kind, type))) return this.reply(message, type, {}, delay);
    const fields = answer.reply(this, request);
    if (fields) this.reply(message, type, fields, delay);
    if (!fields?.error_code) answer.afterwards?.(this, request);
  }

  private notify(packets: Buffer[]) {
    const { link } = this;
    packets.forEach((packet, index) => {
      if (index === 0) link?.notify(packet);
      else this.after(index * notifyEveryMs, () => this.link === link && link?.notify(packet));
    });
  }

  /** With its one-time code the sensor asks the cloud itself to let it in. */
  private async callCloud() {
    this.mustCallCloud = false;
    this.isCallingCloud = true;
    const { prov_otp: otp, rest_url: url, serial_no, device_id, org_uuid } = this.state;
    await new Promise(resolve => this.after(callAfterMs, () => resolve(undefined)));
    const isAccepted = await fetch(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ otp, serial_no, device_id, org_uuid }),
    }).then(
      ({ ok }) => ok,
      () => false,
    );
    // The sensor was reset while it waited for the cloud.
    if (!this.isCallingCloud) return;
    this.isCallingCloud = false;
    this.note(isAccepted ? 'the cloud let it in' : 'the cloud refused it');
    if (isAccepted) this.state.prov_state = 'provisioned';
  }
}
