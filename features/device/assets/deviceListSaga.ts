import { delay, put, type SagaGenerator } from 'typed-redux-saga';
import { isPassing } from '@/core/api/failures';
import { resultsOf } from '@/core/api/shape';
import { oneTry, type Tries, tryAgain } from '@/core/api/retry';
import { waitms } from '@/core/api/waitms';
import { httpGet } from '@/core/api/verbs';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { growingPauses } from '@/core/sagas/inquiry';
import { DeviceAndGroupListActions as Actions } from './actions';
import { AssetListProgressIds, DeviceListActionTypes as Types } from './actionTypes';
import { rootInRequests } from '@/core/records/groupPaths';
import { listedDeviceShape } from '@/core/records/shapes';
import type { DeviceRecord } from '@/core/records/device';
import { quickTries, triesOf } from './groupListSagas';
import { putSensors } from './news';
import type { ListAnswer } from './types';

type ListRequest =
  | ReturnType<typeof Actions.getDeviceList | typeof Actions.refreshDeviceList>
  | ReturnType<typeof Actions.getFQDGDeviceList>
  | ReturnType<typeof Actions.getFQDGDeviceListReset>;

/** Quick steps through the tree ask for the last level only. */
const debounceMs = 1000;
/** The only failure whose message from the service is useful to the user. */
const errorWithOwnMessage = '12163';

const fetchDevices = async (path: string, tries: Tries): Promise<ListAnswer<DeviceRecord>> => {
  const answer = await tryAgain(tries, () => httpGet(path));
  // Reading, checking and showing ten thousand sensors in one go would freeze a phone: it gets to draw in between.
  await waitms(0);
  const results = resultsOf<DeviceRecord>(answer, listedDeviceShape);
  await waitms(0);
  return { results };
};

function* reportFailure(error: unknown) {
  console.warn('getDevices error:', describeError(error));
  if (error instanceof Error && error.name === errorWithOwnMessage) {
    yield* put(toast({ title: 'Error', message: error.message, kind: 'error' }));
  }
}

function* fetchWholeList(request: ReturnType<typeof Actions.getDeviceList | typeof Actions.refreshDeviceList>) {
  const fetch = () => fetchDevices(`orgs/${request.slug}/devices`, triesOf(request));
  try {
    yield* putSensors(async () => Actions.handleDeviceListSuccess(await fetch()));
  } catch (error) {
    yield* reportFailure(error);
    yield* put(Actions.handleDeviceListFailure(error));
  }
}

/** Also after a single level: as soon as the first rows are there, the user can go on. */
const endProgress = () => put(removeProgressFor(AssetListProgressIds.deviceList));

type Level = ReturnType<typeof Actions.getFQDGDeviceList>['payload'];

/** Answers whether another try may still bring it. */
function* readLevel({ slug, fqDGPath }: Level, tries: Tries): SagaGenerator<boolean> {
  try {
    const address = `orgs/${slug}/devices?fq_dg_path=${fqDGPath}`;
    const path = fqDGPath === rootInRequests ? '' : fqDGPath;
    yield* putSensors(async () => Actions.getFQDGDeviceListSuccess(await fetchDevices(address, tries), path));
    return false;
  } catch (error) {
    yield* reportFailure(error);
    yield* put(Actions.getFQDGDeviceListFailure(error));
    yield* endProgress();
    return isPassing(error);
  }
}

/** Asks until it is there or another one is wanted: the sensors on screen would else stay as they were. */
function* fetchLevel(level: Level) {
  if (level.isDebounced) yield* delay(debounceMs);
  yield* put(Actions.getFQDGDeviceListProgress());
  const { pause } = growingPauses();
  for (let tries = quickTries; yield* readLevel(level, tries); tries = oneTry) yield* pause();
}

/** The worker of both watchers. The reset of a level does nothing here: `takeLatest` has ended the run before it. */
export function* getDeviceListSaga(action: ListRequest) {
  if (action.type === Types.FETCH_FQDG_DEVICE_LIST_RESET_STATE) return;
  try {
    if (action.type === Types.FETCH_LIST_PROGRESS) yield* put(showProgressFor(AssetListProgressIds.deviceList));
    if (action.type === Types.FETCH_FQDG_DEVICE_LIST) yield* fetchLevel(action.payload);
    else yield* fetchWholeList(action);
  } finally {
    yield* endProgress();
  }
}
