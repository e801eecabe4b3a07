// A pressed card starts a read, a tick of its polling asks again, and leaving ends it. One at a time, in their order.
import { buffers, type Task } from 'redux-saga';
import { actionChannel, call, cancel, fork, put, type SagaGenerator, take } from 'typed-redux-saga';
import { GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID, removeProgressFor } from '@/core/feedback/progress';
import { safeSaga } from '@/core/sagas/safeSaga';
import type { ActionOf } from '@/core/sagas/operation';
import { type LiveReadingRequest, PrepareLive2VaActions as actions } from './actions';
import { endFailedRead, ReadFailure } from './readFailure';
import { isPolled, readCardValue, startPolling } from './singleValue';
import { readWholeSensor } from './wholeSensor';

type Read = (request: LiveReadingRequest) => SagaGenerator<void>;

/**
 * Errors are caught inside the forked task, because one that escaped a fork would also end the
 * watcher that started it. Cancelling is no error and skips the catch.
 */
function* run(read: Read, request: LiveReadingRequest) {
  try {
    yield* call(read, request);
  } catch (error) {
    yield* endFailedRead(error);
  }
}

const start = (read: Read, request: LiveReadingRequest) => fork(safeSaga(run), read, request);

const nothingPressed = new ReadFailure({
  title: 'Data fetch failed',
  message: 'Unable to fetch data from the selected sensor, please try again',
  cause: 'No card was pressed',
});

type Request = ActionOf<
  typeof actions.liveSensorDataGetInit | typeof actions.singleValueSensorPollFetch | typeof actions.stopLive2VA
>;

export function* watchPrepareLive2VASaga(): SagaGenerator<void> {
  const { liveSensorDataGetInit, singleValueSensorPollFetch, stopLive2VA } = actions;
  // The channel holds actions that arrive while the loop is busy cancelling or reporting. A plain
  // take would miss them.
  const requests = yield* actionChannel<Request>(
    [liveSensorDataGetInit.type, singleValueSensorPollFetch.type, stopLive2VA.type],
    buffers.expanding(4),
  );
  let task: Task | undefined;
  // Kept after a stop, so that a later tick of the polling still knows which card to ask for.
  let last: LiveReadingRequest | undefined;
  for (;;) {
    const request = yield* take(requests);
    if (request.type === singleValueSensorPollFetch.type) {
      if (!last) yield* endFailedRead(nothingPressed);
      // Don't ask again while the sensor still owes an answer.
      else if (!task?.isRunning() && isPolled(last.clickedSensorListItem)) task = yield* start(readCardValue, last);
      continue;
    }
    // The old read must be gone before the new one starts, or its late answer could be taken for
    // the new card's. Cancelling a finished task does nothing.
    if (task) yield* cancel(task);
    // Only a stop gets here without a payload. The cancelled read never reached `endFailedRead`,
    // so its progress has to be removed here.
    if (!('payload' in request)) {
      yield* put(removeProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
      continue;
    }
    last = request.payload;
    // A fork returns at once, which leaves the loop free to take a stop while the read is running.
    task = yield* start(isPolled(last.clickedSensorListItem) ? startPolling : readWholeSensor, last);
  }
}
