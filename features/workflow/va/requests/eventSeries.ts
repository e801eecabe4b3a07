// Spectra and waveforms of one device at one event.
import { due, record, recordOf, type Shape, table, text } from '@/core/api/shape';
import type { ChartPoint } from '../chartTypes';

/** By datapoint id. */
export type EventSeries = Readonly<Record<string, { data: readonly ChartPoint[]; raw_dp_name: string }>>;

// Thousands of points, which the charts look through anyway.
const points: Shape = value => (Array.isArray(value) ? value : []);
const series = due(table(record({ data: points, raw_dp_name: due(text, '') })), {});

export const eventSeriesOf = <Answer>(answer: unknown, field: 'event_data' | 'tda'): Answer =>
  recordOf<Answer>(answer, { device_name: due(text, ''), [field]: series });
