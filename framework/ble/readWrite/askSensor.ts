// One question to the connected sensor. The answer comes back to its asker, and to nobody who asked something else.
import { buffers, channel } from 'redux-saga';
import { put, race, type SagaGenerator, take } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { setServiceAndCharsDiscoveryState } from '../link/actions';
import { takeNext } from '../queues';
import { selectIsAnyLinkReady } from '../selectors';
import {
  ReadWriteWrapperActions,
  ReadWriteWrapperErrorCodes,
  type SensorAnswer,
  type SensorRequestParams,
} from './actions';

const noLink: SensorAnswer = { error: ReadWriteWrapperErrorCodes.DEVICE_UNAVAILABLE };

/** Only for requests that the sensor replies to. A missing or lost link is returned as an error, never thrown. */
export function* askSensor(request: SensorRequestParams): SagaGenerator<SensorAnswer> {
  if (!(yield* selectState(selectIsAnyLinkReady))) return noLink;
  const asker = channel<SensorAnswer>(buffers.sliding(1));
  yield* put(ReadWriteWrapperActions.dataFormAndWrite({ ...request, _asker: asker }));
  const { answer } = yield* race({ answer: take(asker), lost: takeNext(setServiceAndCharsDiscoveryState) });
  return answer ?? noLink;
}
