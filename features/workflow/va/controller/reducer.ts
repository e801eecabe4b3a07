import { reducerOf } from '@/core/reducer';
import { deepEqual } from '@/core/utils/deep';
import type {
  VAChartState,
  VAEventChartData,
  VAOrbitPlotData,
  VATraceSeries,
  VATrendlineSeries,
  VAWaterfallChartData,
} from '../chartTypes';
import type { LiveModeSensorData } from '../liveMode';
import { VAChangeSpeedActions } from '../requests/changeSpeed';
import type {
  OrbitPlotDatapoint,
  VAGroupedNarrowband,
  VARouteParamSettings,
  VASelectedEvent,
  VASettings,
} from '../types';
import { kindOf, type VASource } from '../vaSource';
import { setRouteParam, startVAMasterController, VAMasterControllerActions as Actions } from './actions';
import { builtInVASettings, isSpeedJitter, settingsForNewSensors, withSettingsFrom } from './settingRules';

export interface VAMasterControllerState {
  status: 'INIT' | 'SUCCESS';
  vaSource: VASource | null;
  /** Whose sensors are analysed; live readings may belong to nobody. */
  slug?: string;
  odrList: readonly number[];
  orbitPlotDatapoints: readonly OrbitPlotDatapoint[];
  trendlineState: VAChartState<readonly VATrendlineSeries[]>;
  traceDataState: VAChartState<readonly VATraceSeries[]>;
  eventDataState: VAChartState<VAEventChartData | null>;
  /** The narrowbands of one event. Most of them move with the running speed, so they lie elsewhere at another one. */
  eventBands: { eventID: number | null; bands: readonly VAGroupedNarrowband[] };
  waterfallDataState: VAChartState<VAWaterfallChartData | null>;
  orbitPlotDataState: VAChartState<VAOrbitPlotData | null>;
  /** What a reset and a new choice of sensors return to. */
  initialSettings: VASettings;
  /** What the user has chosen. */
  qSettings: VASettings;
  /** What the charts show, or are being computed for. */
  appliedSettings: VASettings;
  routeParamSettings: Partial<VARouteParamSettings> | null;
  vaLiveModeSensorDataWithMetadata: readonly LiveModeSensorData[];
}

const emptyChart = <D>(chartData: D): VAChartState<D> => ({ status: 'INIT', chartData, error: null });
const loading = <D>(chartData: D): VAChartState<D> => ({ status: 'PROGRESS', chartData, error: null });
const ready = <D>(chartData: D, yAxisUnit?: string | null): VAChartState<D> => ({
  status: 'SUCCESS',
  chartData,
  error: null,
  yAxisUnit,
});
const failed = <D>(chartData: D, error: string): VAChartState<D> => ({ status: 'ERROR', chartData, error });
const updating = <D>(chart: VAChartState<D>): VAChartState<D> => ({ ...chart, status: 'UPDATING', error: null });
/** A chart that updates keeps its old data on screen. After an error there are none, so it loads instead. */
const updatingOrLoading = <D>(chart: VAChartState<D>): VAChartState<D> =>
  chart.status === 'ERROR' ? loading(chart.chartData) : updating(chart);

const noEventBands = { eventID: null, bands: [] };

const startingFrom = (settings: VASettings): VAMasterControllerState => ({
  status: 'INIT',
  vaSource: null,
  odrList: [],
  orbitPlotDatapoints: [],
  trendlineState: emptyChart([]),
  traceDataState: emptyChart([]),
  eventDataState: emptyChart(null),
  eventBands: noEventBands,
  waterfallDataState: emptyChart(null),
  orbitPlotDataState: emptyChart(null),
  initialSettings: settings,
  qSettings: settings,
  appliedSettings: settings,
  routeParamSettings: null,
  vaLiveModeSensorDataWithMetadata: [],
});

export const isAnyChartLoading = (state: VAMasterControllerState): boolean =>
  [
    state.trendlineState,
    state.traceDataState,
    state.eventDataState,
    state.waterfallDataState,
    state.orbitPlotDataState,
  ].some(({ status }) => status === 'PROGRESS' || status === 'UPDATING');

export const initialVAMasterControllerState = startingFrom(builtInVASettings());

const forNewSensors = (state: VAMasterControllerState, sensors: VASettings['selectedSensors']) => {
  console.warn('Selected Sensors have changed, resetting appliedSettings!');
  const { initialSettings, vaSource, slug, routeParamSettings } = state;
  return {
    ...startingFrom(initialSettings),
    vaSource,
    slug,
    routeParamSettings,
    qSettings: settingsForNewSensors(initialSettings, state.qSettings, sensors),
  };
};

/** After a failure, choosing the same sensors again counts as another try. */
const hasFailed = (state: VAMasterControllerState): boolean =>
  state[kindOf(state.vaSource).firstChart].status === 'ERROR';

const modify = (state: VAMasterControllerState, action: ReturnType<typeof Actions.modifyVASetting>) => {
  const { settingKey, settingValue, forceResetVASettings } = action;
  const { qSettings } = state;
  if (settingKey === 'selectedEvent' && isSpeedJitter(qSettings.selectedEvent, settingValue as VASelectedEvent)) {
    console.info('Ignoring low precision speed value change');
    return state;
  }
  const sensors = settingValue as VASettings['selectedSensors'];
  const isOtherChoice = !deepEqual(sensors, qSettings.selectedSensors) || hasFailed(state);
  if (forceResetVASettings) return isOtherChoice ? forNewSensors(state, sensors) : state;
  return { ...state, qSettings: { ...qSettings, [settingKey]: settingValue } };
};

/**
 * Settings that nobody has changed yet follow the new initial value. Otherwise the difference would count as a change
 * to apply.
 */
