// The data of the chart page's messages.
import type { DomainType } from '@/core/config/enums';

/** [x, y]: a frequency or a time, and an amplitude. Further elements are not drawn. */
export type PlotPoint = readonly [x: number, y: number, ...rest: unknown[]];

export interface ConfigData {
  currentDomainType: DomainType;
  /** Set for outdated system web views. */
  isForceBoostEnabled?: boolean;
  isSingleValueSensor?: boolean;
  normalOperationDelta?: number;
}

/** A watched band of frequencies; its name tells it from the others. */
export interface NarrowbandPlotData {
  name: string;
  frequencyRange: readonly [fromHz: number, toHz: number];
  frequencyUnit: string;
  alertState?: string;
}

export interface FreqLimit {
  fMinHz: number;
  fMaxHz: number;
}

export interface YAxisRange {
  minYValue: number;
  maxYValue: number;
}

export interface SidebandData {
  middleSidebandHzX: number;
  /** 0 until the sidebands are locked. */
  sidebandDelta: number;
  sidebandSeriesId: string;
  isEnabled: boolean;
  isCFLocked: boolean;
  isSBLocked: boolean;
}

export interface Harmonics1xData {
  freqHz: number;
  pointIndex: number | null;
  sensorKey: string;
}

export interface DeltaMarkersLockedData {
  initialTS: number;
  finalTS: number;
}

export interface SlidingWindowConfig {
  isEnabled: boolean;
  count: number;
}

export interface AllSensorData {
  isForceBoostEnabled?: boolean;
  currentDomainType: DomainType;
  unit: string;
  sensorNameArray: readonly string[];
  sensorColorArray: readonly string[];
  sensorKeys?: readonly string[];
  plotDataArray: readonly (readonly PlotPoint[])[];
  timeUnit: string;
  decimalScale: number;
  toolTipSize?: string;
  selectedEventSpeedHz: number;
  currentValueFrequencyUnit: string;
  targetFrequencyUnit: string;
  currentValueType: string;
  targetValueType: string;
  nbPlotData: readonly NarrowbandPlotData[];
  selectedSeriesSensorKeys?: readonly string[];
  peakCount?: number;
  fftFreqLimit?: FreqLimit;
  harmonicsData?: { count: number; freqHz1x: number };
  sidebandData?: SidebandData;
  manualYAxisScaleData?: YAxisRange;
  slidingWindowConfig?: SlidingWindowConfig;
  deltaMarkersLockedData?: DeltaMarkersLockedData;
}

export interface SingleValueData {
  /** Microseconds since 1970. */
  epoch: number;
  value: number;
  fractionalTs: string;
  /** Time between two readings, in milliseconds. */
  interval: number;
}

export interface HarmonicsConfig {
  isEnabled: boolean;
  isLocked: boolean;
  count: number;
}

export interface SidebandConfig {
  isEnabled: boolean;
  isCFLocked: boolean;
  isSBLocked: boolean;
}

export interface DeltaMarkersConfig {
  isEnabled: boolean;
  initialLocked: boolean;
  finalLocked: boolean;
}

export interface YAxisScaleConfig extends YAxisRange {
  isManualYAxisEnabled: boolean;
}
