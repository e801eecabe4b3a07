// A new chart: the data in their stored units, and the tools as a shared view had them.
import type { AllSensorData, FreqLimit, PlotPoint } from '@/components/webview/contracts/analysis';
import { DomainType } from '@/core/config/enums';
import { getConvertedFreqValue, getConvertedVAValueTypeData, getShortUnitText } from '@/core/signal/units';
import { toSafeNumber } from '@/core/utils/numbers';
import { compareStringToArrayOfStrings } from '@/core/utils/text';
import type { Point } from '../../charts/thinning';
import { scaled } from './display';
import { moveAlong, placeMarkers, placeWindows, tellMarkers } from './timeTools';
import { applyHarmonics, applySidebands, applyYScale, type Post } from './tools';
import type { PageState, Series } from './types';

const isKeyShown = (key: string, keys: readonly string[]): boolean =>
  keys.length === 0 || compareStringToArrayOfStrings(key, keys, '_');

const stored = (points: readonly PlotPoint[], data: AllSensorData): readonly Point[] => {
  const { currentValueFrequencyUnit, currentValueType, selectedEventSpeedHz, currentDomainType } = data;
  const toHz =
    currentDomainType === DomainType.TIME
      ? 1
      : getConvertedFreqValue(1, currentValueFrequencyUnit, 'Hz', { appliedHz: selectedEventSpeedHz });
  return scaled(points as readonly Point[], toHz, getConvertedVAValueTypeData(1, currentValueType, 'Peak'));
};

const seriesOf = (data: AllSensorData): Series[] => {
  const keys = data.selectedSeriesSensorKeys ?? [];
  return data.sensorNameArray.map((name, index) => {
    const key = data.sensorKeys?.[index] ?? '';
    if (keys.length > 0) {
      console.debug('Handling visibility for series name: ', name);
      console.debug('Handling visibility for series sensor key: ', key);
    }
    return {
      name,
      colour: data.sensorColorArray[index] ?? '',
      key,
      points: stored(data.plotDataArray[index] ?? [], data),
      isShown: isKeyShown(key, keys),
    };
  });
};

/** How far the last spectrum reached. A waveform may have followed it. */
const spectrumEndOf = ({ domain, series, spectrumEndHz }: PageState): number => {
  const ends = series.flatMap(({ points, isShown }) => (isShown ? (points.at(-1)?.[0] ?? []) : []));
  return domain === DomainType.FREQUENCY && ends.length > 0 ? Math.max(...ends) : spectrumEndHz;
};

/**
 * The stretch with which the next chart opens. If the user saw the whole spectrum, the next one is shown as a whole
 * too, even if it is longer.
 */
const openingLimit = (limit: FreqLimit | undefined, { spectrumEndHz }: PageState): FreqLimit | null => {
  if (!limit) return null;
  // The app returns the limit rounded, so the end of the spectrum is rounded too.
  const isWhole = limit.fMinHz <= 0 && limit.fMaxHz >= toSafeNumber(spectrumEndHz, 4);
  return isWhole ? null : limit;
};

const withSpectrumTools = (chart: PageState, data: AllSensorData, post: Post): PageState => {
  const { peakCount, fftFreqLimit, harmonicsData, sidebandData, manualYAxisScaleData } = data;
  let state: PageState = { ...chart, peakLimit: openingLimit(fftFreqLimit, chart) };
  if (peakCount !== undefined || fftFreqLimit) {
    const count = peakCount ?? 0;
    console.info(`Applying peak search count from bookmark: ${count}`);
    state = { ...state, peaks: { isOn: count > 0, count } };
  }
  if (harmonicsData) {
    const isOn = harmonicsData.count > 0;
    const config = { isEnabled: isOn, isLocked: isOn, count: harmonicsData.count };
    state = applyHarmonics(state, config, post, harmonicsData.freqHz1x);
  } else if (state.harmonics.isOn && state.harmonics.firstHz <= 0) {
    // The harmonics were switched on before there was a spectrum to place them on. So may the sidebands be.
    const { isLocked, count } = state.harmonics;
    state = applyHarmonics(state, { isEnabled: true, isLocked, count }, post);
  }
  if (sidebandData) {
    const { middleSidebandHzX: carrierHz, sidebandDelta, isEnabled, isCFLocked, isSBLocked } = sidebandData;
    const touchedKey = sidebandData.sidebandSeriesId || state.touchedKey;
    const places = { carrierHz, lowerHz: carrierHz - sidebandDelta, upperHz: carrierHz + sidebandDelta };
    state = { ...state, touchedKey, sidebands: { ...places, isEnabled, isCFLocked, isSBLocked } };
  } else if (state.sidebands.isEnabled && state.sidebands.carrierHz < 0) {
    state = applySidebands(state, state.sidebands, post);
  }
  if (manualYAxisScaleData) {
    const scale = { isManualYAxisEnabled: true, ...manualYAxisScaleData };
    state = applyYScale(state, scale);
  }
  return state;
};

const withTimeTools = (chart: PageState, data: AllSensorData, post: Post): PageState => {
  const { slidingWindowConfig, deltaMarkersLockedData: told } = data;
  const { isOn, isInitialLocked, isFinalLocked, initialTS, finalTS } = chart.markers;
  // The app sends back the places that this page reported. If they differ from ours, they come from a shared view.
  const isShared = told !== undefined && (told.initialTS !== initialTS || told.finalTS !== finalTS);
  const isLocked = told !== undefined;
  const markers = {
    isEnabled: isOn || isLocked,
    initialLocked: isInitialLocked || isLocked,
    finalLocked: isFinalLocked || isLocked,
  };
  const windows = { isEnabled: slidingWindowConfig?.isEnabled ?? false, count: slidingWindowConfig?.count ?? 0 };
  const state = placeMarkers(placeWindows(moveAlong(chart), windows), markers, isShared ? told : undefined);
  if (state.markers.initialTS !== told?.initialTS || state.markers.finalTS !== told.finalTS) tellMarkers(state, post);
  return state;
};

export const buildChart = (before: PageState, message: AllSensorData, post: Post): PageState => {
  const unit = getShortUnitText(message.unit);
  // A range of amplitudes that the user has set means nothing in another unit.
  const isOtherUnit = before.unit !== '' && before.unit !== unit;
  const data = isOtherUnit ? { ...message, manualYAxisScaleData: undefined } : message;
  const series = seriesOf(data);
  const lastWithData = series.findLast(({ points }) => points.length > 0);
  const state: PageState = {
    ...before,
    content: 'chart',
    errorText: '',
    domain: data.currentDomainType,
    isForceBoostEnabled: data.isForceBoostEnabled ?? false,
    isToolTipLarge: data.toolTipSize === 'large',
    series,
    unit,
    timeBase: { startUs: lastWithData?.points[0]?.[0] ?? 0, unit: data.timeUnit, decimals: data.decimalScale },
    frequencyUnit: data.targetFrequencyUnit,
    speedHz: data.selectedEventSpeedHz,
    valueType: data.targetValueType,
    bands: data.nbPlotData,
    // As long as the user's range holds, it comes with the data.
    yRange: null,
    touched: null,
    // A stretch of frequencies would leave nothing of a waveform.
    peakLimit: null,
    spectrumEndHz: spectrumEndOf(before),
  };
  return (state.domain === DomainType.TIME ? withTimeTools : withSpectrumTools)(state, data, post);
};
