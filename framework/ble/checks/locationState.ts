// Where the phone's location stands, as far as scanning needs it.
import { describeError } from '@/core/logging/describeError';
import { askPermission, type PermissionState, readPermission } from '@/core/phone/permissions';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { readLocationServices } from '@/core/phone/position';
import { LocationStateTypes as State } from './actions';
import { onReturnToApp } from './onReturnToApp';

interface LocationFacts {
  os: 'android' | 'ios';
  permission: PermissionState;
  isOn: boolean;
  isAccurate: boolean;
}

const refusals: Partial<Record<PermissionState, State>> = {
  undetermined: State.LOCATION_PERMISSION_NOT_GRANTED,
  denied: State.LOCATION_PERMISSION_NOT_GRANTED,
  blocked: State.LOCATION_PERMISSION_PERMANENTLY_DENIED,
  approximate: State.LOCATION_PERMISSION_APPROXIMATE,
};

export const locationStateOf = ({ os, permission, isOn, isAccurate }: LocationFacts): State => {
  if (os === 'ios') {
    if (!isOn) return State.LOCATION_SERVICE_DISABLED;
    return permission === 'granted' ? State.LOCATION_STATE_ON_IOS : State.LOCATION_PERMISSION_NOT_GRANTED;
  }
  if (permission !== 'granted') return refusals[permission] ?? State.LOCATION_PERMISSION_OTHER;
  if (!isOn) return State.LOCATION_STATE_OFF;
  return isAccurate ? State.LOCATION_STATE_ON_HIGH_ACCURACY : State.LOCATION_STATE_ON_LOW_ACCURACY;
};

const readState = async (): Promise<State> => {
  const [permission, services] = await Promise.all([readPermission('location'), readLocationServices()]);
  return locationStateOf({ os: readPhoneSystem().os, permission, ...services });
};

/** No phone tells of such changes by itself. */
const lookEveryMs = 1000;

/** Reports the state at once and then each change. */
export const followLocation = (report: (state: State) => void): (() => void) => {
  let last: State | undefined;
  let isEnded = false;
  const look = async () => {
    const state = await readState().catch((error: unknown) => {
      console.warn('The state of the location could not be read', describeError(error));
      return State.LOCATION_STATE_UNKNOWN;
    });
    if (isEnded || state === last) return;
    last = state;
    report(state);
  };
  /** Ask here for the permission on iOS: the card for a missing permission only leads to the settings. */
  const askOnce = async () => {
    const isUnasked = readPhoneSystem().os === 'ios' && (await readPermission('location')) === 'undetermined';
    if (isUnasked) await askPermission('location');
  };
  let timer: ReturnType<typeof setInterval> | undefined;
  // Report only after the user has answered: the question for Bluetooth waits for the first report.
  const follow = () => {
    if (isEnded) return;
    timer = setInterval(() => void look(), lookEveryMs);
    void look();
  };
  void askOnce().then(follow, follow);
  const endReturns = onReturnToApp(() => void look());
  return () => {
    isEnded = true;
    clearInterval(timer);
    endReturns();
  };
};
