// How screens and workflows read this feature's state.
import type { RootState } from '@/core/store';

/**
 * The selectors below reach the feature's state through this one path, so a move of the `va`
 * branch needs a change here only.
 */
const getVAState = (state: RootState) => state.features.workflow.va;

/**
 * Hands out the whole controller state, so a component that reads it is drawn anew on every change
 * inside it. The narrower selectors below build no new objects either: unchanged state gives the
 * same reference, and a subscriber to one part isn't disturbed by another.
 */
export const getVAMasterControllerState = (state: RootState) => getVAState(state).vaMasterController;
/** What the user has chosen. */
export const getVAQSettingsState = (state: RootState) => getVAMasterControllerState(state).qSettings;
/** What the charts were computed for. */
export const getVAAppliedSettingsState = (state: RootState) => getVAMasterControllerState(state).appliedSettings;
export const getVARouteParamSettingsState = (state: RootState) => getVAMasterControllerState(state).routeParamSettings;
export const getVASourceState = (state: RootState) => getVAMasterControllerState(state).vaSource;
export const getVALiveModeSensorDataWithMetadata = (state: RootState) =>
  getVAMasterControllerState(state).vaLiveModeSensorDataWithMetadata;
/**
 * Picks out `chartData` alone, so changes to its neighbours in `waterfallDataState` don't reach
 * the reader.
 */
export const getTAWaterfallChartDataState = (state: RootState) =>
  getVAMasterControllerState(state).waterfallDataState.chartData;

export const getVASensorListState = (state: RootState) => getVAState(state).sensorList;
export const getVATraceListState = (state: RootState) => getVAState(state).addTraceList;
export const getVANarrowbandListState = (state: RootState) => getVAState(state).vaNarrowbandList;
export const getVAUserUnitsState = (state: RootState) => getVAState(state).userUnits;
export const getVADeviceDatapointsState = (state: RootState) => getVAState(state).vaDeviceDatapoints;
export const getTAWaterfallEventListState = (state: RootState) => getVAState(state).taWaterfallEvents;
/**
 * Goes through the selector above, which also gives what is kept beside `events`.
 */
export const getTAWaterfallEventsState = (state: RootState) => getTAWaterfallEventListState(state).events;
export const getVARouteParamHandlerState = (state: RootState) => getVAState(state).vaRouteParamHandler;
