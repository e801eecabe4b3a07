// What the app has told the waterfall view, and what is drawn from it.
import { isRecord } from '@/core/utils/records';
import type { LinkEvent } from '../../link/pageEnd';
import { defaultView, type Margins, type View } from './projection';
import {
  type FrequencyUnit,
  limitsOf,
  type Range,
  readSpectra,
  type Spectrum,
  toUnit,
  type WaterfallData,
} from './spectra';
import { textOf } from '../../format/text';

export interface WaterfallState {
  data: WaterfallData | null;
  spectra: Spectrum[];
  limits: { x: Range; y: Range } | null;
  /** Null shows everything. */
  x: Range | null;
  y: Range | null;
  errorText: string | null;
  yAxisUnit: string;
  unit: FrequencyUnit;
  view: View;
  isLocked: boolean;
  isMonochrome: boolean;
  isUpdating: boolean;
  isPruned: boolean;
  /** Grows when the shown ranges change in a way that the app doesn't know yet. */
  untold: number;
}

export const initialWaterfall: WaterfallState = {
  data: null,
  spectra: [],
  limits: null,
  x: null,
  y: null,
  errorText: null,
  yAxisUnit: '',
  unit: 'Hz',
  view: defaultView,
  isLocked: false,
  isMonochrome: true,
  isUpdating: false,
  isPruned: false,
  untold: 0,
};

type Setter = (state: WaterfallState, value: unknown) => WaterfallState;

const readRange = (value: unknown): Range | null =>
  isRecord(value) && Number(value.max) > Number(value.min) ? { min: Number(value.min), max: Number(value.max) } : null;

const readMargins = (value: unknown, fallback: Margins): Margins =>
  isRecord(value)
    ? (Object.fromEntries(
        Object.entries(fallback).map(([name, own]) => [name, Number(value[name] ?? own)]),
      ) as unknown as Margins)
    : fallback;

// The app keeps ranges to three decimals. What comes back so rounded is the range that this page told it.
const rounded = (value: number) => Math.round(value * 1000) / 1000;
const isTold = (own: Range | null | undefined, value: unknown) =>
  isRecord(value) && own != null && value.min === rounded(own.min) && value.max === rounded(own.max);

const withRange =
  (axis: 'x' | 'y'): Setter =>
  (state, value) => {
    if (isTold(state[axis] ?? state.limits?.[axis], value)) return state;
    return { ...state, [axis]: isTold(state.limits?.[axis], value) ? null : readRange(value) };
  };

/** The user's zoom outlives new data, as far as these reach. */
const clipped = (range: Range | null, whole: Range | null): Range | null => {
  if (!range || !whole) return range;
  const kept = { min: Math.max(range.min, whole.min), max: Math.min(range.max, whole.max) };
  return kept.max > kept.min ? kept : null;
};

const withSpectra = (state: WaterfallState, data: WaterfallData | null, unit: FrequencyUnit): WaterfallState => {
  const spectra = data ? readSpectra(data, unit) : [];
  const [x, y] = [limitsOf(spectra, 'xs'), limitsOf(spectra, 'ys')];
  return { ...state, data, unit, spectra, limits: x && y ? { x, y } : null, untold: state.untold + 1 };
};

const withUnit = (state: WaterfallState, unit: FrequencyUnit): WaterfallState => {
  if (unit === state.unit) return state;
  // A zoom holds its place between Hz and CPM; orders differ from line to line.
  const factor = unit === 'Orders' || state.unit === 'Orders' ? null : unit === 'CPM' ? 60 : 1 / 60;
  const x = state.x && factor ? { min: state.x.min * factor, max: state.x.max * factor } : null;
  return { ...withSpectra(state, state.data, unit), x };
};

const withReadyData = (state: WaterfallState, ready: unknown): WaterfallState => {
  if (!isRecord(ready)) return { ...state, data: null, spectra: [], limits: null, errorText: null };
  if (typeof ready.errorText === 'string') return { ...state, errorText: ready.errorText };
  const view = {
    alpha: Number(ready.alpha ?? state.view.alpha),
    beta: Number(ready.beta ?? state.view.beta),
    margins: readMargins(ready.margins, state.view.margins),
    lineGap: Number(ready.lineGap ?? state.view.lineGap),
    viewDistance: Number(ready.viewDistance ?? state.view.viewDistance),
  };
  const next = withSpectra(
    { ...state, view, errorText: null },
    isRecord(ready.waterfallChartData) ? ready.waterfallChartData : null,
    toUnit(ready.freqUnit),
  );
  return {
    ...next,
    x: readRange(ready.xAxisRange) ?? clipped(next.x, next.limits?.x ?? null),
    y: readRange(ready.yAxisRange) ?? clipped(next.y, next.limits?.y ?? null),
    yAxisUnit: textOf(ready.yAxisUnit),
    isLocked: ready.isChartLocked === true,
    isMonochrome: ready.isMonochrome !== false,
  };
};

const fieldSetters: Record<string, Setter> = {
  chartReadyData: withReadyData,
  isChartUpdating: (state, value) => ({ ...state, isUpdating: value === true }),
  optimizationMode: (state, value) => ({ ...state, isPruned: value === 'pruned' }),
  isChartLocked: (state, value) => ({ ...state, isLocked: value === true }),
  isMonochrome: (state, value) => ({ ...state, isMonochrome: value === true }),
  lineGap: (state, value) => ({ ...state, view: { ...state.view, lineGap: Number(value) } }),
  viewDistance: (state, value) => ({ ...state, view: { ...state.view, viewDistance: Number(value) } }),
  xAxisRange: withRange('x'),
  yAxisRange: withRange('y'),
};

const postHandlers: Record<string, Setter> = {
  'type.resetChartData': state => ({ ...state, data: null, spectra: [], limits: null, errorText: null }),
  'type.resetXZoom': state => ({ ...state, x: null, untold: state.untold + 1 }),
  'type.resetYZoom': state => ({ ...state, y: null, untold: state.untold + 1 }),
  'type.frequencyUnitChange': (state, unit) => withUnit(state, toUnit(unit)),
  'type.reset3DView': (state, data) => {
    const view = isRecord(data) ? data : {};
    return {
      ...state,
      view: {
        ...defaultView,
        alpha: Number(view.alpha ?? defaultView.alpha),
        beta: Number(view.beta ?? defaultView.beta),
        margins: readMargins(view.margins, defaultView.margins),
      },
    };
  },
};

export const reduceWaterfall = (state: WaterfallState, event: LinkEvent): WaterfallState => {
  if (event.kind === 'post') return postHandlers[event.type]?.(state, event.data) ?? state;
  if (event.kind !== 'fields') return state;
  return Object.entries(event.fields).reduce(
    (before, [name, value]) => fieldSetters[name]?.(before, value) ?? before,
    state,
  );
};
