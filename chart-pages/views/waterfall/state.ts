// What the app has told the waterfall view, and what is drawn from it.
import type { VAWaterfallChartData, WaterfallFields, WaterfallPosts } from '@/components/webview/contracts/waterfall';
import { getShortUnitText } from '@/core/signal/units';
import { handle, type Handlers, type ViewEvent } from '../../link/viewLink';
import { defaultView, type View } from './projection';
import { type FrequencyUnit, limitsOf, type Range, readSpectra, sharedUnit, type Spectrum, toUnit } from './spectra';

export interface WaterfallState {
  /**
   * Kept as it came, because a change of unit reads the spectra from it again.
   */
  data: VAWaterfallChartData | null;
  spectra: Spectrum[];
  /**
   * Both axes or neither: withSpectra leaves null as soon as one of them has no limits.
   */
  limits: { x: Range; y: Range } | null;
  /** Null shows everything. */
  x: Range | null;
  y: Range | null;
  errorText: string | null;
  yAxisUnit: string;
  /**
   * The unit the spectra were read in, which is sharedUnit's answer and may differ from the one
   * asked for.
   */
  unit: FrequencyUnit;
  view: View;
  isLocked: boolean;
  isMonochrome: boolean;
  isUpdating: boolean;
  isPruned: boolean;
  /** Raised when the shown ranges change and the app has to be told. */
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

/**
 * An empty or inverted range, such as 5 to 5, counts as no zoom.
 */
const usable = (range: Range | null): Range | null => (range && range.max > range.min ? range : null);

// Whether the app has only sent back a range that this page reported. It keeps three decimals.
const rounded = (value: number) => Math.round(value * 1000) / 1000;
/**
 * Only the page's own range is rounded here: an own minimum of 12.34567 matches a told 12.346.
 */
const isTold = (own: Range | null | undefined, told: Range | null) =>
  own != null && told !== null && told.min === rounded(own.min) && told.max === rounded(own.max);

const withRange =
  (axis: 'x' | 'y') =>
  (state: WaterfallState, told: Range | null): WaterfallState => {
    // An echo must not replace the exact range with its rounded copy. Without a zoom the limits
    // stand in as the shown range.
    if (isTold(state[axis] ?? state.limits?.[axis], told)) return state;
    // A told range equal to the limits is stored as null, so the axis goes on showing everything
    // when later data has other limits. The counter stays as it is, since the app already knows
    // this range.
    return { ...state, [axis]: isTold(state.limits?.[axis], told) ? null : usable(told) };
  };

/** The user's zoom outlives new data, as far as these reach. */
const clipped = (range: Range | null, whole: Range | null): Range | null => {
  if (!range || !whole) return range;
  // With new data from 0 to 50, a zoom of 20 to 80 becomes 20 to 50. One of 60 to 80 would give 60
  // to 50, so it is dropped and everything is shown.
  const kept = { min: Math.max(range.min, whole.min), max: Math.min(range.max, whole.max) };
  return kept.max > kept.min ? kept : null;
};

/**
 * Replaces data, unit, spectra and limits in one step so that they stay in agreement. The zoom is
 * left untouched, and callers have to fit it to the new spectra themselves.
 */
const withSpectra = (
  state: WaterfallState,
  data: VAWaterfallChartData | null,
  wanted: FrequencyUnit,
): WaterfallState => {
  const unit = data ? sharedUnit(wanted, data) : wanted;
  const spectra = data ? readSpectra(data, unit) : [];
  const [x, y] = [limitsOf(spectra, 'xs'), limitsOf(spectra, 'ys')];
  return { ...state, data, unit, spectra, limits: x && y ? { x, y } : null, untold: state.untold + 1 };
};

const withUnit = (state: WaterfallState, wanted: FrequencyUnit): WaterfallState => {
  const unit = state.data ? sharedUnit(wanted, state.data) : wanted;
  // Compared after sharedUnit has answered, so a wish that ends in the present unit neither reads
  // the spectra again nor raises the counter.
  if (unit === state.unit) return state;
  // Between Hz and CPM the zoom is converted. In orders each line has a scale of its own, so the zoom is reset.
  const factor = unit === 'Orders' || state.unit === 'Orders' ? null : unit === 'CPM' ? 60 : 1 / 60;
  // A zoom of 10 to 20 Hz becomes 600 to 1200 CPM. The y zoom holds amplitudes and stays.
  const x = state.x && factor ? { min: state.x.min * factor, max: state.x.max * factor } : null;
  return { ...withSpectra(state, state.data, unit), x };
};

/**
 * The zoom, the view and yAxisUnit are not in here, so they outlive a reset and are weighed
 * against the next data.
 */
const cleared = { data: null, spectra: [], limits: null, errorText: null };

const withReadyData = (state: WaterfallState, ready: WaterfallFields['chartReadyData']): WaterfallState => {
  if (!ready) return { ...state, ...cleared };
  // An error only adds its text; the earlier data and spectra stay in the state.
  if ('errorText' in ready) return { ...state, errorText: ready.errorText };
  const { alpha, beta, margins, lineGap, viewDistance } = ready;
  const view = { alpha, beta, margins, lineGap, viewDistance };
  const yAxisUnit = getShortUnitText(ready.yAxisUnit);
  // A zoom into amplitudes means nothing in another unit.
  const y = state.yAxisUnit === '' || state.yAxisUnit === yAxisUnit ? state.y : null;
  const next = withSpectra({ ...state, view, y, errorText: null }, ready.waterfallChartData, toUnit(ready.freqUnit));
  // A usable range that comes with the data wins and is taken unclipped. Otherwise the user's zoom
  // is cut to the new limits.
  return {
    ...next,
    x: usable(ready.xAxisRange) ?? clipped(next.x, next.limits?.x ?? null),
    y: usable(ready.yAxisRange) ?? clipped(next.y, next.limits?.y ?? null),
    yAxisUnit,
    isLocked: ready.isChartLocked,
    isMonochrome: ready.isMonochrome,
  };
};

/**
 * The fields left out have no handler below; the limits, for one, are worked out from the spectra.
 */
type Shown = Omit<
  WaterfallFields,
  'xAxisRangeLimit' | 'yAxisRangeLimit' | 'isXRangeManuallySet' | 'isYRangeManuallySet'
>;

const fields: Handlers<WaterfallState, Shown> = {
  chartReadyData: withReadyData,
  isChartUpdating: (state, isUpdating) => ({ ...state, isUpdating }),
  optimizationMode: (state, mode) => ({ ...state, isPruned: mode === 'pruned' }),
  isChartLocked: (state, isLocked) => ({ ...state, isLocked }),
  isMonochrome: (state, isMonochrome) => ({ ...state, isMonochrome }),
  lineGap: (state, lineGap) => ({ ...state, view: { ...state.view, lineGap } }),
  viewDistance: (state, viewDistance) => ({ ...state, view: { ...state.view, viewDistance } }),
  xAxisRange: withRange('x'),
  yAxisRange: withRange('y'),
};

/**
 * Both zoom resets raise the counter even though the app asked for them, because the range that is
 * then shown has to be reported.
 */
const posts: Handlers<WaterfallState, WaterfallPosts> = {
  'type.resetChartData': state => ({ ...state, ...cleared }),
  'type.resetXZoom': state => ({ ...state, x: null, untold: state.untold + 1 }),
  'type.resetYZoom': state => ({ ...state, y: null, untold: state.untold + 1 }),
  'type.frequencyUnitChange': (state, unit) => withUnit(state, toUnit(unit)),
  'type.reset3DView': (state, view) => ({ ...state, view: { ...defaultView, ...view } }),
};

/**
 * Fields are applied one after another in the order of their keys, each to the state the previous
 * one left. A range that follows chartReadyData is therefore compared with the new limits.
 */
export const reduceWaterfall = (state: WaterfallState, event: ViewEvent<'waterfall'>): WaterfallState =>
  event.kind === 'post'
    ? handle(posts, state, event)
    : Object.entries(event.fields).reduce((before, [type, data]) => handle(fields, before, { type, data }), state);
