// What the app has told the trend line view.
import { isRecord, recordsIn } from '@/core/utils/records';
import { textOf } from '../../format/text';
import { toValueType, type ValueType } from '../../format/units';
import type { LinkEvent } from '../../link/pageEnd';
import { isTraceKey, list, readLine, readTrace, type TrendLine } from './trendLines';

export interface TrendlineState {
  status: 'waiting' | 'ready' | 'error';
  errorText: string;
  lines: TrendLine[];
  traces: TrendLine[];
  isMerged: boolean;
  isUpdating: boolean;
  isLoadingTraces: boolean;
  /** Keys of the lines and traces that the user has switched off. */
  hidden: ReadonlySet<string>;
  selectedEventID: unknown;
  liveMs: number | null;
  peakHz: number | null;
  speedHz: unknown;
  frequencyUnit: unknown;
  valuesAre: ValueType;
  valueType: ValueType;
  isTallLegend: boolean;
}

export type TrendMarks = Pick<TrendlineState, 'isMerged' | 'selectedEventID' | 'liveMs' | 'frequencyUnit'>;
export type TrendContent = Pick<TrendlineState, 'lines' | 'traces' | 'hidden' | 'valuesAre' | 'valueType'>;

export const initialTrendline: TrendlineState = {
  status: 'waiting',
  errorText: '',
  lines: [],
  traces: [],
  isMerged: false,
  isUpdating: false,
  isLoadingTraces: false,
  hidden: new Set(),
  selectedEventID: null,
  liveMs: null,
  peakHz: null,
  speedHz: null,
  frequencyUnit: 'Hz',
  valuesAre: 'Peak',
  valueType: 'Peak',
  isTallLegend: false,
};

const positive = (value: unknown): number | null => (Number(value) > 0 ? Number(value) : null);

const withData = (state: TrendlineState, data: Record<string, unknown>): TrendlineState => {
  const lines = recordsIn(data.trendlineDPIDData)
    .map((record, index) => readLine(record, textOf(data.yAxisUnit), index))
    // The stand-in of a chart that shows traces only.
    .filter(({ points }) => points.length > 0);
  const kept = new Set(list(data.selectedSeriesNBDpidKeys).map(String));
  const hidden = lines.map(({ key }) => key).filter(key => kept.size > 0 && !kept.has(key));
  const hiddenTraces = [...state.hidden].filter(isTraceKey);
  return {
    ...state,
    status: 'ready',
    lines,
    hidden: new Set([...(hidden.length < lines.length ? hidden : []), ...hiddenTraces]),
    isUpdating: false,
    selectedEventID: data.selectedEventID ?? null,
    liveMs: positive(data.liveModePointTSms),
    peakHz: positive(data.peakFrequency),
    frequencyUnit: data.freqUnit,
    valuesAre: toValueType(data.currentValueType),
    valueType: toValueType(data.targetValueType),
    isTallLegend: data.legendHeightMode === undefined ? state.isTallLegend : data.legendHeightMode === 1,
  };
};

const handlers: Record<string, (state: TrendlineState, data: Record<string, unknown>) => TrendlineState> = {
  'type.resetChartData': state => ({ ...state, status: 'waiting', lines: [], traces: [], isUpdating: false }),
  'type.trendlineChartUpdating': state => ({ ...state, isUpdating: true }),
  'type.trendlineChartUpdated': state => ({ ...state, isUpdating: false }),
  'type.trendlineChartData': withData,
  'type.trendlineChartError': (state, data) => ({
    ...state,
    status: 'error',
    errorText: textOf(data.errorText),
    isUpdating: false,
  }),
  'type.traceChartDataLoading': state => ({ ...state, isLoadingTraces: true }),
  'type.traceChartDataUpdated': (state, data) => ({
    ...state,
    isLoadingTraces: false,
    isMerged: data.forceMergeYAxis === true,
    traces: recordsIn(data.traceChartData).map((record, index) => readTrace(record, index, state.lines.length)),
  }),
  'type.frequencyUnitChange': (state, data) => ({ ...state, frequencyUnit: data.frequencyUnit }),
  'type.valueTypeChange': (state, data) => ({ ...state, valueType: toValueType(data.valueType) }),
  'type.speedHzChange': (state, data) => ({ ...state, speedHz: data.speedHz }),
  'type.typeLegendHeightChange': (state, data) => ({ ...state, isTallLegend: data.mode === 1 }),
};

export const reduceTrendline = (state: TrendlineState, event: LinkEvent): TrendlineState => {
  if (event.kind === 'fields' && 'vaTrendLineTraceStatus' in event.fields)
    return { ...state, isLoadingTraces: event.fields.vaTrendLineTraceStatus === 'PROGRESS' };
  if (event.kind !== 'envelope' || event.field !== 'vaTrendLineChartData') return state;
  return handlers[event.type]?.(state, isRecord(event.data) ? event.data : {}) ?? state;
};
