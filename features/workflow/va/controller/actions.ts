/*
 * Defines the actions by which screens and sagas change the state of the analysis. A start is
 * checked first, against what its source needs. From then on settings go through two stages:
 * `modifyVASetting` changes the chosen ones, `applyVASettings` makes the watchers of the charts
 * compare them with the applied ones, and `vaSettingApplied` marks those that a chart has taken
 * over. The charts' data then arrive by actions for loading, updating, ready and error.
 */
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { DeviceRecord } from '@/core/records/device';
import { action } from '@/core/sagas/operation';
import type {
  VAEventChartData,
  VAOrbitPlotData,
  VATraceSeries,
  VATrendlineSeries,
  VAWaterfallChartData,
} from '../chartTypes';
import type { LiveModeSensorData, LiveModeTVEData } from '../liveMode';
import type { OrbitPlotDatapoint, VAGroupedNarrowband, VARouteParamSettings, VASettingKey, VASettings } from '../types';
import { kindOf, type VASource } from '../vaSource';

/**
 * Begins the type of every action made here, including those whose own part starts with `TA_`.
 */
const prefix = 'WORKFLOW/VA/MASTER_CONTROLLER/';

/**
 * The optional fields are present as far as the source needs them; `initVAMasterController` sees
 * to that.
 */
interface AnalysisStart {
  vaSource: VASource;
  slug?: string;
  cachedDeviceList?: readonly DeviceRecord[];
}

/**
 * A union of argument lists, one for each key, so the compiler accepts a value only with its own
 * key. A single signature with `VASettingKey` and any value would let a unit pass for a list of
 * sensors.
 */
type SettingChange = {
  [K in VASettingKey]: [settingKey: K, settingValue: VASettings[K], forceResetVASettings?: boolean];
}[VASettingKey];

type InitialSetting = { [K in VASettingKey]: [settingKey: K, settingValue: VASettings[K]] }[VASettingKey];

/**
 * The same pairing for the parameters of a route, which have their own keys and value types.
 */
type RouteSetting = {
  [K in keyof VARouteParamSettings]: [settingKey: K, settingValue: VARouteParamSettings[K]];
}[keyof VARouteParamSettings];

/** `force` resets the other settings, which only a new choice of sensors may do. */
const changeFields = (...[settingKey, settingValue, force]: SettingChange) => ({
  settingKey,
  settingValue,
  ...(settingKey === 'selectedSensors' && typeof force === 'boolean' && { forceResetVASettings: force }),
});

const withErrorMessage = (errorMessage: string) => ({ errorMessage });

/**
 * Checks nothing itself. Screens should start through `initVAMasterController`, which refuses an
 * incomplete start.
 */
export const startVAMasterController = action(`${prefix}INIT_VA_MASTER_CONTROLLER`, (start: AnalysisStart) => start);

/** Without a value the key is cleared. */
export const setRouteParam = action(
  `${prefix}VA_SET_ROUTE_PARAM_SETTING`,
  (settingKey: keyof VARouteParamSettings, settingValue?: VARouteParamSettings[keyof VARouteParamSettings]) => ({
    settingKey,
    settingValue,
  }),
);

/** Returns undefined, and reports it, if something is missing that this source needs. */
const initVAMasterController = (vaSource: VASource, slug?: string, cachedDeviceList?: readonly DeviceRecord[]) => {
  const { needs } = kindOf(vaSource);
  // A slug or devices that were passed along are dropped here, so the saga doesn't see them.
  if (needs === 'nothing') return startVAMasterController({ vaSource });
  if (needs === 'organisation') {
    // An empty slug counts as missing, just like undefined.
    if (slug) return startVAMasterController({ vaSource, slug });
    VTBugsnag.notify(`slug and be provided for vaSource = ${vaSource}`);
    return undefined;
  }
  // Here an empty list of devices is enough, because an empty array is truthy; undefined is
  // refused.
  if (slug && cachedDeviceList) return startVAMasterController({ vaSource, slug, cachedDeviceList });
  VTBugsnag.notify(`slug and cachedDeviceList must be provided for vaSource = ${vaSource}`);
  // Callers must handle this undefined, as there is no action to dispatch.
  return undefined;
};

