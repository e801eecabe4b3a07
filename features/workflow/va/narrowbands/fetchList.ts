// Fetches the narrowbands of all selected devices side by side and groups them.
import { all, call, delay, put, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { genericError } from '@/core/utils/errors';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { type Answer, isFailure } from '../requests/dataOfDevice';
import { askForNarrowbands, type NarrowbandsAnswer } from '../requests/narrowbands';
import { debounceMs } from '../requests/userUnitChange';
import { getConsolidateDpidsInDeviceIDEvents } from '../sensors/deviceEvents';
import type { VANarrowband } from '../types';
import { VANarrowbandListActions } from './actions';
import { getGroupedNarrowBands } from './grouping';

type ListRequest = ReturnType<typeof VANarrowbandListActions.fetchVANarrowbandList>;
type Narrowbands = Answer<NarrowbandsAnswer>;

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

const bandsByDevice = (answers: readonly Narrowbands[]): Record<string, readonly VANarrowband[]> => {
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
  const answers = yield* all(
    events.map(({ device_id, event_id, dpids }) => call(askForNarrowbands, slug, device_id, { event_id, dpids })),
  );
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
  // Other sensors have other narrowbands.
  outdatedBy: [VANarrowbandListActions.resetVANarrowbandList.type],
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
