// The tools of the spectrum: harmonics, sidebands and the range of the amplitudes.
import { typeHarmonics1xHzConfig, typeSidebandData } from '@/components/webview/chartPage/messages';
import type {
  AnalysisToApp,
  HarmonicsConfig,
  SidebandConfig,
  YAxisScaleConfig,
} from '@/components/webview/contracts/analysis';
import { DomainType } from '@/core/config/enums';
import type { PageState, Touched } from './types';

/** Reports to the app. */
export type Post = <Type extends keyof AnalysisToApp>(type: Type, data: AnalysisToApp[Type]) => void;

/** Where a tool stands until a finger moves it: the point touched last, or else the highest one. */
const startingPoint = ({ touched, series }: PageState): Touched | null => {
  if (touched) return touched;
  let best: Touched | null = null;
  let height = -Infinity;
  series.forEach(({ points, isShown }, index) => {
    if (!isShown) return;
    points.forEach(([x, y], point) => {
      if (y <= height) return;
      height = y;
      best = { series: index, point, x };
    });
  });
  return best;
};

/** Which sensor a tool measures: links to this view name it. */
const keyAt = (state: PageState, start: Touched | null): string =>
  (start && state.series[start.series]?.key) || state.touchedKey;

export const applyHarmonics = (
  state: PageState,
  { isEnabled, isLocked, count }: HarmonicsConfig,
  post: Post,
  sharedHz?: number,
): PageState => {
  if (state.domain === DomainType.TIME)
    return { ...state, harmonics: { ...state.harmonics, isOn: isEnabled, isLocked, count } };
  const start = isEnabled && !sharedHz && state.harmonics.firstHz <= 0 ? startingPoint(state) : null;
  const firstHz = sharedHz ?? start?.x ?? state.harmonics.firstHz;
  const pointIndex = start?.point ?? state.harmonics.pointIndex;
  const touchedKey = keyAt(state, start);
  const isFromApp = sharedHz !== undefined || (state.harmonics.isFromApp && !start);
  if (isLocked && state.content === 'chart' && !isFromApp)
    post(typeHarmonics1xHzConfig, { freqHz: firstHz, pointIndex, sensorKey: touchedKey });
  return { ...state, touchedKey, harmonics: { isOn: isEnabled, isLocked, count, firstHz, pointIndex, isFromApp } };
};

const tellSidebands = ({ sidebands, touchedKey }: PageState, post: Post) => {
  const { carrierHz, lowerHz, upperHz, isSBLocked, isCFLocked, isEnabled } = sidebands;
  const isPlaced = carrierHz >= 0 && (!isSBLocked || (lowerHz >= 0 && upperHz >= 0));
  if (!isPlaced || !(isSBLocked || isCFLocked)) return;
  const sidebandDelta = isSBLocked ? Math.abs(upperHz - carrierHz) : 0;
  if (isSBLocked && sidebandDelta === 0) return;
  post(typeSidebandData, {
    middleSidebandHzX: carrierHz,
    sidebandDelta,
    sidebandSeriesId: touchedKey,
    isEnabled,
    isCFLocked,
    isSBLocked,
  });
};

export const applySidebands = (state: PageState, config: SidebandConfig, post: Post): PageState => {
  const { carrierHz } = state.sidebands;
  const isUnplaced = carrierHz < 0 && config.isEnabled && state.domain !== DomainType.TIME;
  const start = isUnplaced ? startingPoint(state) : null;
  const sidebands = { ...state.sidebands, ...config, carrierHz: start?.x ?? carrierHz };
  const next = { ...state, touchedKey: keyAt(state, start), sidebands };
  tellSidebands(next, post);
  return next;
};

/**
 * Sets the user's range. The app may also send 0 to 0 for a quiet machine: then the chart chooses, as if no range was
 * set.
 */
export const applyYScale = (
  state: PageState,
  { isManualYAxisEnabled, minYValue, maxYValue }: YAxisScaleConfig,
): PageState => {
  if (state.domain === DomainType.TIME || state.content !== 'chart') return state;
  const isUsable = isManualYAxisEnabled && maxYValue > minYValue;
  return { ...state, yRange: isUsable ? { minYValue, maxYValue } : null };
};