export const VAMasterControllerActions = {
  initVAMasterController,
  vaMasterControllerInitDone: action(`${prefix}VA_MASTER_CONTROLLER_INIT_DONE`),
  resetTotalVAMasterController: action(`${prefix}RESET_TOTAL_VA_MASTER_CONTROLLER`),
  /** A new analysis starts from nothing. */
  resetVAMasterController: action(`${prefix}RESET_VA_MASTER_CONTROLLER`),

  /** Changes a chosen setting. The charts take it over with the next `applyVASettings`. */
  modifyVASetting: action(`${prefix}VA_MODIFY_SETTING`, changeFields),
  vaSettingRevertModify: action(`${prefix}VA_REVERT_MODIFY_SETTING`, (settingKeys: readonly VASettingKey[]) => ({
    settingKeys,
  })),
  applyVASettings: action(`${prefix}VA_APPLY_SETTINGS`),
  vaSettingApplied: action(`${prefix}VA_SETTING_APPLIED`, (appliedSettingKeys: readonly VASettingKey[]) => ({
    appliedSettingKeys,
  })),
  /** Changes what a new analysis begins with. */
  _mutateInitialSetting: action(`${prefix}VA_SET_INITIAL_SETTING`, (...[settingKey, settingValue]: InitialSetting) => ({
    settingKey,
    settingValue,
  })),

  // `setRouteParam` alone takes any value with any key. This wrapper ties the two together for its
  // callers and passes them on unchanged.
  setRouteParamVASetting: (...[settingKey, settingValue]: RouteSetting) => setRouteParam(settingKey, settingValue),
  // Sends the same action as setting does, with an undefined value, which clears the key.
  unsetRouteParamVASetting: (settingKey: keyof VARouteParamSettings) => setRouteParam(settingKey),
  resetRouteParamVASetting: action(`${prefix}VA_RESET_ROUTE_PARAM_SETTING`),

  trendlineChartDataLoading: action(`${prefix}VA_TRENDLINE_CHART_DATA_LOADING`),
  trendlineChartDataUpdating: action(`${prefix}VA_TRENDLINE_CHART_DATA_UPDATING`),
  trendlineChartDataReady: action(
    `${prefix}VA_TRENDLINE_CHART_DATA_READY`,
    (trendlineChartDataArray: readonly VATrendlineSeries[], yAxisUnit?: string | null) => ({
      trendlineChartDataArray,
      yAxisUnit,
    }),
  ),
  trendlineChartDataError: action(`${prefix}VA_TRENDLINE_CHART_DATA_ERROR`, withErrorMessage),

  traceDataLoading: action(`${prefix}VA_TRACE_DATA_LOADING`),
  traceDataUpdated: action(`${prefix}VA_TRACE_DATA_UPDATED`, (traceChartDataArray: readonly VATraceSeries[]) => ({
    traceChartDataArray,
  })),

  updateODRList: action(`${prefix}VA_UPDATE_ODR_LIST`, (odrList: readonly number[]) => ({ odrList })),
  updateOrbitPlotDatapointList: action(
    `${prefix}TA_ORBIT_PLOT_UPDATE_DATAPOINT_LIST`,
    (datapoints: readonly OrbitPlotDatapoint[]) => ({ datapoints }),
  ),

  eventChartDataLoading: action(`${prefix}VA_EVENT_CHART_DATA_LOADING`),
  eventChartDataUpdating: action(`${prefix}VA_EVENT_CHART_DATA_UPDATING`),
  eventChartDataReady: action(
    `${prefix}VA_EVENT_CHART_DATA_READY`,
    (eventChartData: VAEventChartData, yAxisUnit?: string | null) => ({ eventChartData, yAxisUnit }),
  ),
  eventChartDataError: action(`${prefix}VA_EVENT_CHART_DATA_ERROR`, withErrorMessage),
  eventBandsReady: action(
    `${prefix}VA_EVENT_BANDS_READY`,
    (eventID: number | null, bands: readonly VAGroupedNarrowband[]) => ({ eventID, bands }),
  ),

  waterfallChartDataLoading: action(`${prefix}TA_WATERFALL_CHART_DATA_LOADING`),
  waterfallChartDataUpdating: action(`${prefix}TA_WATERFALL_CHART_DATA_UPDATING`),
  waterfallChartDataReady: action(
    `${prefix}TA_WATERFALL_CHART_DATA_READY`,
    (waterfallChartData: VAWaterfallChartData, yAxisUnit?: string | null) => ({ waterfallChartData, yAxisUnit }),
  ),
  waterfallChartDataError: action(`${prefix}TA_WATERFALL_CHART_DATA_ERROR`, withErrorMessage),

  orbitPlotDataLoading: action(`${prefix}TA_ORBIT_PLOT_DATA_LOADING`),
  orbitPlotDataUpdating: action(`${prefix}TA_ORBIT_PLOT_DATA_UPDATING`),
  orbitPlotDataReady: action(`${prefix}TA_ORBIT_PLOT_DATA_READY`, (orbitPlotData: VAOrbitPlotData) => ({
    orbitPlotData,
  })),
  orbitPlotDataError: action(`${prefix}TA_ORBIT_PLOT_DATA_ERROR`, withErrorMessage),

  /** What live mode read from the sensor; the energy and the start time go to the trendline alone. */
  setLiveModeData: action(
    `${prefix}SET_LIVE_MODE_DATA`,
    (
      sensorDataWithMetadata: readonly LiveModeSensorData[],
      liveModeTVEData: LiveModeTVEData | null,
      firstPacketStartTS: number | null,
    ) => ({ sensorDataWithMetadata, liveModeTVEData, firstPacketStartTS }),
  ),
};
