// Sends a firmware image to the connected sensor's modem, block by block, each after the answer to the one before.
import { buffers, type Channel, type Task } from 'redux-saga';
import { actionChannel, cancel, fork, put, take } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { D2M, getChunk, ReadWriteWrapperActions, ReadWriteWrapperActionTypes as Types } from '@/framework/ble/public';
import { type SensorAnswer, type SensorOutcome, toAnswer } from '../messages/askSensor';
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
  if (answer.kind) {
    const message = getReadWriteWrapperModemOTAErrorMessage(answer.kind, answer.error, 'modemOTA');
    VTBugsnag.notify(`send data Modem OTA failed = ${message}`);
    return { title: modemOTACmdFailedErrorTitle, message };
  }
  const { reply } = answer;
  if (reply?.response_type !== D2M.modemOTA) return refusal('response type does not match');
  if (!reply.result) return refusal(`${invalidJsonInModemOTA} modem OTA. ${modemOTATryAgain}`);
  const { error_code: code } = reply.result;
  if (code === 0) return undefined;
  console.warn('Modem OTA error code', code);
  return refusal(
    code === busy ? `The device is busy, ${tryAgainTenMin}` : `${modemOTAFailedWithError} ${code}. ${tryAgainTenMin}`,
  );
};

function* sendBlocks(image: Uint8Array, outcomes: Channel<SensorOutcome>) {
  const blocks = getChunk(image, MODEM_OTA_PAYLOAD_SIZE);
  console.info(`Total OTA packets: ${blocks.length}`);
  const clock = new TimeEstimator(blocks.length);
  // The first answer is that to the request with which somebody opened the transfer.
  for (let index = 0; ; index += 1) {
    const start = clock.startIteration();
    const failure = failureOf(toAnswer(yield* take(outcomes)));
    if (failure) {
      yield* put(actions.failureWriteModemOTAData(failure));
      return;
    }
    const block = blocks[index];
    if (!block) {
      console.info('modem OTA complete data sent successfully');
      yield* put(actions.successWriteModemOTAData());
      return;
    }
    yield* put(
      ReadWriteWrapperActions.dataFormAndWrite({ data: block, dataType: 'byte_array', swModuleType: 'ModemOTA' }),
    );
    yield* put(actions.progressWriteModemOTAData(index));
    if (index === 0) continue;
    const { totalExecutionTime, estimatedTimeRemaining } = clock.endIteration(start, index);
    yield* put(actions.modemOtaUpdateEta(totalExecutionTime, estimatedTimeRemaining));
  }
}

export function* writeModemOTADataWrapperSaga(image: Uint8Array) {
  const outcomes = yield* actionChannel<SensorOutcome>(
    [Types.READ_WRAPPER_DATA_READY, Types.READ_WRAPPER_ERROR, Types.WRITE_WRAPPER_ERROR],
    buffers.expanding(4),
  );
  try {
    yield* sendBlocks(image, outcomes);
  } finally {
    outcomes.close();
  }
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
