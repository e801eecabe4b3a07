// Serves requests to the connected sensor, one after another in the order in which they were asked for.
import { call, put, take } from 'typed-redux-saga';
import { waitms } from '@/core/api/waitms';
import { selectState } from '@/core/store';
import { ConnectionManagerActions } from '../connection/actions';
import { getDeviceType } from '../identity/sensorIdentity';
import { queueOf } from '../queues';
import { selectConnection } from '../selectors';
import { ReadWriteWrapperActions, ReadWriteWrapperErrorCodes, type SensorRequest } from './actions';
import { type OwedReplies, watchReadCommand } from './awaitReply';
import { getRWMapping } from './expectedReply';
import { tell } from './tell';
import { writeUsingProtocol } from './writePackets';

const { dataFormAndWrite, writeWrapperError, writeWrapperSucces } = ReadWriteWrapperActions;

function* serve(request: SensorRequest, deviceType: string, owed: OwedReplies) {
  // The delay is part of serving, so it holds up the requests behind this one as well.
  if (request.writeDelay > 0) yield* call(waitms, request.writeDelay);
  const { isFireAndForget, readD2MCommandType } = getRWMapping(request);
  const failure = yield* writeUsingProtocol(request, deviceType);
  // A request that was not written gets no reply, so waiting for one would only block the queue
  // until the time-out.
  if (failure) {
    yield* tell(request, writeWrapperError(failure));
    return;
  }
  yield* put(writeWrapperSucces());
  if (!isFireAndForget) yield* watchReadCommand(request, readD2MCommandType, owed);
}

/**
 * Runs until it is cancelled, or ends at once with an error and a disconnect when no device is
 * known. The queue collects requests that arrive while another is served. A request that is sent
 * again after a time-out joins the same queue at its end, behind those already waiting.
 */
export function* writeWrapperSaga() {
  const { device } = yield* selectState(selectConnection);
  if (!device) {
    yield* put(writeWrapperError(ReadWriteWrapperErrorCodes.DEVICE_UNAVAILABLE));
    yield* put(ConnectionManagerActions.disconnectDevice());
    return;
  }
  const deviceType = getDeviceType(device);
  const requests = yield* queueOf(dataFormAndWrite);
  // Shared by all requests of this run: a reply that one of them gave up must be recognised while
  // a later one waits.
  const owed: OwedReplies = [];
  try {
    while (true) yield* serve(yield* take(requests), deviceType, owed);
  } finally {
    // An open queue would go on keeping every request of later links.
    requests.close();
  }
}
