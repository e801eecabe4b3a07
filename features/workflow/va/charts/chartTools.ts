// The analysis tools of the event chart: what the screen holds of them, and the rules between them.
import { useCallback, useRef, useState } from 'react';
import type {
  DeltaMarkersLockedData,
  FreqLimit,
  Harmonics1xData,
  SidebandData,
  YAxisRange,
} from '@/components/webview/contracts/analysis';

export const minSlidingWindowCount = 2;
export const maxSlidingWindowCount = 10;
export const defaultSlidingWindowCount = 5;

export interface ChartTools {
  isPeakSearchEnabled: boolean;
  peakCount: number;
  isHarmonicsEnabled: boolean;
  isHarmonicsLocked: boolean;
  harmonicsCount: number;
  isSidebandEnabled: boolean;
  isCarrierFreqLocked: boolean;
  isSidebandLocked: boolean;
  isManualYAxisEnabled: boolean;
  minYValue: number;
  maxYValue: number;
  isSlidingWindowEnabled: boolean;
  slidingWindowCount: number;
  isDeltaMarkersEnabled: boolean;
  isInitialDeltaMarkersLocked: boolean;
  isFinalDeltaMarkersLocked: boolean;
}

const noTools: ChartTools = {
  isPeakSearchEnabled: false,
  peakCount: 5,
  isHarmonicsEnabled: false,
  isHarmonicsLocked: false,
  harmonicsCount: 5,
  isSidebandEnabled: false,
  isCarrierFreqLocked: false,
  isSidebandLocked: false,
  isManualYAxisEnabled: false,
  minYValue: 0,
  maxYValue: 0,
  isSlidingWindowEnabled: false,
  slidingWindowCount: defaultSlidingWindowCount,
  isDeltaMarkersEnabled: false,
  isInitialDeltaMarkersLocked: false,
  isFinalDeltaMarkersLocked: false,
};

/** What the chart page has reported. It is sent back to the page with new data, and put into shared links. */
export interface PageReports {
  selectedEventDataSeriesSensorKeys: readonly string[];
  fftFreqLimit: FreqLimit | null;
  current1xHarmonicsConfig: Harmonics1xData | null;
  currentSidebandConfig: SidebandData | null;
  deltaMarkersLockedData: DeltaMarkersLockedData | null;
}

export const noReports: PageReports = {
  selectedEventDataSeriesSensorKeys: [],
  fftFreqLimit: null,
  current1xHarmonicsConfig: null,
  currentSidebandConfig: null,
  deltaMarkersLockedData: null,
};

type Tool = { [K in keyof ChartTools]: ChartTools[K] extends boolean ? K : never }[keyof ChartTools];

/** Tools of which only one can be on, because they are all moved by the same finger. */
const rivals: readonly (readonly Tool[])[] = [
  ['isPeakSearchEnabled', 'isHarmonicsEnabled', 'isSidebandEnabled'],
  ['isSlidingWindowEnabled', 'isDeltaMarkersEnabled'],
];

/** Switching one tool on switches its rivals off. A lock ends with its tool. */
export const changedTools = (
  before: ChartTools,
  change: Partial<ChartTools>,
  initialYRange: YAxisRange,
): ChartTools => {
  const next = { ...before, ...change };
  for (const group of rivals)
    for (const tool of group) if (change[tool]) for (const rival of group) if (rival !== tool) next[rival] = false;
  next.isHarmonicsLocked &&= next.isHarmonicsEnabled;
  next.isCarrierFreqLocked &&= next.isSidebandEnabled;
  next.isSidebandLocked &&= next.isCarrierFreqLocked;
  next.isInitialDeltaMarkersLocked &&= next.isDeltaMarkersEnabled;
  next.isFinalDeltaMarkersLocked &&= next.isInitialDeltaMarkersLocked;
  return next.isManualYAxisEnabled ? next : { ...next, ...initialYRange };
};

export type ChangeTools = (change: Partial<ChartTools>) => void;

const noRange: YAxisRange = { minYValue: 0, maxYValue: 0 };

/** `initial` comes from a link; tools that exclude each other end each other there, too. */
export const useChartTools = (initial: Partial<ChartTools>) => {
  const [tools, setTools] = useState(() => ({ ...changedTools(noTools, initial, noRange) }));
  const initialYRange = useRef(noRange);
  const changeTools: ChangeTools = useCallback(
    change => setTools(before => changedTools(before, change, initialYRange.current)),
    [],
  );
  /** Takes the range that the chart has chosen by itself: the fields for a range of the user's own start from it. */
  const takeYRange = useCallback(({ minYValue = 0, maxYValue = 0 }: Partial<YAxisRange>) => {
    initialYRange.current = { minYValue, maxYValue };
    setTools(before => ({ ...before, minYValue, maxYValue }));
  }, []);
  return { tools, changeTools, takeYRange };
};
