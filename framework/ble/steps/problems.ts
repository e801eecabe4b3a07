// What keeps the phone from finding a sensor, and what the user can do about it.
import { appManifest } from '@/core/config/manifest';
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

/**
 * What one card shows: a text and, where the app can help, a button.
 */
export interface Problem {
  text: string;
  /** Something is still being found out. */
  isProgress?: boolean;
  /**
   * Left out where the user must act by hand; the text then has to say enough by itself.
   */
  fix?: { label: string; run: () => Promise<unknown> };
}

/**
 * Both helpers pass run on without calling it, so nothing is asked or opened until the button is
 * pressed.
 */
const openSettings = (run: () => Promise<unknown>) => ({ label: 'Open App Settings', run });
const enable = (run: () => Promise<unknown>) => ({ label: 'Enable', run });

const nearbyDevicesText = 'Allow Bluetooth permission: \nGo to App Settings > Permissions > Nearby devices > Allow';

/**
 * Gives one Bluetooth problem or none. Resetting and Unknown fall to the default as well, because
 * problemsOf has a progress text for them.
 */
const radioProblem = (radio: BleState, { os, hasNearbyDevicesPermission }: PhoneSystem): Problem | undefined => {
  switch (radio) {
    case 'PoweredOff':
      // Only Android gets the button; on iOS the same text stands alone.
      return { text: 'Turn On Bluetooth', fix: os === 'android' ? enable(turnOnBLE) : undefined };
    case 'Unauthorized':
      if (os === 'ios') return { text: 'Bluetooth permission denied', fix: openSettings(allowBLEPermission) };
      // Where hasNearbyDevicesPermission is false, an unauthorized radio on Android adds no card.
      // With location off as well, the user then sees just 'Turn On Location'.
      return hasNearbyDevicesPermission
        ? { text: nearbyDevicesText, fix: openSettings(allowBLEPermission) }
        : undefined;
    default:
      return undefined;
  }
};

/**
 * Used for both systems but under different states: on Android once the permission is permanently
 * denied, on iOS as soon as it is not granted.
 */
const permissionDenied: Problem = { text: 'Location permission denied', fix: openSettings(allowLocationPermission) };

/**
 * Looked up by system, then by location state. A state without an entry gives undefined, which
 * problemsOf filters out. As the inner records are Partial, the compiler does not ask for an entry
 * when a location state is added, so one that needs a card must be entered by hand.
 */
const locationProblems: Record<PhoneSystem['os'], Partial<Record<Location, Problem>>> = {
  android: {
    [Location.LOCATION_PERMISSION_NOT_GRANTED]: {
      text: 'Location Permission not granted',
      fix: { label: 'Allow Location Permission', run: askAndroidFineLocationPermission },
    },
    [Location.LOCATION_PERMISSION_PERMANENTLY_DENIED]: permissionDenied,
    [Location.LOCATION_PERMISSION_APPROXIMATE]: {
      text: 'Only the approximate location is allowed. Android finds sensors only with the precise one.',
      fix: { label: 'Allow Precise Location', run: askForPreciseLocation },
    },
    [Location.LOCATION_STATE_OFF]: { text: 'Turn On Location', fix: enable(turnOnLocation) },
    [Location.LOCATION_STATE_ON_LOW_ACCURACY]: {
      text: 'Turn On High Accuracy Location',
      fix: enable(turnOnHighAccuracy),
    },
  },
  ios: {
    [Location.LOCATION_PERMISSION_NOT_GRANTED]: permissionDenied,
    [Location.LOCATION_SERVICE_DISABLED]: {
      text: 'Allow location permission: \nGo to Settings > Privacy > Location Services > Turn On',
    },
  },
};

/** In the order in which they are shown; several may stand at once. */
export const problemsOf = (radio: BleState, location: Location, system: PhoneSystem): Problem[] =>
  [
    radio === 'Resetting' || radio === 'Unknown' ? { text: 'Checking Bluetooth state', isProgress: true } : undefined,
    location === Location.LOCATION_STATE_UNKNOWN ? { text: 'Checking Location state', isProgress: true } : undefined,
    radioProblem(radio, system),
    locationProblems[system.os][location],
  ].filter(problem => problem !== undefined);

/**
 * The order of the checks decides: an error wins over the rest, then phones without the nearby
 * devices permission get the short text, and only the others get the steps through the settings.
 */
export const scanStoppedText = (hasError: boolean, { hasNearbyDevicesPermission }: PhoneSystem): string => {
  if (hasError) return 'Scanning was stopped due to an error';
  if (!hasNearbyDevicesPermission) return 'Scanning stopped';
  const { name } = appManifest;
  // The line break in the template before step 1 is part of the text, just like the written \n, so
  // indenting the next line would show up on the screen.
  return `Scanning stopped. If Retry scan doesn't work, please follow these steps to resolve the issue:
1. Go to Settings > Apps > ${name} > Permissions > Nearby devices \n2. Select "Don't allow" \n3. Reopen ${name} app and try again.`;
};
