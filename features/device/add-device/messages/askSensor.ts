// One request to the connected sensor and its outcome.
import { put, take } from 'typed-redux-saga';
import {
  type D2MResponse,
  type ReadWriteError,
  ReadWriteWrapperActions,
  ReadWriteWrapperActionTypes as Types,
  type SensorRequestParams,
} from '@/framework/ble/public';

export type SensorAnswer =
  | { reply: D2MResponse | undefined; kind?: undefined }
  | { kind: 'read' | 'write'; error: ReadWriteError };

export type SensorOutcome = ReturnType<
  | typeof ReadWriteWrapperActions.readWrapperData
  | typeof ReadWriteWrapperActions.readWrapperError
  | typeof ReadWriteWrapperActions.writeWrapperError
>;

const outcomes = [Types.READ_WRAPPER_DATA_READY, Types.READ_WRAPPER_ERROR, Types.WRITE_WRAPPER_ERROR];

export const toAnswer = (outcome: SensorOutcome): SensorAnswer =>
  outcome.type === Types.READ_WRAPPER_DATA_READY
    ? { reply: outcome.data.jsonData }
    : { kind: outcome.type === Types.WRITE_WRAPPER_ERROR ? 'write' : 'read', error: outcome.error };

export const takeOutcome = () => take<SensorOutcome>(outcomes);

export function* askSensor(request: SensorRequestParams) {
  yield* put(ReadWriteWrapperActions.dataFormAndWrite(request));
  return toAnswer(yield* takeOutcome());
}
