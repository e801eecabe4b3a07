/*
 * Carries the talk between the app and the trendline view through one shared field. Both sides
 * write `vaTrendLineChartData` with the same setter, and the type of the message tells who speaks
 * and what the data is. Each write replaces the message before it, so the field holds the latest
 * one and no queue. The progress of the traces has its own field and thus outlasts later messages.
 */
import { type BridgeState, createAppBridge } from '../bridge/appBridge';
import * as types from '../chartPage/messages';
import { type Empty, emptySlot, type Slot, slotOf, type WriteSlot } from './typing';

/**
 * Exactly two numbers, unlike `PlotPoint`, which allows further elements. The waterfall's plot
 * data is made of these too.
 */
export type ChartPoint = readonly [x: number, y: number];

/** A narrowband's amplitudes over time; the lists run in step with the points. */
export interface VATrendlineSeries {
  nbDPID: string;
  deviceID: number;
  color: string;
  name: string;
  nbDpidKey: string;
  index: number;
  /**
   * A null keeps the place of a point without a speed. If the null at index 2 were dropped,
   * `data[3]` would be paired with the speed of `data[4]`.
   */
  speedHzList: readonly (number | null)[];
  /** Milliseconds, amplitude. */
  data: readonly ChartPoint[];
  eventIDs: readonly number[];
  chartCustomizationType: 'va' | 'orbit_plot' | 'trends';
}

export interface VATraceSeries {
  dpidKey: string;
  dpid: number;
  /** Milliseconds, value. */
  data: readonly ChartPoint[];
  name: string;
  color: string;
  unit: string;
}

/**
 * The members are the numbers 0 and 1. `DEFAULT` is falsy, so compare an optional mode with
 * undefined instead of testing its truth, and add new members at the end to keep the numbers.
 */
export enum LegendHeightMode {
  DEFAULT,
  TALL,
}

export interface GestureStatus {
  status: 'touching' | 'touch_end';
}

/** A point of the trendline stands for one event. */
export interface PickedEvent {
  eventID: number | null;
  deviceID: number | null;
  /**
   * May be a number here, whereas `VATrendlineSeries.nbDPID` is a string: bring both to one type
   * before comparing them strictly.
   */
  nbDPID: number | string | null;
  speedHz: number | null;
}

export interface TrendlineData {
  trendlineDPIDData: readonly VATrendlineSeries[];
  yAxisUnit: string;
  peakFrequency: number | '';
  freqUnit: string;
  currentValueType: string;
  targetValueType: string;
  selectedEventID: number | null;
  /** When a live reading was taken, in milliseconds. */
  liveModePointTSms?: number | string;
  /** Series that show; none stands for all. */
  selectedSeriesNBDpidKeys: readonly string[];
  legendHeightMode?: LegendHeightMode;
}

/**
 * The reset, unit, value type and speed messages use the same constants as `AnalysisToPage`, so
 * changing one of those affects both views.
 */
export interface TrendlineToPage {
  [types.typeResetChartData]: Empty;
  [types.typeTrendlineChartUpdating]: Empty;
  [types.typeTrendlineChartUpdated]: Empty;
  [types.typeTrendlineChartData]: TrendlineData;
  [types.typeTrendlineChartErrorData]: { errorText: string | null };
  [types.typeTraceChartDataLoading]: Empty;
  [types.typeTraceChartDataUpdated]: { traceChartData: readonly VATraceSeries[]; forceMergeYAxis?: boolean };
  [types.typeFrequencyUnitChange]: { frequencyUnit: string };
  [types.typeValueTypeChange]: { valueType: string };
  [types.typeSpeedHzChange]: { speedHz: number };
  [types.typeLegendHeightChange]: { mode: LegendHeightMode };
}

export interface TrendlineToApp {
  [types.typeTrendlinePointClickData]: PickedEvent;
  [types.typeTwoFingerGestureStatus]: GestureStatus;
  /**
   * The same type as in `AnalysisToApp`, but the list is called `nbDpidKeys` here and `sensorKeys`
   * there.
   */
  [types.typeSelectedChartSeriesSensorKeys]: { nbDpidKeys: readonly string[] };
}

export type TrendlineMessage = Slot<TrendlineToPage, TrendlineToApp>;

export interface TrendlineState extends BridgeState {
  feature: 'va_trendline_chart';
  vaTrendLineChartData: TrendlineMessage;
  vaTrendLineTraceStatus: 'INIT' | 'PROGRESS' | 'SUCCESS';
  setVATrendLineChartData: WriteSlot<TrendlineMessage>;
  setVATrendLineTraceStatus: (status: TrendlineState['vaTrendLineTraceStatus']) => Promise<void>;
}

export const createTrendlineBridge = () =>
  createAppBridge<TrendlineState>(set => ({
    feature: 'va_trendline_chart',
    vaTrendLineChartData: emptySlot,
    vaTrendLineTraceStatus: 'INIT',
    // `slotOf` builds a new object for each write, so even a repeated message arrives as a
    // different reference.
    setVATrendLineChartData: async message => set({ vaTrendLineChartData: slotOf(message) }),
    setVATrendLineTraceStatus: async vaTrendLineTraceStatus => set({ vaTrendLineTraceStatus }),
  }));
