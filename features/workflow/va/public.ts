// What other features and the app may use of the vibration analysis.
export type * from './chartTypes';
export { VAMasterControllerActions } from './controller/actions';
export type { AnalysisType } from './entry/analysisTypes';
export type { VANavigationParams } from './links/types';
export type { LiveModeSensorData, LiveModeTVEData } from './liveMode';
export { fetchEventData } from './requests/eventData';
export { FetchVAEventDiagnosisActions, type VAEventDiagnosis } from './requests/eventDiagnosis';
export { getTaWaterfallEvents } from './requests/waterfallEvents';
export * from './selectors';
export type * from './types';
export { offlineVASources, VASource } from './vaSource';
