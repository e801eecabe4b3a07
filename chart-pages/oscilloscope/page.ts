// The page's one state, and everything that changes it: the app's messages and the user's fingers.
import {
  typeAllSensorData,
  typeExtremesChanged,
  typeFFTFreqLimitConfig,
  typeInitialYAxisScale,
  typeYAxisScale,
} from '@/components/webview/chartPage/messages';
import type { AnalysisPageMessage, FreqLimit, YAxisRange } from '@/components/webview/contracts/analysis';
import { DomainType } from '@/core/config/enums';
import { toSafeNumber } from '@/core/utils/numbers';
import { xFactor } from './state/display';
import { pressLegend } from './state/legend';
import { receive } from './state/receive';
import type { Post } from './state/tools';
import { type Grip, touch } from './state/touch';
import { initialState, type PageState, type Touched } from './state/types';
import { autoYRange } from './state/yRange';

type Reach = readonly [number, number];

const sameNumbers = (one: object | null, other: object): boolean => JSON.stringify(one) === JSON.stringify(other);

export const createPage = (post: Post) => {
  let state = initialState;
  let toldLimit: FreqLimit | null = null;
  let toldRange: YAxisRange | null = null;
  let lastShown: Reach | undefined;
  const listeners = new Set<() => void>();

  const change = (next: PageState) => {
    if (next === state) return;
    state = next;
    for (const listener of listeners) listener();
  };

  const isSpectrum = () => state.content === 'chart' && state.domain !== DomainType.TIME;

  const tellRange = () => {
    if (!isSpectrum() || state.yRange) return;
    const [min, max] = autoYRange(state, lastShown);
    const range = { minYValue: toSafeNumber(min, 4), maxYValue: toSafeNumber(max, 4) };
    if (!sameNumbers(toldRange, range)) post(typeInitialYAxisScale, (toldRange = range));
  };

  /** The app keeps what the chart chose by itself, for its fields and for links to this view. */
  const tellView = (shown: Reach) => {
    lastShown = shown;
    if (!isSpectrum()) return;
    const factor = xFactor(state);
    const limit = { fMinHz: toSafeNumber(shown[0] / factor, 4), fMaxHz: toSafeNumber(shown[1] / factor, 4) };
    if (!sameNumbers(toldLimit, limit)) post(typeFFTFreqLimitConfig, (toldLimit = limit));
    tellRange();
  };

  const hear = (message: AnalysisPageMessage) => {
    change(receive(state, message, post));
    // The app may hold another range now, so the chart's own is told even if it is the old one.
    if (message.type === typeAllSensorData || message.type === typeYAxisScale) toldRange = null;
    if (message.type === typeYAxisScale) tellRange();
  };

  return {
    get: () => state,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    receive: hear,
    touch: (touched: Touched, grip: Grip, shown: Reach) => change(touch(state, touched, grip, shown)),
    pressLegend: (index: number) => change(pressLegend(state, index, post)),
    tellView,
    /** The user looks at older readings. */
    leaveNewest: () => {
      if (!state.isSingleValue || !state.followsNewest) return;
      change({ ...state, followsNewest: false });
      post(typeExtremesChanged, {});
    },
  };
};

export type Page = ReturnType<typeof createPage>;
