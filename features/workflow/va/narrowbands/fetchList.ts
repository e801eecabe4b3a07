// Fetches the narrowbands of all selected devices side by side and groups them.
import { all, call, delay, put, race, take, type SagaGenerator } from 'typed-redux-saga';
import { describeError } from '@/core/logging/describeError';
import { genericError } from '@/core/utils/errors';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { type Answer, isFailure } from '../requests/dataOfDevice';
import { askForNarrowbands, type NarrowbandsAnswer } from '../requests/narrowbands';
import { debounceMs } from '../requests/userUnitChange';
import { getConsolidateDpidsInDeviceIDEvents } from '../sensors/deviceEvents';
import { askInUnitOfUser } from '../settings/yAxisUnit';
import type { VADeviceEvent, VAGroupedNarrowband, VANarrowband } from '../types';
import { type NarrowbandListRequest, VANarrowbandListActions } from './actions';
import { getGroupedNarrowBands } from './grouping';

type Groups = readonly VAGroupedNarrowband[];
type Narrowbands = Answer<NarrowbandsAnswer>;

interface Told {
  title: string;
  message: string;
  showNonBlockingError?: boolean;
}

/**
 * Reports a failure. Without narrowbands no chart can be drawn, so it is shown as a dialog, unless the charts already
 * show something.
 */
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

/**
 * Tells the user and then records the failure in the store. The flag decides only how it is shown;
 * the action is the same either way.
 */
function* showNarrowbandFetchingError(message: string, showNonBlockingError?: boolean) {
  const title = 'Narrowbands fetching failed';
  yield* call(present, { title, message, showNonBlockingError });
  yield* put(VANarrowbandListActions.fetchVANarrowbandListFailure(title, message));
}

/**
 * Collects the bands of the answers that succeeded, by device. Failed answers are skipped, so one
 * unreachable device doesn't cost the user the others.
 */
const bandsByDevice = (answers: readonly Narrowbands[]): Record<string, readonly VANarrowband[]> => {
  const bands: Record<string, readonly VANarrowband[]> = {};
  for (const answer of answers) {
    if (isFailure(answer)) continue;
    // Several answers may belong to one device. Theirs are joined, so a later answer adds to an
    // earlier one instead of replacing it.
    bands[answer.deviceID] = [...(bands[answer.deviceID] ?? []), ...answer.response.narrowbands];
  }
  return bands;
};

/**
 * Starts one request for each consolidated entry, all at the same time, and gives the answers in
 * the order of the entries. An answer that isFailure recognises is a plain value and leaves the
 * others running, whereas a thrown error would end them all.
 */
const askDevices = (slug: string, deviceEvents: readonly VADeviceEvent[]) =>
  all(
    getConsolidateDpidsInDeviceIDEvents(deviceEvents).map(({ device_id, event_id, dpids }) =>
      call(askForNarrowbands, slug, device_id, { event_id, dpids }),
    ),
  );

/** As they lie at these events. */
export function* askForNarrowbandsAt(slug: string, deviceEvents: readonly VADeviceEvent[]): SagaGenerator<Groups> {
  // Puts no action and tells nobody about failures. If every request fails, the result is simply
  // an empty list.
  return getGroupedNarrowBands(bandsByDevice(yield* askDevices(slug, deviceEvents)));
}

/**
 * Returns the groups, or undefined once the user has been told why there are none. Expects to run
 * inside the race of askForNarrowbandList, which cancels it when a newer request comes.
 */
function* fetchNarrowbands(payload: NarrowbandListRequest): SagaGenerator<Groups | undefined> {
  const { slug, deviceEventsWithUniqueDeviceID, isDebounced, showNonBlockingError } = payload;
  // During this delay a newer request can still win the race and cancel this one, so nothing has
  // been sent for it yet.
  if (isDebounced) yield* delay(debounceMs);
  const { answer: answers, yAxisUnit } = yield* call(askInUnitOfUser<Narrowbands[]>, slug, () =>
    askDevices(slug, deviceEventsWithUniqueDeviceID),
  );
  // Only a complete failure stops here: with two of three answers failed, the third is still
  // shown. No answers at all count as failed too, since every is true for an empty list, and the
  // message is then empty. Otherwise the last answer's error is the one shown.
  if (answers.every(isFailure)) {
    yield* call(showNarrowbandFetchingError, answers.at(-1)?.error ?? '', showNonBlockingError);
    return undefined;
  }
  const groups = getGroupedNarrowBands(bandsByDevice(answers));
  if (groups.length > 0) {
    // The unit that askInUnitOfUser reports goes with the groups. The one from the payload stands
    // in only if none was reported.
    yield* put(VANarrowbandListActions.fetchVANarrowbandListSuccess(groups, yAxisUnit ?? payload.yAxisUnit));
    return groups;
  }
  // The requests worked but brought no bands. The text shown to the user and the one kept in the
  // action differ, so showNarrowbandFetchingError is not used here.
  const message = 'No narrowbands found for the selected sensors';
  yield* call(present, { title: 'No narrowbands', message, showNonBlockingError });
  yield* put(
    VANarrowbandListActions.fetchVANarrowbandListFailure('No narrowbands found', 'Please select other sensors.'),
  );
  return undefined;
}

/**
 * Keeps errors from escaping: a throw inside the race would otherwise reach the caller, who
 * expects undefined after a failure.
 */
function* fetchOrTell(payload: NarrowbandListRequest): SagaGenerator<Groups | undefined> {
  try {
    return yield* call(fetchNarrowbands, payload);
  } catch (error) {
    console.warn('The narrowband list failed', describeError(error));
    const message = genericError('unknown error', 'fetching narrowbands for the selected sensor');
    yield* call(showNarrowbandFetchingError, message, payload.showNonBlockingError);
    return undefined;
  }
}

const { fetchVANarrowbandList, resetVANarrowbandList } = VANarrowbandListActions;

/** Returns undefined after a failure, of which the user has been told, or when a newer request or a reset has come. */
export function* askForNarrowbandList(payload: NarrowbandListRequest): SagaGenerator<Groups | undefined> {
  // Must come before the race. It ends the race of an earlier request that is still running, while
  // this request's own take isn't listening yet and so doesn't catch it.
  yield* put(fetchVANarrowbandList(payload));
  // The loser is cancelled. If a newer request or a reset wins, the fetch stops where it is, puts
  // no result from then on, and groups stays undefined.
  const { groups } = yield* race({
    groups: call(fetchOrTell, payload),
    outdated: take([fetchVANarrowbandList.type, resetVANarrowbandList.type]),
  });
  return groups;
}