const changeInitialSetting = (
  state: VAMasterControllerState,
  { settingKey, settingValue }: ReturnType<typeof Actions._mutateInitialSetting>,
) => {
  const initialSettings = { ...state.initialSettings, [settingKey]: settingValue };
  const follow = (settings: VASettings) => (settings === state.initialSettings ? initialSettings : settings);
  return {
    ...state,
    initialSettings,
    qSettings: follow(state.qSettings),
    appliedSettings: follow(state.appliedSettings),
  };
};

/**
 * The analysis may be started again only because the list of sensors was read again: then it goes on. For another
 * organisation it begins anew.
 */
const start = (before: VAMasterControllerState, { vaSource, slug }: ReturnType<typeof startVAMasterController>) => {
  const isOther = before.slug !== undefined && before.slug !== slug;
  const state = isOther ? startingFrom(before.initialSettings) : before;
  return {
    ...state,
    vaSource,
    slug,
    // The start has ended the watchers. If one was still loading a chart, its settings must be applied again.
    appliedSettings: isAnyChartLoading(state) ? state.initialSettings : state.appliedSettings,
  };
};

export const vaMasterControllerReducer = reducerOf(initialVAMasterControllerState, on => {
  on(startVAMasterController, start);
  on(Actions.vaMasterControllerInitDone, state => ({ ...state, status: 'SUCCESS' }));
  on([Actions.resetVAMasterController, Actions.resetTotalVAMasterController], state =>
    startingFrom(state.initialSettings),
  );

  on(Actions.modifyVASetting, modify);
  on(Actions._mutateInitialSetting, changeInitialSetting);
  on(Actions.vaSettingRevertModify, (state, { settingKeys }) => ({
    ...state,
    qSettings: withSettingsFrom(state.qSettings, state.appliedSettings, settingKeys),
  }));
  on(Actions.vaSettingApplied, (state, { appliedSettingKeys }) => ({
    ...state,
    appliedSettings: withSettingsFrom(state.appliedSettings, state.qSettings, appliedSettingKeys),
  }));

  on(setRouteParam, (state, { settingKey, settingValue }) => ({
    ...state,
    routeParamSettings: { ...state.routeParamSettings, [settingKey]: settingValue },
  }));
  on(Actions.resetRouteParamVASetting, state => ({ ...state, routeParamSettings: {} }));
  on(Actions.updateODRList, (state, { odrList }) => ({ ...state, odrList }));
  on(Actions.updateOrbitPlotDatapointList, (state, { datapoints }) => ({ ...state, orbitPlotDatapoints: datapoints }));
  on(Actions.setLiveModeData, (state, { sensorDataWithMetadata }) => ({
    ...state,
    vaLiveModeSensorDataWithMetadata: sensorDataWithMetadata,
  }));

  on(Actions.trendlineChartDataLoading, state => ({ ...state, trendlineState: loading([]) }));
  on(Actions.trendlineChartDataUpdating, state => ({ ...state, trendlineState: updating(state.trendlineState) }));
  on(Actions.trendlineChartDataReady, (state, action) => ({
    ...state,
    trendlineState: ready(action.trendlineChartDataArray, action.yAxisUnit),
  }));
  on(Actions.trendlineChartDataError, (state, { errorMessage }) => ({
    ...state,
    trendlineState: failed([], errorMessage),
  }));
  on(Actions.traceDataLoading, state => ({
    ...state,
    traceDataState: { ...state.traceDataState, status: 'PROGRESS' },
  }));
  on(Actions.traceDataUpdated, (state, { traceChartDataArray }) => ({
    ...state,
    traceDataState: ready(traceChartDataArray),
  }));
  on(Actions.eventChartDataLoading, state => ({ ...state, eventDataState: loading(null) }));
  on(Actions.eventChartDataUpdating, state => ({ ...state, eventDataState: updating(state.eventDataState) }));
  on(Actions.eventChartDataReady, (state, action) => ({
    ...state,
    eventDataState: ready(action.eventChartData, action.yAxisUnit),
  }));
  on(Actions.eventChartDataError, (state, { errorMessage }) => ({
    ...state,
    eventDataState: failed(null, errorMessage),
  }));
  on(Actions.eventBandsReady, (state, { eventID, bands }) => ({ ...state, eventBands: { eventID, bands } }));
  on(VAChangeSpeedActions.vaChangeSpeedSuccess, state => ({ ...state, eventBands: noEventBands }));
  on(Actions.waterfallChartDataLoading, state => ({ ...state, waterfallDataState: loading(null) }));
  on(Actions.waterfallChartDataUpdating, state => ({
    ...state,
    waterfallDataState: updatingOrLoading(state.waterfallDataState),
  }));
  on(Actions.waterfallChartDataReady, (state, action) => ({
    ...state,
    waterfallDataState: ready(action.waterfallChartData, action.yAxisUnit),
  }));
  on(Actions.waterfallChartDataError, (state, { errorMessage }) => ({
    ...state,
    waterfallDataState: failed(null, errorMessage),
  }));
  on(Actions.orbitPlotDataLoading, state => ({ ...state, orbitPlotDataState: loading(null) }));
  on(Actions.orbitPlotDataUpdating, state => ({
    ...state,
    orbitPlotDataState: updatingOrLoading(state.orbitPlotDataState),
  }));
  on(Actions.orbitPlotDataReady, (state, action) => ({ ...state, orbitPlotDataState: ready(action.orbitPlotData) }));
  on(Actions.orbitPlotDataError, (state, { errorMessage }) => ({
    ...state,
    orbitPlotDataState: failed(null, errorMessage),
  }));
});
