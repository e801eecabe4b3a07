// What the app has told the trend line view.
import {
  LegendHeightMode,
  type TrendlineData,
  type TrendlineToApp,
  type TrendlineToPage,
} from '@/components/webview/contracts/trendline';
import { getShortUnitText } from '@/core/signal/units';
import { textOf } from '../../format/text';
import { toValueType, type ValueType } from '../../format/units';
import { handle, type Handlers, type ViewEvent } from '../../link/viewLink';
import { isTraceKey, readLine, readTrace, type TrendLine } from './trendLines';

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
  selectedEventID: number | null;
  liveMs: number | null;
  peakHz: number | null;
  speedHz: number | null;
  frequencyUnit: string;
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

const withData = (state: TrendlineState, data: TrendlineData): TrendlineState => {
  const lines = data.trendlineDPIDData
    .map((record, index) => readLine(record, getShortUnitText(data.yAxisUnit), index))
    // A chart that only shows traces comes with a placeholder line without points.
    .filter(({ points }) => points.length > 0);
  const kept = new Set(data.selectedSeriesNBDpidKeys);
  const hidden = lines.map(({ key }) => key).filter(key => kept.size > 0 && !kept.has(key));
  const hiddenTraces = [...state.hidden].filter(isTraceKey);
  return {
    ...state,
    status: 'ready',
    lines,
    hidden: new Set([...(hidden.length < lines.length ? hidden : []), ...hiddenTraces]),
    isUpdating: false,
    selectedEventID: data.selectedEventID,
    liveMs: positive(data.liveModePointTSms),
    peakHz: positive(data.peakFrequency),
    frequencyUnit: data.freqUnit,
    valuesAre: toValueType(data.currentValueType),
    valueType: toValueType(data.targetValueType),
    isTallLegend:
      data.legendHeightMode === undefined ? state.isTallLegend : data.legendHeightMode === LegendHeightMode.TALL,
  };
};

/** Messages of an earlier page, which the phone has ended. They bring the user's choices back. */
type EarlierChoices = Pick<TrendlineToApp, 'type.trendlinePointClickData' | 'type.selectedChartSeriesSensorKeys'>;

const withShownLines = (state: TrendlineState, keys: readonly string[]): TrendlineState => {
  const hidden = state.lines.map(({ key }) => key).filter(key => !keys.includes(key));
  return { ...state, hidden: new Set([...hidden, ...[...state.hidden].filter(isTraceKey)]) };
};

const handlers: Handlers<TrendlineState, TrendlineToPage & EarlierChoices> = {
  'type.trendlinePointClickData': (state, { eventID }, isPast) =>
    isPast ? { ...state, selectedEventID: eventID } : state,
  'type.selectedChartSeriesSensorKeys': (state, { nbDpidKeys }, isPast) =>
    isPast ? withShownLines(state, nbDpidKeys) : state,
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
    traces: data.traceChartData.map((record, index) => readTrace(record, index, state.lines.length)),
  }),
  'type.frequencyUnitChange': (state, data) => ({ ...state, frequencyUnit: data.frequencyUnit }),
  'type.valueTypeChange': (state, data) => ({ ...state, valueType: toValueType(data.valueType) }),
  'type.speedHzChange': (state, data) => ({ ...state, speedHz: data.speedHz }),
  'type.typeLegendHeightChange': (state, data) => ({ ...state, isTallLegend: data.mode === LegendHeightMode.TALL }),
};

export const reduceTrendline = (state: TrendlineState, event: ViewEvent<'va_trendline_chart'>): TrendlineState => {
  if (event.kind === 'envelope') return handle(handlers, state, event);
  const { vaTrendLineTraceStatus: status } = event.fields;
  return status === undefined ? state : { ...state, isLoadingTraces: status === 'PROGRESS' };
};
