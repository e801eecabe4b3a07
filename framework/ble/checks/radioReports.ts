// Follows the phone's radio and the app's right to use it.
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import type { BleState, BluetoothManager } from '@/core/phone/bluetooth.types';
import { askPermission } from '@/core/phone/permissions';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { onReturnToApp } from './onReturnToApp';
import { checkAndRequestBLEPermissionAndroid12 } from './nearbyPermission';

type Report = (state: BleState) => void;

/**
 * A failure is reported and swallowed, so the caller's next step runs whether or not the question
 * could be asked.
 */
const askOnIOS = async (): Promise<void> => {
  try {
    console.info(`iOS BLE permission status: ${await askPermission('bluetooth')}`);
  } catch (error) {
    const details = JSON.stringify(describeError(error));
    VTBugsnag.notify(`Error in iOS BLUETOOTH_PERIPHERAL permission request: ${details}`);
  }
};

/** The user may allow it in the phone's settings and come back. */
const checkAtReturn = (manager: BluetoothManager, report: Report) =>
  onReturnToApp(() => {
    // The radio is read afresh and mayAsk is false, so coming back never opens another question.
    // An undefined result is not reported.
    console.warn('App state = active');
    void manager
      .readState()
      .then(radio => checkAndRequestBLEPermissionAndroid12(radio, false))
      .then(state => state && report(state));
  });

/**
 * Where the nearby-devices permission exists, each radio state passes through the permission check
 * before it is reported; elsewhere it is reported at once. The returned function ends both the
 * radio's listener and the one for returns.
 */
export const followRadio = (manager: BluetoothManager, report: Report): (() => void) => {
  const { os, hasNearbyDevicesPermission } = readPhoneSystem();
  let endReturns: (() => void) | undefined;
  let isEnded = false;

  const onAndroid12 = async (radio: BleState) => {
    const state = await checkAndRequestBLEPermissionAndroid12(radio, true);
    // The user may answer after following has ended. A listener for returns added then would have
    // nobody to remove it.
    if (!state || isEnded) return;
    // However often the state is Unauthorized, one listener for returns is enough.
    if (state === 'Unauthorized') endReturns ??= checkAtReturn(manager, report);
    report(state);
  };
  const onOthers = (radio: BleState) => {
    report(radio);
    if (radio === 'Unauthorized' && os === 'ios') void askOnIOS().then(() => report(radio));
  };

  const end = manager.listenToState(radio => (hasNearbyDevicesPermission ? void onAndroid12(radio) : onOthers(radio)));
  return () => {
    isEnded = true;
    end();
    endReturns?.();
  };
};
