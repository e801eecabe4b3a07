// What each message of the app changes.
import * as types from '@/components/webview/chartPage/messages';
import type * as records from '@/components/webview/chartPage/records';
import type { Point } from '../../charts/thinning';
import { buildChart } from './buildChart';
import { applyMarkers, placeWindows } from './timeTools';
import { withPlacing } from './touch';
import { applyHarmonics, applySidebands, applyYScale, type Post } from './tools';
import type { PageState } from './types';

const withConfig = (state: PageState, data: records.ConfigData): PageState => ({
  ...state,
  domain: data.currentDomainType,
  isForceBoostEnabled: data.isForceBoostEnabled ?? false,
  isSingleValue: data.isSingleValueSensor ?? false,
  normalOperationDelta: data.normalOperationDelta ?? 0,
});

const withReading = (state: PageState, { epoch, value, interval }: records.SingleValueData): PageState => {
  const [first, ...others] = state.series;
  if (!first || state.content !== 'chart') return { ...state, intervalMs: interval };
  const point: Point = [epoch, value];
  return { ...state, intervalMs: interval, series: [{ ...first, points: [...first.points, point] }, ...others] };
};

type Handler<Data> = (state: PageState, data: Data, post: Post) => PageState;
const on = <Data>(handler: Handler<Data>) => handler as Handler<unknown>;

const handlers = new Map<string, Handler<unknown>>([
  [types.typeConfigData, on(withConfig)],
  [
    types.typePeakSearchConfig,
    on((state, { isEnabled, count }: { isEnabled: boolean; count: number }) => ({
      ...state,
      peaks: { isOn: isEnabled, count },
    })),
  ],
  [types.typeSlidingWindowConfig, on(placeWindows)],
  [types.typeDeltaMarkersConfig, on(applyMarkers)],
  [
    types.typeHarmonicsConfig,
    on((state, config: records.HarmonicsConfig, post) => applyHarmonics(state, config, post)),
  ],
  [types.typeSidebandConfig, on(applySidebands)],
  [types.typeAllSensorData, on(buildChart)],
  [types.typeSingleValueSensorData, on(withReading)],
  [
    types.typeLandscapeModeConfig,
    on((state, { isLandscapeMode }: { isLandscapeMode: boolean }) => ({ ...state, isLandscape: isLandscapeMode })),
  ],
  [types.typeExtremesChanged, state => ({ ...state, followsNewest: true })],
  [types.typeResetChartData, state => ({ ...state, content: 'waiting' })],
  [
    types.typeChartErrorData,
    on((state, { errorText }: { errorText: string }) => ({ ...state, content: 'error', errorText })),
  ],
  [
    types.typeFrequencyUnitChange,
    on((state, { frequencyUnit }: { frequencyUnit: string }) => ({ ...state, frequencyUnit })),
  ],
  [types.typeSpeedHzChange, on((state, { speedHz }: { speedHz: number }) => ({ ...state, speedHz }))],
  [
    types.typeValueTypeChange,
    on((state, { valueType }: { valueType: string }) => ({ ...state, valueType, yRange: null })),
  ],
  [
    types.typeMarkNarrowband,
    on((state, { nbPlotData }: { nbPlotData: readonly records.NarrowbandPlotData[] }) => ({
      ...state,
      bands: nbPlotData,
    })),
  ],
  [types.typeYAxisScale, on(applyYScale)],
]);

export const receive = (state: PageState, { type, data }: types.ChartPageMessage, post: Post): PageState => {
  const handler = handlers.get(type);
  if (handler) return withPlacing(handler(state, data, post));
  console.warn(`Oscilloscope Chart: unknown message type: ${type}`);
  return state;
};
