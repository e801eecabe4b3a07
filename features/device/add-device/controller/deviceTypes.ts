// The types of sensors that the cloud knows, with their ids.
import { put, take } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { type DeviceTypeRecord, GetDeviceTypeActions as Types } from '@/features/device/records/public';
import { SetUpFailure } from '../step';

type Answer = ReturnType<typeof Types.deviceTypeSuccess | typeof Types.deviceTypeFailure>;

function* fetchTypes(slug: string) {
  yield* put(Types.getDeviceTypes(slug));
  const answer = yield* take<Answer>([Types.deviceTypeSuccess.type, Types.deviceTypeFailure.type]);
  if (answer.type === Types.deviceTypeSuccess.type) return answer.response.results;
  console.warn('Get device type action error:', answer.error);
  return [];
}

/**
 * Returns the types, and fetches them if nobody has yet. After a failed fetch it doesn't try again: the user is told to
 * open the app anew.
 */
export function* handleDeviceType(slug: string) {
  const { status, types, error } = yield* selectState(state => state.features.devices.deviceType);
  let known: readonly DeviceTypeRecord[] = status === 'SUCCESS' ? types : [];
  if (status === 'INIT' || status === 'PROGRESS') known = yield* fetchTypes(slug);
  if (status === 'ERROR') console.warn('Get device type state error:', error);
  if (known.length > 0) return known;
  console.warn('Get Device Type has failed, cannot proceed to provisioning!');
  throw new SetUpFailure(
    'Please re-login or re-open the app.',
    'Unable to retrieve supported device types from the cloud.',
  );
}
