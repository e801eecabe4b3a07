// The shared state of each chart feature, as its own screens make it, with an ear for what the page asks.
import {
  type AppBridge,
  type BridgeEnvelope,
  type BridgeFeature,
  createAppBridge,
} from '@/components/webview/bridge/appBridge';

export type Told = (method: string, ...args: unknown[]) => void;

export interface SampleState {
  feature: BridgeFeature;
  [field: string]: unknown;
}

const nothingYet: BridgeEnvelope = { type: null, data: null };

const fields: Record<BridgeFeature, Record<string, unknown>> = {
  dashboard: { chartOptionsArray: [], isScrollEnabled: true, isLandscapeMode: false, isTablet: false },
  device_data: { deviceDataContainerData: nothingYet },
  sensor_dashboard: { sensorDashboardData: nothingYet },
  va_trendline_chart: { vaTrendLineChartData: nothingYet, vaTrendLineTraceStatus: 'INIT' },
  waterfall: {
    optimizationMode: 'restored',
    chartReadyData: null,
    isChartUpdating: false,
    xAxisRangeLimit: null,
    yAxisRangeLimit: null,
    lineGap: 15,
    viewDistance: 5,
    isChartLocked: false,
    isMonochrome: true,
    isXRangeManuallySet: false,
    isYRangeManuallySet: false,
    xAxisRange: null,
    yAxisRange: null,
  },
  orbit_plot: { orbitPlotData: nothingYet },
  gen_ai: {
    chartData: [],
    chartType: null,
    chartSettings: null,
    isLandscape: false,
    tableHideKeys: [],
    urlRedirectData: { type: '', data: { url: '' } },
    alarmRedirectData: { type: '', data: null },
  },
};

/** Methods that the page calls without changing a field. */
const asked: Partial<Record<BridgeFeature, readonly string[]>> = {
  dashboard: [
    'markBatteryReplaced',
    'saveBatteryStatusReportInCSV',
    'openWaterfallEventBottomSheet',
    'tableRedirection',
    'prevWidgetPressExhausted',
    'nextWidgetPressExhausted',
    'playBtnPressHaptics',
    'onMapChartBubbleTouch',
    'onMapChartInfoTouch',
  ],
  waterfall: ['setOnRotationEnd', 'setOnZoomEnd', 'onResetXZoom', 'onResetYZoom'],
};

const envelopeSetters: Partial<Record<BridgeFeature, Record<string, string>>> = {
  device_data: { setdeviceDataContainerData: 'deviceDataContainerData' },
  sensor_dashboard: { setSensorDashboardData: 'sensorDashboardData' },
  va_trendline_chart: { setVATrendLineChartData: 'vaTrendLineChartData' },
  gen_ai: { setURLRedirectionData: 'urlRedirectData', setAlarmRedirectionData: 'alarmRedirectData' },
};

const rangeSetters: Partial<Record<BridgeFeature, Record<string, string>>> = {
  waterfall: {
    setXAxisRangeData: 'xAxisRange',
    setYAxisRangeData: 'yAxisRange',
    setXAxisRangeLimitData: 'xAxisRangeLimit',
    setYAxisRangeLimitData: 'yAxisRangeLimit',
  },
};

const rounded = (value: unknown) => Math.round((Number(value) || 0) * 1000) / 1000;

export const sampleBridge = (feature: BridgeFeature, told: Told = () => undefined): AppBridge<SampleState> =>
  createAppBridge<SampleState>(set => {
    const methods: Record<string, unknown> = {};
    for (const name of asked[feature] ?? []) methods[name] = async (...args: unknown[]) => told(name, ...args);
    for (const [name, field] of Object.entries(envelopeSetters[feature] ?? {})) {
      methods[name] = async ({ type, data }: BridgeEnvelope) => {
        set({ [field]: { type, data } });
        told(name, { type, data });
      };
    }
    for (const [name, field] of Object.entries(rangeSetters[feature] ?? {})) {
      methods[name] = async ({ min, max }: { min: unknown; max: unknown }) => {
        set({ [field]: { min: rounded(min), max: rounded(max) } });
        told(name, { min, max });
      };
    }
    return { feature, ...fields[feature], ...methods };
  });
