// Everything that the analysis chart page knows. Frequencies stay in Hz and amplitudes in peak values, as they come:
// what people read is worked out when it is drawn, so that no change of units can wear the data down.
import type {
  DeltaMarkersLockedData,
  FreqLimit,
  NarrowbandPlotData,
  SidebandConfig,
  YAxisRange,
} from '@/components/webview/contracts/analysis';
import { DomainType } from '@/core/config/enums';
import type { Point } from '../../charts/thinning';

export interface Series {
  name: string;
  colour: string;
  /** Which sensor it belongs to; live readings have none. */
  key: string;
  points: readonly Point[];
  isShown: boolean;
}

interface TimeBase {
  /** Where the time axis begins, in microseconds. */
  startUs: number;
  unit: string;
  decimals: number;
}

/** A point under the finger. */
export interface Touched {
  series: number;
  point: number;
  x: number;
}

export type Content = 'waiting' | 'chart' | 'error';

export interface PageState {
  content: Content;
  errorText: string;
  domain: DomainType;
  isForceBoostEnabled: boolean;
  isToolTipLarge: boolean;
  /** One finger places a mark, instead of moving the view. */
  isPlacing: boolean;

  series: readonly Series[];
  /** Of the amplitudes, as people write it. */
  unit: string;
  timeBase: TimeBase;
  frequencyUnit: string;
  speedHz: number;
  valueType: string;
  bands: readonly NarrowbandPlotData[];
  /** Set by the user; null lets the chart choose. */
  yRange: YAxisRange | null;

  peaks: { isOn: boolean; count: number };
  /** The stretch on which a new chart opens; null for all of it. */
  peakLimit: FreqLimit | null;
  /** Infinity until one was drawn. */
  spectrumEndHz: number;
  harmonics: {
    isOn: boolean;
    isLocked: boolean;
    count: number;
    firstHz: number;
    pointIndex: number | null;
    /** The app itself has given this place, so it needn't be reported to it. */
    isFromApp: boolean;
  };
  sidebands: SidebandConfig & { carrierHz: number; lowerHz: number; upperHz: number };
  windows: { isOn: boolean; count: number; startUs: number; widthUs: number };
  markers: { isOn: boolean; isInitialLocked: boolean; isFinalLocked: boolean } & DeltaMarkersLockedData;
  /** Start time of the waveform for which windows and markers were placed. */
  toolsFromUs: number;
  touched: Touched | null;
  touchedKey: string;

  isSingleValue: boolean;
  normalOperationDelta: number;
  isLandscape: boolean;
  intervalMs: number;
  /** The newest reading stays in view until the user looks elsewhere. */
  followsNewest: boolean;
}

export const defaultPollingInterval = 5000;
/** No place chosen yet. */
export const nowhere = -1;

export const initialState: PageState = {
  content: 'waiting',
  errorText: '',
  domain: DomainType.TIME,
  isForceBoostEnabled: false,
  isToolTipLarge: false,
  isPlacing: false,
  series: [],
  unit: '',
  timeBase: { startUs: 0, unit: 's', decimals: 4 },
  frequencyUnit: 'Hz',
  speedHz: 0,
  valueType: 'Peak',
  bands: [],
  yRange: null,
  peaks: { isOn: false, count: 0 },
  peakLimit: null,
  spectrumEndHz: Infinity,
  harmonics: { isOn: false, isLocked: false, count: 5, firstHz: 0, pointIndex: null, isFromApp: false },
  sidebands: {
    isEnabled: false,
    isCFLocked: false,
    isSBLocked: false,
    carrierHz: nowhere,
    lowerHz: nowhere,
    upperHz: nowhere,
  },
  windows: { isOn: false, count: 5, startUs: 0, widthUs: 0 },
  markers: { isOn: false, isInitialLocked: false, isFinalLocked: false, initialTS: nowhere, finalTS: nowhere },
  toolsFromUs: nowhere,
  touched: null,
  touchedKey: '',
  isSingleValue: false,
  normalOperationDelta: 0,
  isLandscape: false,
  intervalMs: defaultPollingInterval,
  followsNewest: true,
};
