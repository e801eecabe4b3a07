/*
 * Chooses the controls with which a developer can put the Bluetooth and location state right by
 * hand. Radio and location are judged apart, each giving one control or none, and the radio's
 * comes first. Compared with problemsOf it has no progress texts, and nothing for an unauthorized
 * radio on Android.
 */
import type { BleState } from '@/core/phone/bluetooth.types';
import type { PhoneSystem } from '@/core/phone/phoneSystem';
import { LocationStateTypes as Location } from '../checks/actions';
import {
  allowBLEPermission,
  allowLocationPermission,
  askAndroidFineLocationPermission,
  askForPreciseLocation,
  turnOnBLE,
  turnOnHighAccuracy,
  turnOnLocation,
} from '../checks/fixes';

/** A button, or only a text where the user must do it by hand. */
interface FixControl {
  text: string;
  /**
   * Handed on uncalled; without it the test screen draws the text alone.
   */
  run?: () => Promise<unknown>;
}

/**
 * A state without an entry for the system gives undefined, which fixControlsFor drops.
 */
const locationControls: Record<PhoneSystem['os'], Partial<Record<Location, FixControl>>> = {
  android: {
    [Location.LOCATION_PERMISSION_NOT_GRANTED]: { text: 'Check Permission', run: askAndroidFineLocationPermission },
    [Location.LOCATION_PERMISSION_PERMANENTLY_DENIED]: {
      text: 'Allow Location Permission',
      run: allowLocationPermission,
    },
    [Location.LOCATION_PERMISSION_APPROXIMATE]: { text: 'Allow Precise Location', run: askForPreciseLocation },
    [Location.LOCATION_STATE_OFF]: { text: 'Turn ON Location', run: turnOnLocation },
    [Location.LOCATION_STATE_ON_LOW_ACCURACY]: { text: 'Turn ON High Accuracy', run: turnOnHighAccuracy },
  },
  ios: {
    [Location.LOCATION_SERVICE_DISABLED]: { text: 'Location OS Privacy SERVICE Disabled Message here' },
    [Location.LOCATION_PERMISSION_NOT_GRANTED]: { text: 'Allow Location Permission', run: allowLocationPermission },
  },
};

const radioControl = (radio: BleState, os: PhoneSystem['os']): FixControl | undefined => {
  // On iOS run is undefined, so the same words become a text instead of a button.
  if (radio === 'PoweredOff') return { text: 'Turn On BLE', run: os === 'android' ? turnOnBLE : undefined };
  return radio === 'Unauthorized' && os === 'ios'
    ? { text: 'Allow BLE Permission', run: allowBLEPermission }
    : undefined;
};

/**
 * PoweredOff with LOCATION_STATE_OFF on Android gives 'Turn On BLE' and 'Turn ON Location', both
 * as buttons. PoweredOn with LOCATION_PERMISSION_GRANTED gives an empty list.
 */
export const fixControlsFor = (radio: BleState, location: Location, os: PhoneSystem['os']): FixControl[] =>
  [radioControl(radio, os), locationControls[os][location]].filter(control => control !== undefined);
