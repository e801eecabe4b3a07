// One row a datapoint, with what it reported last.
import type { DatapointRow } from '@/components/webview/contracts/deviceData';
import type { DatapointReading, DatapointRecord, HistoricalDataResponse } from '@/core/records/datapoint';

/** A recording of vibration is told by the peak of its spectrum. */
const lastReading = (reading: DatapointReading | undefined): Omit<DatapointRow, 'data'> => {
  const noPeak = { peak_amplitude: '', frequency_at_peak_amp: '' };
  if (!reading) return noPeak;
  if (reading.length === 2) return { time: reading[0], value: reading[1], ...noPeak };
  const [, time, { peak_amplitude, frequency_at_peak_amp = '' }] = reading;
  return { time, value: peak_amplitude, peak_amplitude, frequency_at_peak_amp };
};

export const datapointRows = (
  datapoints: readonly DatapointRecord[],
  latest: HistoricalDataResponse['data'] = {},
): DatapointRow[] =>
  [...datapoints]
    .sort((a, b) => (a.sequence_id ?? 0) - (b.sequence_id ?? 0))
    .map(data => ({ data, ...lastReading(latest[data.dpid]?.[0]) }));
