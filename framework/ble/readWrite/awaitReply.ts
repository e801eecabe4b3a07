import { call, delay, put, race } from 'typed-redux-saga';
import { ConnectionManagerActions } from '../connection/actions';
import { getFormedReadData } from '../packets/readData';
import type { FormedReadData } from '../packets/types';
import { withoutLeftovers } from '../packets/wholeMessage';
import { takeNext } from '../queues';
import { ReadWriteWrapperActions, ReadWriteWrapperErrorCodes, type SensorRequest } from './actions';
import { tell } from './tell';

const { dataFormAndWrite, readWrapperData, readWrapperError } = ReadWriteWrapperActions;

/** The types of the replies that were given up on this link and may still come. */
export type OwedReplies = string[];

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
  // Before the disconnect: whoever waits for the reply must learn of the time-out first.
  yield* tell(request, readWrapperError(ReadWriteWrapperErrorCodes.READ_TIMEOUT));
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

const datapointIn = (document: unknown): unknown => (document as { dpid?: unknown } | null | undefined)?.dpid;

const isOfOtherDatapoint = ({ data }: SensorRequest, { jsonData }: FormedReadData): boolean => {
  const [asked, told] = [datapointIn(data), datapointIn(jsonData?.data)];
  return asked !== undefined && told !== undefined && asked !== told;
};

/** A reply may come after its request was given up, while the next one is awaited already. */
const isLate = (request: SensorRequest, message: FormedReadData, expectedType: string, owed: OwedReplies): boolean => {
  // Whose it is can't be read from a broken one.
  if (message._protocolError) return owed.length > 0;
  const type = message.jsonData?.response_type ?? '';
  return isOfOtherDatapoint(request, message) || (type !== expectedType && owed.includes(type));
};

function* takeMessage(request: SensorRequest, expectedType: string, owed: OwedReplies) {
  while (true) {
    const { data } = yield* takeNext(ReadWriteWrapperActions._formedReadDataReady);
    const message = getFormedReadData(withoutLeftovers(data));
    if (!isLate(request, message, expectedType, owed)) return message;
    console.warn('A late reply to an earlier request is left out');
    owed.splice(Math.max(0, owed.indexOf(message.jsonData?.response_type ?? '')), 1);
  }
}

/** Acts on whatever comes first: a message, a failed subscription, or the time-out. */
export function* watchReadCommand(request: SensorRequest, expectedType: string, owed: OwedReplies) {
  const { failure, message } = yield* race({
    failure: takeNext(ReadWriteWrapperActions.forwardRWReadHandlerErrorToRWWrapper),
    message: call(takeMessage, request, expectedType, owed),
    timeout: delay(request.readTimeout),
  });
  if (failure) yield* tell(request, readWrapperError(failure.readError));
  else if (message) yield* tell(request, answerTo(message, expectedType));
  else {
    owed.push(expectedType);
    yield* onTimeout(request);
  }
}
