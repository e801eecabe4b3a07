// What other features and the app may use of the vibration analysis.
export type * from './chartTypes';
export { VAMasterControllerActions } from './controller/actions';
export type { AnalysisType } from './entry/analysisTypes';
export { handleWorkflowQueryParamsNavigation, handleWorkflowURLNavigation } from './links/openAnalysis';
export type { VANavigationParams } from './links/types';
export type { LiveModeSensorData, LiveModeTVEData } from './liveMode';
export {
  defaultMaxWaterfallEventCount,
  defaultWaterfallYAxisUnit,
  waterfallNoEventsFoundError,
  waterfallNoEventsSelectedError,
} from './constants';
export { fetchEventData } from './requests/eventData';
export { getTaWaterfallEvents } from './requests/waterfallEvents';
export * from './selectors';
export type * from './types';
export { vaSensorListFilterer } from './sensors/sensorRules';
export { VASource } from './vaSource';
export { getWaterfallEventText } from './waterfall/eventText';
export { transformPlotDataArray, transformWaterfallDataToPlotDataArray } from './waterfall/reduceSeries';
