// Fetches the narrowbands of all selected devices side by side and groups them.
import { all, call, delay, put, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { genericError } from '@/core/utils/errors';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { answerOf, newRequestId } from '../requests/answering';
import { FetchVANarrowbandsActions } from '../requests/narrowbands';
import { debounceMs } from '../requests/userUnitChange';
import { isSameId } from '../sensors/deviceEntries';
import { getConsolidateDpidsInDeviceIDEvents } from '../sensors/deviceEvents';
import type { VADeviceEvent, VANarrowband } from '../types';
import { VANarrowbandListActions } from './actions';
import { getGroupedNarrowBands } from './grouping';

const { fetchVANarrowbands, fetchVANarrowbandsFailure, fetchVANarrowbandsSuccess } = FetchVANarrowbandsActions;

type ListRequest = ReturnType<typeof VANarrowbandListActions.fetchVANarrowbandList>;
type Answer = ReturnType<typeof fetchVANarrowbandsSuccess> | ReturnType<typeof fetchVANarrowbandsFailure>;

function* handleFetchNarrowbands(slug: string, { device_id, event_id, dpids }: VADeviceEvent): SagaGenerator<Answer> {
  const requestId = newRequestId();
  yield* put(fetchVANarrowbands(slug, device_id, { event_id, dpids }, requestId));
  return yield* answerOf(
    [fetchVANarrowbandsSuccess, fetchVANarrowbandsFailure],
    answer =>
      answer.requestId === requestId && isSameId(answer.deviceID, device_id) && isSameId(answer.eventID, event_id),
  );
}

interface Told {
  title: string;
  message: string;
  showNonBlockingError?: boolean;
}

/** Without narrowbands nothing can be drawn, unless the charts already show something. */
function* present({ title, message, showNonBlockingError }: Told) {
  yield* handleErrorAndWarning({
    title,
    message,
    toastType: 'error',
    ...(showNonBlockingError
      ? { errorType: 'non_blocking', displayType: 'toast' }
      : { errorType: 'global', displayType: 'dialog' }),
  });
}

function* showNarrowbandFetchingError(message: string, showNonBlockingError?: boolean) {
  const title = 'Narrowbands fetching failed';
  yield* call(present, { title, message, showNonBlockingError });
  yield* put(VANarrowbandListActions.fetchVANarrowbandListFailure(title, message));
}

const isFailure = (answer: Answer): answer is ReturnType<typeof fetchVANarrowbandsFailure> =>
  answer.type === fetchVANarrowbandsFailure.type;

const bandsByDevice = (answers: readonly Answer[]): Record<string, readonly VANarrowband[]> => {
  const bands: Record<string, readonly VANarrowband[]> = {};
  for (const answer of answers) {
    if (isFailure(answer)) continue;
    bands[answer.deviceID] = [...(bands[answer.deviceID] ?? []), ...answer.response.narrowbands];
  }
  return bands;
};

function* fetchNarrowbandsAndHandleResponse({ payload }: ListRequest) {
  const { slug, deviceEventsWithUniqueDeviceID, yAxisUnit, isDebounced, showNonBlockingError } = payload;
  if (isDebounced) yield* delay(debounceMs);
  const events = getConsolidateDpidsInDeviceIDEvents(deviceEventsWithUniqueDeviceID);
  const answers = yield* all(events.map(event => call(handleFetchNarrowbands, slug, event)));
  if (answers.every(isFailure)) {
    yield* call(showNarrowbandFetchingError, answers.at(-1)?.error ?? '', showNonBlockingError);
    return;
  }
  const groups = getGroupedNarrowBands(bandsByDevice(answers));
  if (groups.length > 0) {
    yield* put(VANarrowbandListActions.fetchVANarrowbandListSuccess(groups, yAxisUnit));
    return;
  }
  const message = 'No narrowbands found for the selected sensors';
  yield* call(present, { title: 'No narrowbands', message, showNonBlockingError });
  yield* put(
    VANarrowbandListActions.fetchVANarrowbandListFailure('No narrowbands found', 'Please select other sensors.'),
  );
}

const options = {
  *onError(_error: unknown, { payload }: ListRequest) {
    const message = genericError('unknown error', 'fetching narrowbands for the selected sensor');
    yield* call(showNarrowbandFetchingError, message, payload.showNonBlockingError);
  },
};

export function* watchVANarrowbandListSaga() {
  yield* takeLatest(
    VANarrowbandListActions.fetchVANarrowbandList.type,
    safeSaga(fetchNarrowbandsAndHandleResponse, options),
  );
}
