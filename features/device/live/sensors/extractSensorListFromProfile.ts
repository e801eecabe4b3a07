// The cards of everything that the connected sensor can be asked for.
import { sensorDataMap } from '@/core/signal/sensorTables';
import {
  accelerometerPorts,
  bulkDataSensorPortsInOtherAllowedSensors,
  otherAllowedSensorPorts,
  type SensorFormDatapoint,
  type SensorFormEntry,
  sensorEntriesOf,
  type SensorFormProfile,
} from '../profile';
import { defaultPollingInterval } from '../polling/constants';

/**
 * One card of the list, and also the request's description of what to read. The profile gives all
 * fields but the value and its time, which stay undefined until ReadOutcome fills them in.
 */
export interface SensorListItem {
  port: string;
  sensor_type: string;
  datapoint_type: string;
  name: string;
  selected_sensor_dpid: number;
  /**
   * Filled for accelerometer cards only; the others have an empty list.
   */
  datapointsWithODR: readonly SensorFormDatapoint[];
  /** 0 for everything but accelerometers. */
  odr: number;
  isSingleValue: boolean;
  isPolling: boolean;
  pollingInterval: number;
  unit: string;
  normalOperationDelta?: number;
  description?: string;
  value?: number;
  /** microseconds */
  timestamp?: number;
}

const cardOf = (port: string, datapoint: SensorFormDatapoint) => {
  // The first row whose type occurs anywhere in the datapoint's type wins, so the order of the
  // table matters if two rows fit. Without a row the card isn't polled and has an empty unit.
  const kind = sensorDataMap.find(({ type }) => datapoint.datapoint_type.includes(type));
  return {
    port,
    sensor_type: datapoint.datapoint_type,
    datapoint_type: datapoint.datapoint_type,
    selected_sensor_dpid: datapoint.dpid,
    isPolling: kind?.is_polling ?? false,
    pollingInterval: kind?.polling_time_ms ?? defaultPollingInterval,
    unit: kind?.unit ?? '',
    normalOperationDelta: kind?.normal_operation_delta,
  };
};

const accelerometerCard = (
  { port, config }: SensorFormEntry,
  datapoint: SensorFormDatapoint,
  isTestMode: boolean,
): SensorListItem => {
  // Takes the delta out, so accelerometer cards don't carry one.
  const { normalOperationDelta: _, ...card } = cardOf(port, datapoint);
  const odr = datapoint.odr ?? 0;
  // The card stands for all datapoints of its own entry with the same rate, not just for the one
  // it was made from.
  return {
    ...card,
    name: isTestMode ? `Accelerometer: ${odr} ODR` : 'Accelerometer',
    datapointsWithODR: config.datapoints.filter(other => other.odr === odr),
    isSingleValue: false,
    odr,
  };
};

/**
 * Keeps the order of the profile. Ports in neither list are passed over without a word.
 */
const allCards = (profile: SensorFormProfile, isTestMode: boolean): SensorListItem[] => {
  const cards: SensorListItem[] = [];
  for (const entry of sensorEntriesOf(profile)) {
    for (const datapoint of entry.config.datapoints) {
      if (accelerometerPorts.includes(entry.port)) {
        const { odr, enable } = datapoint;
        // One card per rate, across all accelerometer entries: enabled datapoints at 1000, 1000
        // and 4000 give two cards. A missing or zero rate gives none.
        if (enable === true && odr && !cards.some(card => card.odr === odr))
          cards.push(accelerometerCard(entry, datapoint, isTestMode));
      } else if (otherAllowedSensorPorts.includes(entry.port)) {
        // Among these ports, those that deliver recordings are listed; the rest give a single
        // value.
        const isSingleValue = !bulkDataSensorPortsInOtherAllowedSensors.includes(entry.port);
        cards.push({
          ...cardOf(entry.port, datapoint),
          name: datapoint.name,
          datapointsWithODR: [],
          isSingleValue,
          odr: 0,
        });
      }
    }
  }
  return cards;
};

/** Live mode reads all rates of the accelerometer together; test mode one at a time. */
export const extractSensorListFromProfile = (profile: SensorFormProfile, isTestMode: boolean): SensorListItem[] => {
  const cards = allCards(profile, isTestMode);
  if (isTestMode) return cards;
  // `odr || []` lets flatMap drop the zeros of the other sensors: rates 1000, 0 and 4000 give
  // "ODR: 1000, 4000".
  const description = `ODR: ${cards.flatMap(({ odr }) => odr || []).join(', ')}`;
  // Undefined when the profile has no usable accelerometer; the steps below then change nothing.
  const [first] = cards.filter(({ port }) => accelerometerPorts.includes(port));
  // The first accelerometer card stands for all and gets the list of rates. It is found by
  // identity, so the filter must come before the copy is made.
  return cards
    .filter(card => !accelerometerPorts.includes(card.port) || card === first)
    .map(card => (card === first ? { ...card, description } : card));
};
