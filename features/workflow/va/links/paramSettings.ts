// What the parameters of a link, or of another screen, mean for settings and charts.
import { DomainType } from '@/core/config/enums';
import type { StoreAction } from '@/core/reducer';
import { getRangeBoundNumber, toSafeNumber } from '@/core/utils/numbers';
import {
  defaultODR,
  type FrequencyUnit,
  maxHarmonicsCount,
  maxPeakCount,
  minHarmonicsCount,
  minPeakCount,
  type ValueType,
} from '../constants';
import { VAMasterControllerActions } from '../controller/actions';
import type { VASelectedEvent } from '../types';
import { kindOf, type VASource } from '../vaSource';
import { extractNBDPIDListFromMarkNBKeys } from './sensorKeys';
import type { VANavigationParams } from './types';

const { modifyVASetting, setRouteParamVASetting } = VAMasterControllerActions;

type Given = string | number | undefined;

/** Links may carry empty values. */
const isGiven = (value: Given): value is string | number => Boolean(value);
/**
 * Unlike isGiven, lets 0 and the empty text through, for values where 0 means something, such as a
 * lower zoom limit or a skip count.
 */
const isPresent = (value: Given): value is string | number => value !== undefined && value !== null;

/**
 * The keys are in lower case because the value is lowered before the lookup: Peak_to_Peak from a
 * link is found as peak_to_peak.
 */
const valueTypeNames: Readonly<Record<string, ValueType>> = { rms: 'RMS', peak_to_peak: 'Peak-to-Peak' };
/**
 * Hz needs no entry, as it is what an unlisted name falls back to.
 */
const frequencyNames: Readonly<Record<string, FrequencyUnit>> = { cpm: 'CPM', orders: 'Orders', order: 'Orders' };

const lowerCase = (value: string | number) => String(value).toLowerCase();

/**
 * An id that reads as 0 becomes null, meaning no event or no device. The narrowband id stays a
 * text, which may be empty.
 */
const eventDetails = (eventId: Given, deviceId: Given, nbDPID: string): Omit<VASelectedEvent, 'speedHz'> => ({
  eventID: toSafeNumber(eventId) || null,
  deviceID: toSafeNumber(deviceId) || null,
  nbDPID,
});

const unitSettings = (params: VANavigationParams): StoreAction[] => {
  const { fftDomainType, amplitude } = params;
  // An empty frequencyUnit counts as absent, so that unit, the second name for the same setting,
  // can step in.
  const frequencyUnit = isGiven(params.frequencyUnit) ? params.frequencyUnit : params.unit;
  const actions: StoreAction[] = [];
  if (isGiven(fftDomainType)) {
    // Matches the exact text "time"; any other given value, "Time" included, means frequency.
    const domain = fftDomainType === 'time' ? DomainType.TIME : DomainType.FREQUENCY;
    actions.push(modifyVASetting('selectedDomain', domain));
  }
  if (isGiven(amplitude)) {
    actions.push(modifyVASetting('valueType', valueTypeNames[lowerCase(amplitude)] ?? 'Peak'));
  }
  if (isGiven(frequencyUnit)) {
    actions.push(modifyVASetting('frequencyUnit', frequencyNames[lowerCase(frequencyUnit)] ?? 'Hz'));
  }
  return actions;
};

const eventSettings = (params: VANavigationParams, vaSource: VASource): StoreAction[] => {
  const { nbDpid, eventId, deviceId, odr, markNBKeys } = params;
  const actions: StoreAction[] = [];
  if (isGiven(nbDpid)) {
    // 7_200 splits into device 7 and data point 200. Without an underscore the data point is an
    // empty text, not undefined.
    const [device, dpid = ''] = String(nbDpid).split('_');
    actions.push(setRouteParamVASetting('selectedNBDPID', dpid));
    if (isGiven(eventId)) {
      actions.push(setRouteParamVASetting('selectedEventDetails', eventDetails(eventId, device, dpid)));
    }
  }
  // Where the analysis is chosen by device, the event may come with a separate deviceId instead of
  // a narrowband. This entry stands after the one above, so in a list applied in order it is the
  // one that remains. An eventId with neither companion sets nothing.
  if (isGiven(eventId) && isGiven(deviceId) && kindOf(vaSource).choice === 'device') {
    actions.push(setRouteParamVASetting('selectedEventDetails', eventDetails(eventId, deviceId, '')));
  }
  // A rate that is given but can't be read falls back to the default; one that isn't given leaves
  // the setting alone.
  if (isGiven(odr)) actions.push(modifyVASetting('selectedODR', toSafeNumber(odr) || defaultODR));
  if (isGiven(markNBKeys)) {
    actions.push(setRouteParamVASetting('markNBdpidList', extractNBDPIDListFromMarkNBKeys(String(markNBKeys))));
  }
  return actions;
};

const rangeSettings = (params: VANavigationParams): StoreAction[] => {
  // startts goes before start, and endts before end. The text "0" isn't empty, so it counts as
  // given and doesn't fall back to the second name, but it then reads as 0 and drops the range.
  // Both ends are needed.
  const startTS = toSafeNumber(isGiven(params.startts) ? params.startts : params.start);
  const endTS = toSafeNumber(isGiven(params.endts) ? params.endts : params.end);
  return startTS && endTS ? [modifyVASetting('dateTimeRange', { startTS, endTS })] : [];
};

