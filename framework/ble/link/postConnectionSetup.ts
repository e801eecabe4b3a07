// Settles packet sizes, MTU and priority with a sensor that was just connected.
import { call, put, take } from 'typed-redux-saga';
import { channel } from 'redux-saga';
import { waitms } from '@/core/api/waitms';
import { DIALOG_MOBILE_BLE_MTU_NOT_SUPPORTED, showDialog } from '@/core/feedback/dialogs';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { toSafeNumber } from '@/core/utils/numbers';
import { base64ToHex } from '@/core/utils/bytes';
import { ConnectionManagerActions } from '../connection/actions';
import { getIsLegacyFW } from '../identity/sensorIdentity';
import { getOrCreateManager } from '../manager';
import {
  bleProtocolConstantsFWMap,
  getProtocolConstantsFWMapBlock,
  type ProtocolConstants,
  protocolConstantsManager,
} from './protocolConstants';

/**
 * Rest before the first MTU request and again after the last answer; a row without an MTU skips
 * both.
 */
const settleMs = 50;

/** iPhones agree on the size of packets by themselves, some 100 to 300 ms after connecting, and don't tell when. */
const ownAgreement = { everyMs: 100, limitMs: 3000 };

/** Phones leave out of a connected sensor's record what only its advertisement told. */
const updated = (device: BLEDevice, answer: BLEDevice): BLEDevice => ({
  ...device,
  mtu: answer.mtu,
  name: answer.name ?? device.name,
});

/** The byte 0x12 means version 12: its digits are read as they are written. */
const readFirmwareVersion = (manufacturerData: string) => toSafeNumber(base64ToHex(manufacturerData).slice(-2));

/**
 * Returns the device with the MTU last reported, which may still be below the one asked for; the
 * caller judges that. On iOS the request is repeated every 100 ms until the size suffices or 3000
 * ms have passed.
 */
function* askForMtu(device: BLEDevice, mtu: number) {
  const manager = getOrCreateManager();
  // Elsewhere the limit is 0, a time long past, so the loop doesn't run and the first answer
  // counts.
  const giveUpAt = readPhoneSystem().os === 'ios' ? Date.now() + ownAgreement.limitMs : 0;
  let current = updated(device, yield* call([manager, 'requestMTU'], device.id, mtu));
  while (current.mtu < mtu && Date.now() < giveUpAt) {
    yield* call(waitms, ownAgreement.everyMs);
    current = updated(current, yield* call([manager, 'requestMTU'], device.id, mtu));
  }
  return current;
}

/**
 * The legacy row sets neither value, so its device passes through untouched. Otherwise each answer
 * is merged into the record that the step before returned.
 */
function* negotiate(device: BLEDevice, { mtu, connectionPriority }: ProtocolConstants) {
  const manager = getOrCreateManager();
  let current = device;
  if (mtu !== undefined) {
    yield* call(waitms, settleMs);
    current = yield* askForMtu(current, mtu);
    yield* call(waitms, settleMs);
  }
  if (connectionPriority) current = updated(current, yield* call([manager, 'requestHighPriority'], device.id));
  return current;
}

/**
 * Ends by throwing, so the setup doesn't hand on a device whose link is too small.
 */
function* refusePhone(device: BLEDevice, mtu: number) {
  // The button's callback runs outside the saga. The channel brings the press in, and keeps it if
  // it comes before the take.
  const pressed = channel<'OK'>();
  yield* put(
    showDialog({
      id: DIALOG_MOBILE_BLE_MTU_NOT_SUPPORTED,
      isDismissible: false,
      title: 'Device Compatibility Issue',
      message: 'This feature is not supported by your mobile device',
      buttons: [{ text: 'OK', onPress: () => pressed.put('OK') }],
    }),
  );
  yield* take(pressed);
  yield* put(ConnectionManagerActions.leaveDevice());
  const reason = `Found new firmware and mobile MTU capacity is less than ${mtu}`;
  VTBugsnag.notify(reason);
  const manager = getOrCreateManager();
  yield* call([manager, 'cancel'], device.id);
  throw new Error(reason);
}

/**
 * Without manufacturer data there is no version to read, so the device is returned as it came and
 * the constants in force stay.
 */
export function* bleConnectionManagerPostConnectionSetup(device: BLEDevice) {
  if (!device.manufacturerData) return device;
  console.info(`Manufacturing data: ${device.manufacturerData}`);
  // Version 13 still falls under row 12, with an MTU of 247; version 11 reaches no numbered row
  // and gets the legacy one, without an MTU.
  const constants = getProtocolConstantsFWMapBlock(
    readFirmwareVersion(device.manufacturerData),
    bleProtocolConstantsFWMap,
  );
  protocolConstantsManager.updateProtocolConstantsMap(constants);
  const connected = yield* negotiate(device, constants);
  // An MTU of 185 against the 247 asked for refuses the phone, unless the sensor counts as legacy.
  if (constants.mtu !== undefined && connected.mtu < constants.mtu && !getIsLegacyFW(connected))
    yield* refusePhone(device, constants.mtu);
  return connected;
}
