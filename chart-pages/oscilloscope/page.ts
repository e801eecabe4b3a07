// The page's one state, and everything that changes it: the app's messages and the user's fingers.
import {
  typeExtremesChanged,
  typeFFTFreqLimitConfig,
  typeInitialYAxisScale,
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
  const listeners = new Set<() => void>();

  const change = (next: PageState) => {
    if (next === state) return;
    state = next;
    for (const listener of listeners) listener();
  };

  /** The app keeps what the chart chose by itself, for its fields and for links to this view. */
  const tellView = (shown: Reach) => {
    if (state.content !== 'chart' || state.domain === DomainType.TIME) return;
    const factor = xFactor(state);
    const limit = { fMinHz: toSafeNumber(shown[0] / factor, 4), fMaxHz: toSafeNumber(shown[1] / factor, 4) };
    if (!sameNumbers(toldLimit, limit)) post(typeFFTFreqLimitConfig, (toldLimit = limit));
    if (state.yRange) {
      // The app holds another range now, so the next one of the chart's own is told even if it is the old one.
      toldRange = null;
      return;
    }
    const [min, max] = autoYRange(state, shown);
    const range = { minYValue: toSafeNumber(min, 4), maxYValue: toSafeNumber(max, 4) };
    if (!sameNumbers(toldRange, range)) post(typeInitialYAxisScale, (toldRange = range));
  };

  return {
    get: () => state,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    receive: (message: AnalysisPageMessage) => change(receive(state, message, post)),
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
