import { call, delay, put, race, take } from 'typed-redux-saga';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { byteArrayToBase64String } from '@/core/utils/bytes';
import { getOrCreateManager } from '../manager';
import type { RadioFailure } from '../readWrite/actions';
import { writeDoneChannel, writeInitChannel } from './channels';

/** iPhones may hold a packet back for ever, and nobody would hear of it. */
const writeLimitMs = 5000;

/** Hands packets to the phone one at a time, for as long as the link is up. */
export function* writeBLEDataHelper(device: BLEDevice, service: string, characteristic: string) {
  const manager = getOrCreateManager();
  console.info(`MTU of the link: ${device.mtu}`);
  while (true) {
    const packet = yield* take(writeInitChannel);
    try {
      const { isHeldBack } = yield* race({
        written: call([manager, 'write'], device.id, service, characteristic, byteArrayToBase64String(packet)),
        isHeldBack: delay(writeLimitMs, true),
      });
      if (isHeldBack) console.warn('The phone holds a packet back');
      yield* put(writeDoneChannel, isHeldBack ? 'unknown error' : '');
    } catch (error) {
      console.warn('write data fail');
      yield* put(writeDoneChannel, (error as RadioFailure | undefined) || 'unknown error');
    }
  }
}
