// The kinds of analysis, by where they take their data from. What each of them has is said here once: screens and
// workflows read it instead of comparing kinds, and a new kind doesn't compile before all of it is said.
import { defaultDateRangeTAOrbitPlot, defaultDateRangeTAWaterfall, defaultDateRangeVA } from './constants';

export enum VASource {
  CLOUD_ONLY,
  /** A live reading that was sent to the cloud first. */
  LIVE_PROVISIONED_KORVI_ONLINE_MODE,
  LIVE_PROVISIONED_KORVI_OFFLINE_MODE,
  LIVE_UNPROVISIONED_KORVI,
  LIVE_KORVI_SLUG_NOT_FOUND,
  LIVE_KORVI_USER_LOGGED_OUT,
  LIVE_KORVI_TEST_MODE,
  ORBIT_PLOT,
  WATERFALL_CHART,
}

export interface AnalysisKind {
  /** How texts call it, and the workflow to which it belongs. */
  name: string;
  workflow: 'Vibration Analysis' | 'Trends Analysis';
  screen: 'VAChartsScreen' | 'TAWaterfallChartsScreen' | 'TAOrbitPlotScreen';
  /** What has to be known when it begins. */
  needs: 'nothing' | 'organisation' | 'sensors';
  /** What the user chooses to look at: sensors of any devices, one device, or one datapoint of a device. */
  choice: 'sensors' | 'device' | 'datapoint';
  /** The chart that shows first whether a choice has data. */
  firstChart: 'trendlineState' | 'waterfallDataState';
  /** How its trendline looks; null where there is none. */
  trendline: 'va' | 'orbit_plot' | null;
  /** How many days back it begins. */
  days: number;
  /** Who remembers the unit of amplitudes that the user chooses. */
  unitKeeper: 'cloud' | 'phone' | 'nobody';
  /** What a live reading calls its device. Then nothing comes from the cloud: the phone computes every chart from it. */
  liveDevice: string | null;
}

const ofCloud: AnalysisKind = {
  name: 'vibration analysis',
  workflow: 'Vibration Analysis',
  screen: 'VAChartsScreen',
  needs: 'sensors',
  choice: 'sensors',
  firstChart: 'trendlineState',
  trendline: 'va',
  days: defaultDateRangeVA,
  unitKeeper: 'cloud',
  liveDevice: null,
};

const ofReading = (liveDevice: string): AnalysisKind => ({
  ...ofCloud,
  needs: 'nothing',
  unitKeeper: 'nobody',
  liveDevice,
});

const kinds: Readonly<Record<VASource, AnalysisKind>> = {
  [VASource.CLOUD_ONLY]: ofCloud,
  [VASource.LIVE_PROVISIONED_KORVI_ONLINE_MODE]: ofCloud,
  [VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE]: { ...ofReading('Live provisioned device'), needs: 'organisation' },
  [VASource.LIVE_UNPROVISIONED_KORVI]: ofReading('Unprovisioned device'),
  [VASource.LIVE_KORVI_SLUG_NOT_FOUND]: ofReading('Unknown device'),
  [VASource.LIVE_KORVI_USER_LOGGED_OUT]: ofReading('Unknown device'),
  // Test mode reads no vibration energy, of which a trendline is made.
  [VASource.LIVE_KORVI_TEST_MODE]: { ...ofReading('Test mode device'), trendline: null },
  [VASource.ORBIT_PLOT]: {
    name: 'orbit plot',
    workflow: 'Trends Analysis',
    screen: 'TAOrbitPlotScreen',
    needs: 'sensors',
    choice: 'device',
    firstChart: 'trendlineState',
    trendline: 'orbit_plot',
    days: defaultDateRangeTAOrbitPlot,
    unitKeeper: 'nobody',
    liveDevice: null,
  },
  [VASource.WATERFALL_CHART]: {
    name: 'waterfall chart',
    workflow: 'Trends Analysis',
    screen: 'TAWaterfallChartsScreen',
    needs: 'sensors',
    choice: 'datapoint',
    firstChart: 'waterfallDataState',
    trendline: null,
    days: defaultDateRangeTAWaterfall,
    unitKeeper: 'phone',
    liveDevice: null,
  },
};

const notBegun: AnalysisKind = { ...ofCloud, name: 'workflow analysis' };

export const kindOf = (source: VASource | null | undefined): AnalysisKind =>
  source == null ? notBegun : kinds[source];

export const isOffline = (source: VASource | null | undefined): boolean => kindOf(source).liveDevice !== null;
