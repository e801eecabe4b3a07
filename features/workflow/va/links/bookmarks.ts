// Links that open an analysis on another phone, or in the web portal, as it was shared.
import { DomainType } from '@/core/config/enums';
import { settings as deployment } from '@/core/config/settings';
import { isSameId } from '../sensors/deviceEntries';
import type { VASettings } from '../types';
import { getMarkNBKeys, getSensorKeys } from './sensorKeys';

/** What the charts screen and its pages last reported. */
export interface ChartAnalysisState {
  isPeakSearchEnabled: boolean;
  peakCount: number;
  fftFreqLimit?: { fMinHz?: number | null; fMaxHz?: number | null } | null;
  isHarmonicsEnabled: boolean;
  isHarmonicsLocked: boolean;
  harmonicsCount: number;
  current1xHarmonicsConfig?: { freqHz: number; pointIndex: number; sensorKey: string } | null;
  isSidebandEnabled: boolean;
  isCarrierFreqLocked: boolean;
  isSidebandLocked: boolean;
  currentSidebandConfig?: { middleSidebandHzX: number; sidebandDelta: number; sidebandSeriesId: string } | null;
  isManualYAxisEnabled: boolean;
  minYValue: number;
  maxYValue: number;
  selectedEventDataSeriesSensorKeys: readonly string[];
  selectedTrendlineSeriesNBDpidKeys: readonly string[];
}

type Value = string | number | null | undefined;
/** In the order in which they stand in the link. */
type Query = Record<string, Value>;

/**
 * Escapes the values but not the keys. Null and undefined become an empty text while their key
 * stays, so a waterfall link without a sensor still holds "deviceId=".
 */
const encoded = (query: Query): Query =>
  Object.fromEntries(Object.entries(query).map(([key, value]) => [key, encodeURIComponent(value ?? '')]));

/**
 * Joins the pairs as they stand, so a value that may hold reserved characters must have gone
 * through encoded once before; a second pass would escape its percent signs again. The path has to
 * bring its own question mark.
 */
const linkTo = (slug: string, path: string, query: Query): string => {
  const text = Object.entries(query)
    .map(([key, value]) => `${key}=${value}`)
    .join('&');
  return `${deployment.BASE_PATH}${slug}/app/workflow/${path}${text}`;
};

/** The key also names the trendline, for which another narrowband may have been chosen since the event was picked. */
const eventKey = ({ selectedEvent: { deviceID, nbDPID }, selectedNarrowband }: VASettings): string => {
  // Empty when no narrowband is chosen or it holds nothing for the event's device; the event then
  // keeps its own id. With the event at 7 and 201, a band with 200 and 201 gives 7_201, whereas
  // one with 300 and 301 gives 7_300, its first.
  const dpids = selectedNarrowband?.deviceNBDataMap[String(deviceID)]?.dpids ?? [];
  const isShown = dpids.length === 0 || dpids.some(dpid => isSameId(dpid, nbDPID));
  return `${deviceID}_${isShown ? nbDPID : dpids[0]}`;
};

/**
 * Writes both event keys or neither. An id of 0 or an empty nbDPID counts as missing, and the rest
 * of the link is still built.
 */
const eventKeys = (settings: VASettings): Query => {
  const { eventID, deviceID, nbDPID } = settings.selectedEvent;
  if (eventID && deviceID && nbDPID) return encoded({ nbDpid: eventKey(settings), eventId: eventID });
  console.warn(
    'Not adding nbDpid in the bookmark URL as the trendline source graph might     not be loaded completely',
  );
  return {};
};

/**
 * When the marks yield no keys, the link says so with checkednb=false rather than staying silent.
 */
const markKeys = ({ selectedMarkNarrowbands }: VASettings): Query => {
  const keys = getMarkNBKeys(selectedMarkNarrowbands);
  return keys ? encoded({ markNBKeys: keys }) : { checkednb: 'false' };
};

/**
 * Harmonics go into the link only while they are both enabled and locked, and only as a whole
 * group.
 */
const harmonicsKeys = (chart: ChartAnalysisState): Query => {
  const config = chart.current1xHarmonicsConfig;
  if (!chart.isHarmonicsEnabled || !chart.isHarmonicsLocked || !config) return {};
  const { freqHz, pointIndex, sensorKey } = config;
  // A frequency or an index of 0 counts as missing here, just like an empty key, and drops the
  // group, including its count.
  if (!freqHz || !pointIndex || !sensorKey) {
    console.info(`Not bookmarking harmonics: ${freqHz} Hz at ${pointIndex} of "${sensorKey}"`);
    return {};
  }
  return {
    harmonicsx: freqHz,
    harmonicsFirstIndex: pointIndex,
    harmonicsCount: chart.harmonicsCount,
    harmonicsSpectrumKey: sensorKey,
  };
};

/**
 * Follows the same rule as the harmonics: enabled, locked and complete, or nothing at all. A
 * middle frequency or a delta of 0 counts as incomplete.
 */
const sidebandKeys = (chart: ChartAnalysisState): Query => {
  const config = chart.currentSidebandConfig;
  const isFixed = chart.isSidebandEnabled && chart.isSidebandLocked;
  if (!isFixed || !config?.middleSidebandHzX || !config.sidebandDelta || !config.sidebandSeriesId) return {};
  const { middleSidebandHzX, sidebandDelta, sidebandSeriesId } = config;
  return { middleSidebandHzX, sidebandDelta, sidebandSeriesId };
};

