// The page that draws spectra, waveforms and single live readings. It has no shared state, only messages.
import type { DomainType, LogLevels } from '@/core/config/enums';
import type * as types from '../chartPage/messages';
import type { GestureStatus } from './trendline';
import type { Empty, MessageOf } from './typing';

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
  /**
   * Both ends are labelled in hertz, the lower one first, while `frequencyUnit` is a separate text
   * that comes along with them.
   */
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

/**
 * Goes both ways: the page reports it under `typeSidebandData`, and the app can hand it back in
 * `AllSensorData.sidebandData`. A change of fields therefore touches both directions.
 */
export interface SidebandData {
  middleSidebandHzX: number;
  /** 0 until the sidebands are locked. */
  sidebandDelta: number;
  sidebandSeriesId: string;
  isEnabled: boolean;
  isCFLocked: boolean;
  isSBLocked: boolean;
}

/**
 * Reported by the page. What the app sends in `AllSensorData.harmonicsData` has another shape, a
 * count and `freqHz1x`, so this record can't be handed back as it is. `pointIndex` may be null, so
 * test it before using it as an index.
 */
export interface Harmonics1xData {
  freqHz: number;
  pointIndex: number | null;
  sensorKey: string;
}

export interface DeltaMarkersLockedData {
  initialTS: number;
  finalTS: number;
}

/**
 * Sent alone under `typeSlidingWindowConfig` and also as an optional part of `AllSensorData`.
 */
export interface SlidingWindowConfig {
  isEnabled: boolean;
  count: number;
}

/**
 * One message with the readings and the settings that go with them. Units, value type, speed,
 * narrowbands and sliding window also have messages of their own, which change one of them without
 * sending `plotDataArray` again. A page that was loaded anew has lost all of this, so it has to be
 * sent again then.
 */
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

/**
 * Only the switches. The frequencies belonging to them are in `SidebandData`, which has the same
 * three flags and adds the middle and the distance.
 */
export interface SidebandConfig {
  isEnabled: boolean;
  isCFLocked: boolean;
  isSBLocked: boolean;
}

/**
 * The two markers lock separately, so one may be locked while the other is not.
 * `DeltaMarkersLockedData` needs both times.
 */
export interface DeltaMarkersConfig {
  isEnabled: boolean;
  initialLocked: boolean;
  finalLocked: boolean;
}

/**
 * The range is required even when `isManualYAxisEnabled` is false, so the flag has to be read
 * before the two numbers are.
 */
export interface YAxisScaleConfig extends YAxisRange {
  isManualYAxisEnabled: boolean;
}

/**
 * Each key is a message type and each value the data it carries. A new message to the page starts
 * with an entry here: `TellAnalysisPage` then accepts that type with that data and refuses other
 * pairs.
 */
export interface AnalysisToPage {
  [types.typeConfigData]: ConfigData;
  [types.typeAllSensorData]: AllSensorData;
  [types.typeSingleValueSensorData]: SingleValueData;
  [types.typePeakSearchConfig]: { isEnabled: boolean; count: number };
  [types.typeHarmonicsConfig]: HarmonicsConfig;
  [types.typeSidebandConfig]: SidebandConfig;
  [types.typeYAxisScale]: YAxisScaleConfig;
  [types.typeSlidingWindowConfig]: SlidingWindowConfig;
  [types.typeDeltaMarkersConfig]: DeltaMarkersConfig;
  [types.typeLandscapeModeConfig]: { isLandscapeMode: boolean };
  /** Back to the newest reading. */
  [types.typeExtremesChanged]: Empty;
  [types.typeResetChartData]: Empty;
  [types.typeChartErrorData]: { errorText: string | null };
  [types.typeFrequencyUnitChange]: { frequencyUnit: string };
  [types.typeValueTypeChange]: { valueType: string };
  [types.typeSpeedHzChange]: { speedHz: number };
  [types.typeMarkNarrowband]: { nbPlotData: readonly NarrowbandPlotData[] };
}

/** Lines of the page's console, by their level. */
type ConsoleLines = Record<`${typeof types.consoleTypePrefix}${LogLevels}`, string>;

/**
 * These shapes hold for the compiler only. `readChartPageMessage` checks that the type is a string
 * and casts the rest, so a handler can still meet an unknown type or data of another shape.
 */
export interface AnalysisToApp extends ConsoleLines {
  [types.typeFFTFreqLimitConfig]: FreqLimit;
  [types.typeHarmonics1xHzConfig]: Harmonics1xData;
  [types.typeSidebandData]: SidebandData;
  [types.typeDeltaMarkersLockedData]: DeltaMarkersLockedData;
  [types.typeInitialYAxisScale]: YAxisRange;
  [types.typeSelectedChartSeriesSensorKeys]: { sensorKeys: readonly string[] };
  [types.typeTwoFingerGestureStatus]: GestureStatus;
  /** The user looks at older readings. */
  [types.typeExtremesChanged]: Empty;
}

/** Sends the page a message. */
export type TellAnalysisPage = <Type extends keyof AnalysisToPage>(type: Type, data: AnalysisToPage[Type]) => void;
export type AnalysisPageMessage = MessageOf<AnalysisToPage>;
/**
 * A union with one member for each type, so a switch on `type` also narrows `data`.
 */
export type AnalysisReport = MessageOf<AnalysisToApp>;
