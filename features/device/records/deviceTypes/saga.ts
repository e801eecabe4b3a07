import { call, put, takeLatest } from 'typed-redux-saga';
import { listOf } from '@/core/api/shape';
import { httpGet, safeSaga, serverMessage, toast } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { formattedErrorMessage } from '@/core/utils/errors';
import { type DeviceTypeRecord, GetDeviceTypeActions as Actions } from './actions';

const requestTypes = async (slug: string) => {
  const policy = { count: 3, timeoutMs: 30_000, delay: 50 };
  const answer = await httpGet<{ results?: unknown }>(`orgs/${slug}/device_type`, null, policy);
  return { ...answer, results: listOf<DeviceTypeRecord>(answer.results, {}) };
};

export function* getTypes({ slug }: ReturnType<typeof Actions.getDeviceTypes>) {
  yield* put(Actions.deviceTypeSuccess(yield* call(requestTypes, slug)));
}

const activity = 'fetching device type list';
const tail = 'Please re-login or re-open the app.';

function* typesFailed(error: unknown) {
  console.warn('Device types:', describeError(error));
  const message = formattedErrorMessage(serverMessage(error), 'unknown error', activity, tail);
  yield* put(Actions.deviceTypeFailure(message));
  return yield* put(toast({ title: 'Device types fetching failed', message, kind: 'error' }));
}

export function* watchDeviceTypeSaga() {
  const { type } = Actions.getDeviceTypes;
  // The types of an organisation that was left must not follow the reset.
  const outdatedBy = [Actions.resetDeviceTypeState.type];
  yield* takeLatest(
    type,
    safeSaga(getTypes, { progressId: type, showProgress: true, outdatedBy, onError: typesFailed }),
  );
}