/**
 * The underscore parts the two bounds because a minus sign may belong to either: -5 and 20 become
 * -5_20, which the reader splits at the underscore.
 */
const scaleKeys = ({ isManualYAxisEnabled, minYValue, maxYValue }: ChartAnalysisState): Query =>
  isManualYAxisEnabled ? { fftChartScaleYaxis: `${minYValue}_${maxYValue}` } : {};

/**
 * Compares with null instead of testing for truth, so a lower limit of 0 Hz stays in the link.
 * Both limits are needed.
 */
const zoomKeys = ({ fftFreqLimit }: ChartAnalysisState): Query =>
  fftFreqLimit?.fMinHz == null || fftFreqLimit.fMaxHz == null
    ? {}
    : { fftFMinZoomHz: fftFreqLimit.fMinHz, fftFMaxZoomHz: fftFreqLimit.fMaxHz };

/**
 * Joins with commas, which encoded then turns into %2C; an empty list leaves its key out entirely.
 * The result is already escaped and must not be encoded again.
 */
const listKey = (key: string, values: readonly string[]): Query =>
  values.length > 0 ? encoded({ [key]: values.join() }) : {};

const rangeKeys = ({ dateTimeRange }: VASettings): Query => ({
  startts: dateTimeRange.startTS,
  endts: dateTimeRange.endTS,
});

/**
 * A domain without an entry here gives undefined, which encoded writes as an empty value.
 */
const domainNames: Readonly<Record<number, string>> = {
  [DomainType.TIME]: 'time',
  [DomainType.FREQUENCY]: 'frequency',
};

interface LockedMarkers {
  deltaMarkersLockedData?: { initialTS: number; finalTS: number } | null;
}

/**
 * The order of the spreads is the order in the link. Spreading false, null or undefined adds
 * nothing, which is why the peak count and the markers can stand behind a bare condition. Dashes
 * in the value type become underscores, so Peak-to-Peak leaves as Peak_to_Peak, and
 * paramSettings.ts finds it again in lower case. The traces pass as a single text that is joined
 * already, wrapped in a list so that listKey can drop them when none are selected.
 */
export const getBookmarkFromVASettings = (
  slug: string,
  settings: VASettings,
  chart: ChartAnalysisState,
  { deltaMarkersLockedData: markers }: LockedMarkers,
): string =>
  linkTo(slug, 'vibration-analysis?', {
    ...encoded({
      fftDomainType: domainNames[settings.selectedDomain],
      amplitude: settings.valueType.replaceAll('-', '_'),
      motionUnit: settings.yAxisUnit,
      frequencyUnit: settings.frequencyUnit,
      sensorKeys: getSensorKeys(settings.selectedSensors),
    }),
    ...eventKeys(settings),
    ...encoded({ odr: settings.selectedODR }),
    ...markKeys(settings),
    ...rangeKeys(settings),
    ...(chart.isPeakSearchEnabled && { peakCount: chart.peakCount }),
    ...harmonicsKeys(chart),
    ...sidebandKeys(chart),
    ...scaleKeys(chart),
    ...listKey('trace', settings.selectedTraces.length > 0 ? [getSensorKeys(settings.selectedTraces)] : []),
    ...zoomKeys(chart),
    ...listKey('legendVisibleEventDataSeriesSensorKeys', chart.selectedEventDataSeriesSensorKeys),
    ...listKey('legendVisibleTrendlineSeriesNBDpidKeys', chart.selectedTrendlineSeriesNBDpidKeys),
    ...(markers && encoded({ deltaMarkersInitialTS: markers.initialTS, deltaMarkersFinalTS: markers.finalTS })),
  });

/** Leaves out what hasn't been chosen. */
const chosen = (query: Query): Query =>
  encoded(Object.fromEntries(Object.entries(query).filter(([, value]) => value != null && value !== '')));

/**
 * Only the first selected sensor names the device; without one, deviceId and deviceName stay in
 * the link with empty values. The rate, event and data point are left out when null or empty, so a
 * null rate yields no odr key.
 */
export const getOrbitPlotBookmarkURL = (slug: string, settings: VASettings): string =>
  linkTo(slug, 'trend-analysis?', {
    trendType: 'orbitPlot',
    ...encoded({
      deviceId: settings.selectedSensors[0]?.deviceID,
      deviceName: settings.selectedSensors[0]?.deviceName,
    }),
    ...rangeKeys(settings),
    ...chosen({
      odr: settings.selectedODR,
      eventId: settings.selectedEvent.eventID,
      datapointId: settings.selectedOrbitPlotDP?.dpid,
    }),
  });

/**
 * Takes the device from the first sensor as the orbit link does, but without its name. The unit
 * and both counts are always written, a skip count of 0 included, while the data point and motion
 * unit appear only when chosen.
 */
export const getWaterfallChartBookmarkURL = (slug: string, settings: VASettings): string =>
  linkTo(slug, 'trend-analysis?', {
    trendType: 'waterfall',
    ...encoded({ deviceId: settings.selectedSensors[0]?.deviceID }),
    ...rangeKeys(settings),
    ...chosen({ datapointId: settings.selectedSensorDatapoint?.dpid }),
    ...encoded({
      frequencyUnit: settings.frequencyUnit,
      eventCount: settings.maxWaterfallEventCount,
      skipCount: settings.skipWaterfallEventCount,
    }),
    ...chosen({ motionUnit: settings.yAxisUnit }),
  });
