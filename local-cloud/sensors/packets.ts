// Packets as the sensors' firmware reads and builds them. It is strict: whatever a real sensor would trip over is named.

/** Codes of the parties, processors and modules in a packet's header. */
export const partyCodes = { Korvi1C: 1, VevurUduzu: 2, Korvi1: 3, Korvi1_NN_MPS: 0 } as const;
/**
 * The order matters: the position in this list is the processor's code in the lowest two bits of a
 * header.
 */
const processorNames = ['M-MCU', 'B-MCU'] as const;
export const modules = {
  Prov: 0,
  Osc: 1,
  SensorDataLogger: 2,
  PeerKorviComm: 4,
  BMCUSysMgmt: 5,
  ModemOTA: 7,
} as const;
export const moduleName = (code: number) =>
  Object.entries(modules).find(([, known]) => known === code)?.[0] ?? `module ${code}`;

const reply = 1;

export type Sizes = { first: number; later: number };
/**
 * The first packet carries two bytes less because its header has six bytes instead of four, so
 * both kinds fill 244 bytes, or 120 in the older sizes.
 */
export const newSizes: Sizes = { first: 238, later: 240 };
export const legacySizes: Sizes = { first: 114, later: 116 };

export type Message = { processor: string; module: number; payload: Buffer };

/**
 * Packets count from 1 to 15 and then run from 1 to 8 again and again: index 14 gives 15, index 15
 * gives 1, index 22 gives 8 and index 23 gives 1.
 */
const numberOf = (index: number) => (index < 15 ? index + 1 : ((index + 1) % 8) + 1);

/** Joins the packets that a phone writes. */
export class Receiver {
  private packets: Buffer[] = [];
  private faults: string[] = [];

  constructor(
    private readonly own: number,
    private readonly sizes: Sizes,
  ) {}

  /** Nothing while packets are missing; a list of faults for a message that no sensor would read. */
  take(packet: Buffer): Message | string[] | undefined {
    this.check(packet);
    this.packets.push(packet);
    // Only a 1 keeps the message open. Any other value ends it, and check has by then noted a
    // fault for values other than 0.
    if (packet[3] === 1) return undefined;
    const { packets, faults } = this;
    // Emptied before joining, so that a faulty message leaves nothing behind for the next one.
    this.packets = [];
    this.faults = [];
    return this.join(packets, faults);
  }

  private check(packet: Buffer) {
    const index = this.packets.length;
    // The first packet of a message is compared with itself.
    const [first = packet] = this.packets;
    const largest = this.sizes.first + 6;
    const expect = (isRight: boolean, fault: string) => {
      if (!isRight) this.faults.push(`packet ${index + 1}: ${fault}`);
    };
    expect(packet.length >= (index === 0 ? 6 : 4), 'it ends in its header');
    expect(packet.length <= largest, `${packet.length} bytes, at most ${largest} fit`);
    // Byte 0 holds the receiver in its top three bits, the source in the next three and the
    // processor in the last two. A phone, party 0, that writes to the B-MCU of party 2 sends 0x41.
    expect(packet[0]! >> 5 === this.own, `sent to party ${packet[0]! >> 5}, this is ${this.own}`);
    expect(((packet[0]! >> 2) & 7) === 0, 'the source is not a phone');
    expect(packet[0] === first[0] && packet[1] === first[1], 'another header than the first packet');
    expect(packet[2] === 0x10 + numberOf(index), `number ${packet[2]! - 0x10} instead of ${numberOf(index)}`);
    expect(packet[3] === 0 || packet[3] === 1, `"more" is ${packet[3]}`);
  }

  private join(packets: Buffer[], faults: string[]): Message | string[] {
    const [first] = packets as [Buffer];
    const payload = Buffer.concat(packets.map((packet, index) => packet.subarray(index === 0 ? 6 : 4)));
    // The length counts the payload of all packets together, without their headers.
    const told = first.length >= 6 ? first.readUInt16BE(4) : 0;
    if (told !== payload.length) faults.push(`the header tells ${told} bytes, ${payload.length} came`);
    if (faults.length > 0) return faults;
    return { processor: processorNames[first[0]! & 3] ?? 'unknown', module: first[1]! >> 2, payload };
  }
}

/** Cuts a reply for the phone, which is party 0. */
export function cutReply(own: number, { processor, module, payload }: Message, sizes: Sizes): Buffer[] {
  // Receiver 0 leaves the top bits empty, and the sensor's own code moves to the source. Party 2
  // answering from B-MCU for module 2 gives 9 and 9. An unknown processor counts as the first.
  const header = [own * 4 + Math.max(0, processorNames.indexOf(processor as 'M-MCU')), module * 4 + reply];
  const slices = [payload.subarray(0, sizes.first)];
  // With the new sizes, 500 bytes become slices of 238, 240 and 22. An empty payload still makes
  // one packet, with length 0.
  for (let start = sizes.first; start < payload.length; start += sizes.later)
    slices.push(payload.subarray(start, start + sizes.later));
  return slices.map((slice, index) => {
    const more = index < slices.length - 1 ? 1 : 0;
    const length = index === 0 ? [payload.length >> 8, payload.length & 0xff] : [];
    return Buffer.concat([Buffer.from([...header, 0x10 + numberOf(index), more, ...length]), slice]);
  });
}
