// One value of the sensor: read when its card is pressed, and again with each tick of the polling.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { sensorDataMap } from '@/core/signal/sensorTables';
import { getTempCtoF } from '@/core/signal/units';
import { defaultValueToIgnore } from '../polling/constants';
import type { SensorListItem } from '../sensors/extractSensorListFromProfile';
import { type LiveReadingRequest, PrepareLive2VaActions } from './actions';
import { readValue } from './readDatapoint';

/**
 * Looks for a row whose type equals the card's whole sensor type. A type that the table doesn't
 * list gives undefined, so both users of this read the row with `?.`.
 */
const kindOf = (card: SensorListItem) => sensorDataMap.find(({ type }) => type === card.sensor_type);

/**
 * A bulk card is not polled, whatever the table says about its type. A type without a row counts
 * as not polled too.
 */
export const isPolled = (card: SensorListItem): boolean => card.isSingleValue && kindOf(card)?.is_polling === true;

/** The value that stands for "no value" must not be converted like a temperature. */
const isTemperature = (value: number, { name, datapoint_type }: SensorListItem): boolean =>
  value !== defaultValueToIgnore && (/temperature/i.test(name) || datapoint_type.includes('SNS_TEMP_'));

/**
 * Does one read from the sensor to the store. The first read of a polled card comes through here
 * as well, by way of startPolling.
 */
export function* readCardValue({ clickedSensorListItem: card }: LiveReadingRequest): SagaGenerator<void> {
  const { value: told, ts: timestamp } = yield* call(readValue, card.selected_sensor_dpid);
  // An answer that isn't a number becomes undefined, and the success below is still sent. That way
  // the progress ends, and the card keeps its last value, as ReadOutcome skips undefined.
  const number = typeof told === 'number' ? told : undefined;
  const value = number !== undefined && isTemperature(number, card) ? getTempCtoF(number) : number;
  const single = { sensorDpid: card.selected_sensor_dpid, value, timestamp };
  yield* put(PrepareLive2VaActions.singleValueDataFetchSuccess(single));
  yield* put(removeProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
}

export function* startPolling(request: LiveReadingRequest): SagaGenerator<void> {
  const { clickedSensorListItem: card, pollingHandlerRef: polling } = request;
  yield* put(showProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
  // The handler can be an empty object when the screen had no ref yet, so its methods are called
  // with `?.`.
  polling.setIsSensorDataReadSuccess?.(false);
  polling.startSingleValueSensorPolling?.(card, kindOf(card)?.polling_time_ms);
  // Delegates instead of forking, so a failure of this first read reaches the caller of
  // startPolling.
  yield* readCardValue(request);
}
