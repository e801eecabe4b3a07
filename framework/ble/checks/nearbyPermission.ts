// Android 12 and later: whether the app may find and connect devices nearby.
import { describeError } from '@/core/logging/describeError';
import type { BleState } from '@/core/phone/bluetooth.types';
import { askPermission, type PermissionState, readPermission } from '@/core/phone/permissions';

const stateFor = (answer: PermissionState, radio: BleState): BleState => {
  if (answer === 'granted') return radio;
  return answer === 'unavailable' ? 'Unsupported' : 'Unauthorized';
};

const check = async (radio: BleState, mayAsk: boolean): Promise<BleState> => {
  const scan = await readPermission('bluetoothScan');
  if (scan !== 'granted' && scan !== 'unavailable' && mayAsk)
    console.debug('Answer to the scan permission', await askPermission('bluetoothScan'));
  const state = stateFor(await readPermission('bluetoothConnect'), radio);
  if (state !== 'Unauthorized' || !mayAsk) return state;
  return stateFor(await askPermission('bluetoothConnect'), radio);
};

/** The radio's state as the app may use it; nothing when that can't be found out. */
export const checkAndRequestBLEPermissionAndroid12 = async (
  radio: BleState,
  mayAsk: boolean,
): Promise<BleState | undefined> => {
  try {
    return await check(radio, mayAsk);
  } catch (error) {
    console.error('Error in checkAndRequestBLEPermissionAndroid12: ', JSON.stringify(describeError(error)));
    return undefined;
  }
};
