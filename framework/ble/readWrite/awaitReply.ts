import { delay, put, race } from 'typed-redux-saga';
import { ConnectionManagerActions } from '../connection/actions';
import { getFormedReadData } from '../packets/readData';
import type { FormedReadData } from '../packets/types';
import { takeNext } from '../queues';
import { ReadWriteWrapperActions, ReadWriteWrapperErrorCodes, type SensorRequest } from './actions';

const { dataFormAndWrite, readWrapperData, readWrapperError } = ReadWriteWrapperActions;

const resend = (request: SensorRequest) =>
  dataFormAndWrite({
    ...request,
    writeDelay: 0,
    isFireAndForget: false,
    _isRetryWrite: true,
    _sentBefore: request._sentBefore + 1,
  });

function* onTimeout(request: SensorRequest) {
  const { _sentBefore, retryCount } = request;
  if (_sentBefore < retryCount) {
    console.warn(`Read timed-out | Retrying write ${_sentBefore + 1}/${retryCount}`);
    yield* put(resend(request));
    return;
  }
  // Whoever waits must read of the time-out before the link is seen to go.
  yield* put(readWrapperError(ReadWriteWrapperErrorCodes.READ_TIMEOUT));
  if (request.isDisconnectOnTimeout) yield* put(ConnectionManagerActions.disconnectDevice());
}

const answerTo = (message: FormedReadData, expectedType: string) => {
  if (message._protocolError) return readWrapperError(message._protocolError);
  const type = message.jsonData?.response_type;
  if (expectedType === '' || type === expectedType) return readWrapperData(message);
  console.warn('got response_type = ', type);
  console.warn('expected response_type = ', expectedType);
  return readWrapperError(ReadWriteWrapperErrorCodes.RW_COMMAND_TYPE_MISMATCH);
};

/** Acts on whatever comes first: a message, a failed subscription, or the time-out. */
export function* watchReadCommand(request: SensorRequest, expectedType: string) {
  const { failure, packets } = yield* race({
    failure: takeNext(ReadWriteWrapperActions.forwardRWReadHandlerErrorToRWWrapper),
    packets: takeNext(ReadWriteWrapperActions._formedReadDataReady),
    timeout: delay(request.readTimeout),
  });
  if (failure) yield* put(readWrapperError(failure.readError));
  else if (packets) yield* put(answerTo(getFormedReadData(packets.data), expectedType));
  else yield* onTimeout(request);
}