const searchSettings = (params: VANavigationParams): StoreAction[] => {
  const actions: StoreAction[] = [];
  // A missing, unreadable or zero count sets nothing, whereas a positive one is moved into the
  // allowed range: 2 becomes 5 and 100 becomes 64.
  const peakCount = toSafeNumber(params.peakCount);
  if (peakCount > 0) {
    actions.push(setRouteParamVASetting('peakCount', getRangeBoundNumber(peakCount, minPeakCount, maxPeakCount)));
  }
  const [harmonicsCount, freqHz1x] = [toSafeNumber(params.harmonicsCount), toSafeNumber(params.harmonicsx)];
  // Both the count and the base frequency must be positive. The index and the key are optional and
  // default to 0 and an empty text, so 8 harmonics at 12.5 Hz are enough.
  if (harmonicsCount > 0 && freqHz1x > 0) {
    const count = getRangeBoundNumber(harmonicsCount, minHarmonicsCount, maxHarmonicsCount);
    const firstIndex = toSafeNumber(params.harmonicsFirstIndex);
    const sensorKey = String(params.harmonicsSpectrumKey ?? '');
    actions.push(setRouteParamVASetting('harmonicsConfig', { count, freqHz1x, firstIndex, sensorKey }));
  }
  const [middleSidebandHzX, sidebandDelta] = [
    toSafeNumber(params.middleSidebandHzX),
    toSafeNumber(params.sidebandDelta),
  ];
  if (middleSidebandHzX > 0 && sidebandDelta > 0 && isGiven(params.sidebandSeriesId)) {
    const sidebandSeriesId = String(params.sidebandSeriesId);
    // A link carries a sideband only if it was enabled and locked when shared, so it opens that
    // way, with the carrier locked too.
    const locks = { isEnabled: true, isCFLocked: true, isSBLocked: true };
    actions.push(
      setRouteParamVASetting('sidebandConfig', { middleSidebandHzX, sidebandDelta, sidebandSeriesId, ...locks }),
    );
  }
  return actions;
};

const viewSettings = (params: VANavigationParams): StoreAction[] => {
  const actions: StoreAction[] = [];
  const [minimum, maximum] = String(params.fftChartScaleYaxis ?? '').split('_');
  // Tests the texts, not the numbers, so a bound of "0" is accepted. "-5_20" gives -5 and 20,
  // while a lone "5" has no maximum and is ignored.
  if (minimum && maximum) {
    const scale = { minYValue: toSafeNumber(minimum), maxYValue: toSafeNumber(maximum) };
    actions.push(setRouteParamVASetting('manualYAxisConfig', scale));
  }
  const { fftFMinZoomHz, fftFMaxZoomHz, deltaMarkersInitialTS, deltaMarkersFinalTS, liveModePointTSms } = params;
  // Only presence counts: an empty lower limit with an upper one of 500 gives 0 to 500 Hz.
  if (isPresent(fftFMinZoomHz) && isPresent(fftFMaxZoomHz)) {
    const limits = { fMinHz: toSafeNumber(fftFMinZoomHz), fMaxHz: toSafeNumber(fftFMaxZoomHz) };
    actions.push(setRouteParamVASetting('fftFreqLimitConfig', limits));
  }
  const lists = ['legendVisibleEventDataSeriesSensorKeys', 'legendVisibleTrendlineSeriesNBDpidKeys'] as const;
  for (const key of lists) {
    // Undoes the commas with which listKey joined the keys; an empty value is skipped, as it would
    // otherwise become a list with one empty key.
    if (isGiven(params[key])) actions.push(setRouteParamVASetting(key, String(params[key]).split(',')));
  }
  if (isPresent(deltaMarkersInitialTS) && isPresent(deltaMarkersFinalTS)) {
    const markers = { initialTS: toSafeNumber(deltaMarkersInitialTS), finalTS: toSafeNumber(deltaMarkersFinalTS) };
    actions.push(setRouteParamVASetting('deltaMarkersData', markers));
  }
  // Passed on as it came, without being turned into a number.
  if (isPresent(liveModePointTSms)) {
    actions.push(setRouteParamVASetting('liveModePointTSms', liveModePointTSms));
  }
  return actions;
};

/** Everything that needs no answer from anywhere. */
export const settingsFromParams = (params: VANavigationParams, vaSource: VASource): StoreAction[] => [
  ...unitSettings(params),
  ...eventSettings(params, vaSource),
  ...rangeSettings(params),
  ...searchSettings(params),
  ...viewSettings(params),
];

/**
 * Stands apart from settingsFromParams, so a caller that opens a waterfall has to ask for it as
 * well. A skip count of 0 is a real choice, so only a missing count leaves its setting untouched.
 */
export const waterfallCounts = ({ eventCount, skipCount }: VANavigationParams): StoreAction[] => [
  ...(isPresent(eventCount) ? [modifyVASetting('maxWaterfallEventCount', toSafeNumber(eventCount))] : []),
  ...(isPresent(skipCount) ? [modifyVASetting('skipWaterfallEventCount', toSafeNumber(skipCount))] : []),
];
