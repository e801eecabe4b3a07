import { call, cancelled, put, take } from 'typed-redux-saga';
import type { BLEDevice, BluetoothError } from '@/core/phone/bluetooth.types';
import { base64StringToByteArray } from '@/core/utils/bytes';
import { getOrCreateManager } from '../manager';
import { eventQueue } from '../queues';
import { readDoneChannel, type ReadItem } from './channels';

const toPacket = (value: string | null): Uint8Array | null => {
  try {
    return value === null ? null : base64StringToByteArray(value);
  } catch {
    return null;
  }
};

const hasMore = (packet: Uint8Array) => packet[3] !== 0;

/**
 * Tells each message with its last packet. A recording comes in dozens of them, and a step of a workflow for each would
 * cost more than reading it.
 */
const gatherMessages = (tell: (item: ReadItem) => void) => {
  let packets: Uint8Array[] = [];
  return (error: BluetoothError | null, value: string | null) => {
    const packet = toPacket(value);
    if (error || !packet) {
      console.warn('Read BLE Device error:', error?.message);
      tell({ error: error ?? 'unknown error' });
      return;
    }
    packets.push(packet);
    if (hasMore(packet)) return;
    tell({ data: packets });
    packets = [];
  };
};

/** Hands on what the sensor sends, for as long as the link is up. */
export function* readBLEDataHelper(device: BLEDevice, service: string, characteristic: string) {
  const manager = getOrCreateManager();
  const messages = yield* call(() =>
    eventQueue<ReadItem>(tell => manager.subscribe(device.id, service, characteristic, gatherMessages(tell))),
  );
  try {
    while (true) yield* put(readDoneChannel, yield* take(messages));
  } finally {
    messages.close();
    if (yield* cancelled()) console.info('Read subscription removed');
  }
}
