// Sends a firmware image to the connected sensor's modem, block by block, each after the answer to the one before.
import { buffers, type Task } from 'redux-saga';
import { actionChannel, all, call, cancel, fork, put, type SagaGenerator, take } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { ActionOf } from '@/core/sagas/operation';
import {
  askSensor,
  D2M,
  getChunk,
  ReadWriteWrapperActions,
  type SensorAnswer,
  type SensorRequestParams,
} from '@/framework/ble/public';
import { MODEM_OTA_PAYLOAD_SIZE, ModemOTAWrapperActions as actions, type TransferFailure } from './actions';
import {
  getReadWriteWrapperModemOTAErrorMessage,
  invalidJsonInModemOTA,
  modemOTACmdFailedErrorTitle,
  modemOTAFailedTitle,
  modemOTAFailedWithError,
  modemOTATryAgain,
  tryAgainTenMin,
} from './messages';
import { TimeEstimator } from './TimeEstimator';

const busy = 6;

const refusal = (message: string): TransferFailure => ({ title: modemOTAFailedTitle, message });

const failureOf = (answer: SensorAnswer): TransferFailure | undefined => {
  if (!answer.data) {
    const kind = answer.isUnsent ? 'write' : 'read';
    const message = getReadWriteWrapperModemOTAErrorMessage(kind, answer.error, 'modemOTA');
    VTBugsnag.notify(`send data Modem OTA failed = ${message}`);
    return { title: modemOTACmdFailedErrorTitle, message };
  }
  const reply = answer.data.jsonData;
  if (reply?.response_type !== D2M.modemOTA) return refusal('response type does not match');
  if (!reply.result) return refusal(`${invalidJsonInModemOTA} modem OTA. ${modemOTATryAgain}`);
  const { error_code: code } = reply.result;
  if (code === 0) return undefined;
  console.warn('Modem OTA error code', code);
  return refusal(
    code === busy ? `The device is busy, ${tryAgainTenMin}` : `${modemOTAFailedWithError} ${code}. ${tryAgainTenMin}`,
  );
};

const { readWrapperData, readWrapperError, writeWrapperError } = ReadWriteWrapperActions;

/** The request that opens the transfer is sent elsewhere. Only the sensor's answer to it is awaited here. */
function* takeOpeningAnswer(): SagaGenerator<SensorAnswer> {
  type Outcome = ActionOf<typeof readWrapperData | typeof readWrapperError | typeof writeWrapperError>;
  const outcome = yield* take<Outcome>([readWrapperData.type, readWrapperError.type, writeWrapperError.type]);
  return outcome.type === writeWrapperError.type ? { error: outcome.error, isUnsent: true } : outcome;
}

function* sendBlock(data: Uint8Array, index: number) {
  const request: SensorRequestParams = { data, dataType: 'byte_array', swModuleType: 'ModemOTA' };
  const { answer } = yield* all({
    answer: call(askSensor, request),
    progress: put(actions.progressWriteModemOTAData(index)),
  });
  return answer;
}

export function* writeModemOTADataWrapperSaga(image: Uint8Array) {
  const blocks = getChunk(image, MODEM_OTA_PAYLOAD_SIZE);
  console.info(`Total OTA packets: ${blocks.length}`);
  const clock = new TimeEstimator(blocks.length);
  let failure = failureOf(yield* takeOpeningAnswer());
  for (const [index, block] of blocks.entries()) {
    if (failure) break;
    const start = clock.startIteration();
    failure = failureOf(yield* sendBlock(block, index));
    if (failure || index + 1 === blocks.length) continue;
    const { totalExecutionTime, estimatedTimeRemaining } = clock.endIteration(start, index + 1);
    yield* put(actions.modemOtaUpdateEta(totalExecutionTime, estimatedTimeRemaining));
  }
  if (!failure) console.info('modem OTA complete data sent successfully');
  yield* put(failure ? actions.failureWriteModemOTAData(failure) : actions.successWriteModemOTAData());
}

type Control = ReturnType<
  | typeof actions.initiateWriteModemOTAData
  | typeof actions.successWriteModemOTAData
  | typeof actions.failureWriteModemOTAData
>;

export function* watchWriteModemOTAWrapperSaga() {
  const { initiateWriteModemOTAData, successWriteModemOTAData, failureWriteModemOTAData } = actions;
  const controls = yield* actionChannel<Control>(
    [initiateWriteModemOTAData.type, successWriteModemOTAData.type, failureWriteModemOTAData.type],
    buffers.expanding(4),
  );
  let transfer: Task | undefined;
  while (true) {
    const control = yield* take(controls);
    if (transfer) yield* cancel(transfer);
    transfer =
      control.type === initiateWriteModemOTAData.type
        ? yield* fork(writeModemOTADataWrapperSaga, control.data)
        : undefined;
  }
}
