// Which recordings a tapped card asks for, and in which order.
import { odrLessBulkDataPointTypes } from '@/core/signal/sensorTables';
import { type SensorFormDatapoint, type SensorFormEntry, sensorEntriesOf, type SensorFormProfile } from '../profile';
import type { SensorListItem } from '../sensors/extractSensorListFromProfile';

export type LiveBulkDatapoint = SensorFormDatapoint & {
  samplesCount: number;
  samplingFrequency: number;
  /** Counted from 1 within the neighbouring datapoints of the same rate, also those that are switched off. */
  axisIndex: number;
};

export const isWithoutODR = ({ datapoint_type }: Pick<SensorFormDatapoint, 'datapoint_type'>): boolean =>
  odrLessBulkDataPointTypes.includes(datapoint_type);

/**
 * Numbering comes before the switched-off datapoints are dropped, so an axis keeps its number
 * whatever its neighbours are set to: of three at 3200 with the second switched off, the first and
 * third come out as 1 and 3.
 */
const planOfEntry = ({ config }: SensorFormEntry, isWanted: (datapoint: SensorFormDatapoint) => boolean) => {
  const { samples_count = 0, sampling_frequency = 80_000 } = config.common_properties;
  let runKey = '';
  let axisIndex = 1;
  return config.datapoints.filter(isWanted).flatMap((datapoint): LiveBulkDatapoint[] => {
    const key = isWithoutODR(datapoint) ? datapoint.datapoint_type : String(datapoint.odr);
    axisIndex = key === runKey ? axisIndex + 1 : 1;
    runKey = key;
    // A datapoint without a rate of its own is kept whatever `enable` says. The others need a
    // nonzero rate and `enable` set to exactly true.
    if (!isWithoutODR(datapoint) && !(datapoint.odr && datapoint.enable === true)) return [];
    const samplingFrequency = isWithoutODR(datapoint) ? sampling_frequency : (datapoint.odr ?? 3200);
    return [{ ...datapoint, samplesCount: samples_count, samplingFrequency, axisIndex }];
  });
};

const isAcceleration = ({ datapoint_type }: LiveBulkDatapoint) => datapoint_type.includes('SNS_ACC');

/**
 * Acceleration goes first, then the higher rate: acceleration at 3200 and 25 600 beside another
 * sensor at 80 000 is read as 25 600, 3200, 80 000. Equal rates keep the profile's order, since
 * the sort is stable.
 */
const byReadingOrder = (one: LiveBulkDatapoint, other: LiveBulkDatapoint) => {
  if (isAcceleration(one) !== isAcceleration(other)) return isAcceleration(one) ? -1 : 1;
  return isAcceleration(one) ? (other.odr ?? 0) - (one.odr ?? 0) : other.samplingFrequency - one.samplingFrequency;
};

export const getBulkDatapoints = (
  profile: SensorFormProfile,
  card: Pick<SensorListItem, 'odr' | 'selected_sensor_dpid'>,
  isTestMode: boolean,
): LiveBulkDatapoint[] => {
  // Test mode narrows the read to the tapped card. A rate can match several axes, a dpid just its
  // own datapoint.
  const isWanted = (datapoint: SensorFormDatapoint) => {
    if (!isTestMode) return true;
    return isWithoutODR(datapoint) ? datapoint.dpid === card.selected_sensor_dpid : datapoint.odr === card.odr;
  };
  return sensorEntriesOf(profile)
    .flatMap(entry => planOfEntry(entry, isWanted))
    .sort(byReadingOrder);
};
