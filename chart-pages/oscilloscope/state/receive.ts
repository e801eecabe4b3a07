// What each message of the app changes.
import * as types from '@/components/webview/chartPage/messages';
import type {
  AnalysisPageMessage,
  AnalysisToPage,
  ConfigData,
  SingleValueData,
} from '@/components/webview/contracts/analysis';
import type { Point } from '../../charts/thinning';
import { buildChart } from './buildChart';
import { applyMarkers, placeWindows } from './timeTools';
import { withPlacing } from './touch';
import { applyHarmonics, applySidebands, applyYScale, type Post } from './tools';
import type { PageState } from './types';

/**
 * Optional fields that are absent fall back to off or 0, not to their earlier values.
 */
const withConfig = (state: PageState, data: ConfigData): PageState => ({
  ...state,
  domain: data.currentDomainType,
  isForceBoostEnabled: data.isForceBoostEnabled ?? false,
  isSingleValue: data.isSingleValueSensor ?? false,
  normalOperationDelta: data.normalOperationDelta ?? 0,
});

/**
 * Appends a live reading to the first series and leaves the others as they are. The arrays are
 * copied, so the earlier state keeps its own points.
 */
const withReading = (state: PageState, { epoch, value, interval }: SingleValueData): PageState => {
  const [first, ...others] = state.series;
  // Without a chart to extend, the reading itself is dropped and only the interval is kept.
  if (!first || state.content !== 'chart') return { ...state, intervalMs: interval };
  const point: Point = [epoch, value];
  return { ...state, intervalMs: interval, series: [{ ...first, points: [...first.points, point] }, ...others] };
};

/**
 * Ties each message type to a rule that takes its data, so a type added to the contract without a
 * rule fails to compile.
 */
type Rules = {
  [Type in keyof AnalysisToPage]: (state: PageState, data: AnalysisToPage[Type], post: Post) => PageState;
};

const rules: Rules = {
  [types.typeConfigData]: withConfig,
  [types.typePeakSearchConfig]: (state, { isEnabled, count }) => ({ ...state, peaks: { isOn: isEnabled, count } }),
  [types.typeSlidingWindowConfig]: placeWindows,
  [types.typeDeltaMarkersConfig]: applyMarkers,
  // A shared base frequency is passed only by buildChart, so this call leaves it out.
  [types.typeHarmonicsConfig]: (state, config, post) => applyHarmonics(state, config, post),
  [types.typeSidebandConfig]: applySidebands,
  [types.typeAllSensorData]: buildChart,
  [types.typeSingleValueSensorData]: withReading,
  [types.typeLandscapeModeConfig]: (state, { isLandscapeMode }) => ({ ...state, isLandscape: isLandscapeMode }),
  [types.typeExtremesChanged]: state => ({ ...state, followsNewest: true }),
  // The series stay in the state, but readings are not added until the content is a chart again.
  [types.typeResetChartData]: state => ({ ...state, content: 'waiting' }),
  [types.typeChartErrorData]: (state, { errorText }) => ({ ...state, content: 'error', errorText: errorText ?? '' }),
  // Stored points remain in Hz: the unit only changes the factor with which they are scaled for
  // display.
  [types.typeFrequencyUnitChange]: (state, { frequencyUnit }) => ({ ...state, frequencyUnit }),
  [types.typeSpeedHzChange]: (state, { speedHz }) => ({ ...state, speedHz }),
  // The app repeats the value type after each load; only another one makes a range set by hand meaningless.
  [types.typeValueTypeChange]: (state, { valueType }) =>
    valueType === state.valueType ? state : { ...state, valueType, yRange: null },
  [types.typeMarkNarrowband]: (state, { nbPlotData }) => ({ ...state, bands: nbPlotData }),
  [types.typeYAxisScale]: applyYScale,
};

export const receive = (state: PageState, { type, data }: AnalysisPageMessage, post: Post): PageState => {
  const rule = (rules as Partial<Record<string, Rules[keyof Rules]>>)[type];
  // Any rule may switch or lock a tool, so whether the next touch places one is worked out again
  // after each. The lookup by a plain string loses the link between type and data, hence the cast.
  if (rule) return withPlacing(rule(state, data as never, post));
  // An unknown type changes nothing: the same state object is returned.
  console.warn(`Oscilloscope Chart: unknown message type: ${type}`);
  return state;
};
