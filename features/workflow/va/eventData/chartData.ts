// The record that spectra and waveforms are drawn from.
import { VTBugsnag } from '@/core/logging/bugsnag';
import { getTrimmedSensorName } from '@/core/signal/sensorTables';
import { calculateCrestFactor, calculateKurtosis } from '@/core/signal/statistics';
import { removeCommonPrefixFromStrArray } from '@/core/utils/text';
import type { VAEventChartData } from '../chartTypes';
import { liveModeDeviceId } from '../liveMode';
import type { EventDataAnswer } from '../requests/eventData';
import type { TimeDomainAnswer } from '../requests/timeDomainData';
import { nextColour, type SeriesCounter } from '../trendline/series';
import type { LooseId, VASelectedEvent, VASensorListEntry } from '../types';

/** Joins the series of several devices. */
export const joinEventCharts = (charts: readonly VAEventChartData[]): VAEventChartData => ({
  plotDataArray: charts.flatMap(chart => chart.plotDataArray),
  sensorNameArray: charts.flatMap(chart => chart.sensorNameArray),
  sensorColorArray: charts.flatMap(chart => chart.sensorColorArray),
  sensorKeys: charts.flatMap(chart => chart.sensorKeys),
});

/** A sensor keeps its key whichever of its rates is shown. */
const getMatchingAxisAllIds = (dpid: number, sensors: readonly VASensorListEntry[]): string => {
  // The ids of all the sensor's rates form the key: with dpids 11 and 12, asking for either gives
  // '11_12'. If no sensor owns the id, the result is empty.
  const owner = sensors.find(({ dpids }) => dpids.some(({ id }) => id === dpid));
  return owner?.dpids.map(({ id }) => id).join('_') ?? '';
};

/**
 * Both kinds of answer hold a record from dpid to series, and a missing tda gives no series. The
 * four arrays run in parallel, so one index means the same series in each, which statisticsOf
 * relies on. For device 61 and the series '12' of a sensor with dpids 11 and 12, the key is
 * '61_11_12'.
 */
export const transformEventOrTimeDomainDataToChartData = (
  answer: EventDataAnswer | TimeDomainAnswer,
  deviceID: LooseId,
  counter: SeriesCounter,
  sensors: readonly VASensorListEntry[],
): VAEventChartData => {
  const series = Object.entries('event_data' in answer ? answer.event_data : (answer.tda ?? {}));
  const names = series.map(([, { raw_dp_name }]) => getTrimmedSensorName(raw_dp_name));
  return {
    plotDataArray: series.map(([, { data }]) => data),
    sensorNameArray: names.map(name => `${answer.device_name} - ${name}`),
    sensorColorArray: names.map(name => nextColour(counter, name)),
    sensorKeys: series.map(([dpid]) => `${deviceID}_${getMatchingAxisAllIds(Number(dpid), sensors)}`),
  };
};

const statisticsOf = ({ plotDataArray, sensorKeys, sensorNameArray }: VAEventChartData, deviceID: number | null) => {
  // The underscore after the id matters: without it, device 6 would also match '61_11_12'. With no
  // device, no place is left and both maps stay empty.
  const places = [...sensorKeys.keys()].filter(
    place => deviceID !== null && sensorKeys[place]?.startsWith(`${deviceID}_`),
  );
  // The prefix is sought among this device's names only, so other devices in a joined chart have
  // no influence on it. The shortened names follow the order of places, hence index for them and
  // place for the chart's arrays.
  const names = removeCommonPrefixFromStrArray(places.map(place => sensorNameArray[place] ?? ''));
  const kurtosisAxisMap: Record<string, string> = {};
  const crestFactorAxisMap: Record<string, string> = {};
  places.forEach((place, index) => {
    const values = (plotDataArray[place] ?? []).map(([, value]) => value);
    const name = names[index] ?? '';
    kurtosisAxisMap[name] = calculateKurtosis(values).toFixed(4);
    crestFactorAxisMap[name] = calculateCrestFactor(values).toFixed(4);
  });
  return { kurtosisAxisMap, crestFactorAxisMap };
};

/** Adds both values for each series of the event's device; a live reading has only one device. */
export const withKurtosisAndCrestFactor = (
  { deviceID }: VASelectedEvent,
  chart: VAEventChartData,
  isLive = false,
): VAEventChartData => {
  // A failure here costs only the statistics: it is reported, and the chart comes back as it was
  // passed in.
  try {
    return { ...chart, ...statisticsOf(chart, deviceID ?? (isLive ? liveModeDeviceId : null)) };
  } catch (error) {
    VTBugsnag.notify('Error calculating Kurtosis and Crest Factor.', error);
    return chart;
  }
};
