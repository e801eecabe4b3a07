// Limits, units and texts of the analysis.

/** How the actions of all its requests begin. */
export const requestPrefix = 'FEATURES/WORKFLOW/';

/**
 * The union type below is derived from this list, so a unit added here is part of the type at
 * once. `as const` is what keeps the single texts; without it the type would be any string.
 */
export const frequencyUnits = ['Hz', 'CPM', 'Orders'] as const;
export type FrequencyUnit = (typeof frequencyUnits)[number];

export const valueTypes = ['Peak', 'RMS', 'Peak-to-Peak'] as const;
export type ValueType = (typeof valueTypes)[number];

export const ipsYAxisUnit = 'inches/second';
export const defaultWaterfallYAxisUnit = ipsYAxisUnit;
/**
 * Typed as plain strings, so that `includes` takes any unit, not just the two listed.
 */
export const waterfallYAxisUnits: readonly string[] = [defaultWaterfallYAxisUnit, 'G'];
/** Live readings come as accelerations. */
export const liveOfflineVAYAxisUnit = 'G';

export const maxSensorNum = 6;
export const maxAddTraceNum = 3;
/** Preferred where a sensor offers it. */
export const defaultODR = 3200;
export const freqValueDecimalPrecision = 2;

export const minPeakCount = 5;
export const maxPeakCount = 64;
export const minHarmonicsCount = 5;
export const maxHarmonicsCount = 64;

/**
 * The default must stay between the two limits below, as 20 does between 2 and 30.
 */
export const defaultWaterfallEventCount = 20;
export const defaultMinWaterfallEventCount = 2;
export const defaultMaxWaterfallEventCount = 30;

// Days.
export const vaTrendlineMaxDayRange = 90;
export const taWaterfallMaxDayRange = 30;
/**
 * As long as the longest range of the trendline. The waterfall's default of 10 days leaves room up
 * to its 30.
 */
export const defaultDateRangeVA = 90;
export const defaultDateRangeTAWaterfall = 10;
export const defaultDateRangeTAOrbitPlot = 30;

export const disabledVASettingOpacity = 0.2;
export const topViewChartHorizontalMargin = 8;

export const nbUnavailalbeText = 'Narrowbands not available';
export const nbFetchFailedDefaultError = 'Narrowband fetch failure';
export const userUnitsUnavailalbeText = 'User units not available';
export const addTraceUnavailalbeText = 'Traces not available';
export const waterfallEventsUnavailalbeText = 'Events not available';
export const waterfallEventsFetchFailedDefaultError = 'Waterfall events fetch failure';
export const waterfallNoEventsFoundError = 'No events found';
export const waterfallNoEventsSelectedError = 'No events selected';
export const noDataAvailableError = 'No data available.';
