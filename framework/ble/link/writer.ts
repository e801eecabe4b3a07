import { call, put, take } from 'typed-redux-saga';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { byteArrayToBase64String } from '@/core/utils/bytes';
import { getOrCreateManager } from '../manager';
import type { RadioFailure } from '../readWrite/actions';
import { writeDoneChannel, writeInitChannel } from './channels';

/** Hands packets to the phone one at a time, for as long as the link is up. */
export function* writeBLEDataHelper(device: BLEDevice, service: string, characteristic: string) {
  const manager = getOrCreateManager();
  console.info(`MTU of the link: ${device.mtu}`);
  while (true) {
    const packet = yield* take(writeInitChannel);
    try {
      yield* call([manager, 'write'], device.id, service, characteristic, byteArrayToBase64String(packet));
      yield* put(writeDoneChannel, '');
    } catch (error) {
      console.warn('write data fail');
      yield* put(writeDoneChannel, (error as RadioFailure | undefined) || 'unknown error');
    }
  }
}
