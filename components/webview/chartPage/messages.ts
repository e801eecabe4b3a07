// Names of what the app and the pages of the analysis charts say to each other; the contracts tell what each carries.
// The texts travel; three differ from their names.

export const typeAllSensorData = 'type.allSensorData';
export const typeSingleValueSensorData = 'type.singleValueSensorData';
export const typePeakSearchConfig = 'type.peakSearchConfig';
export const typeFFTFreqLimitConfig = 'type.fftFreqLimitConfig';
export const typeSelectedChartSeriesSensorKeys = 'type.selectedChartSeriesSensorKeys';
export const typeLandscapeModeConfig = 'type.landscapeModeConfig';
export const typeHarmonicsConfig = 'type.harmonicsConfig';
export const typeHarmonics1xHzConfig = 'type.harmonics1xFreqHzConfig';
export const typeSidebandConfig = 'type.sidebandConfig';
export const typeSidebandData = 'type.sidebandData';
export const typeSlidingWindowConfig = 'type.slidingWindowConfig';
export const typeDeltaMarkersConfig = 'type.deltaMarkersConfig';
export const typeDeltaMarkersLockedData = 'type.deltaMarkersLockedData';
export const typeConfigData = 'type.configData';
export const typeExtremesChanged = 'type.extremesChanged';
export const typeResetChartData = 'type.resetChartData';
export const typeChartErrorData = 'type.chartErrorData';
export const typeFrequencyUnitChange = 'type.frequencyUnitChange';
export const typeValueTypeChange = 'type.valueTypeChange';
export const typeSpeedHzChange = 'type.speedHzChange';
export const typeMarkNarrowband = 'type.markNarrowband';
export const typeYAxisScale = 'type.yAxisScale';
export const typeInitialYAxisScale = 'type.initialYAxisScale';
export const typeTwoFingerGestureStatus = 'type.twoFingerGestureStatus';

// The trend lines' page speaks these beside some of those above.
export const typeTrendlineChartData = 'type.trendlineChartData';
export const typeTrendlineChartErrorData = 'type.trendlineChartError';
export const typeTrendlinePointClickData = 'type.trendlinePointClickData';
export const typeTraceChartDataLoading = 'type.traceChartDataLoading';
export const typeTraceChartDataUpdated = 'type.traceChartDataUpdated';
export const typeTrendlineChartUpdating = 'type.trendlineChartUpdating';
export const typeTrendlineChartUpdated = 'type.trendlineChartUpdated';
export const typeLegendHeightChange = 'type.typeLegendHeightChange';

/** Followed by the number of the log level. */
export const consoleTypePrefix = 'console.';

/** The browser event inside the page by which the app's messages arrive. */
export const chartPageEvent = 'rn-web-bridge';
