// Draws the chosen narrowband's amplitudes over time, for every selected device.
import type { Task } from 'redux-saga';
import { all, call, delay, join, put, spawn, type SagaGenerator } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { defaultOrbitPlotTVEYAxisUnit } from '@/core/signal/sensorTables';
import type { VATrendlineSeries } from '../chartTypes';
import { VAMasterControllerActions } from '../controller/actions';
import { type SettingsChange, watchApplies } from '../controller/applyWatcher';
import { handleErrorAndWarning, showLoading } from '../controller/errorPresenter';
import {
  isAllOrbitPlotRelatedNBKeysSame,
  isOnlySelectedEventSpeedHzChanged,
  isSameEvent,
} from '../controller/selectedEvent';
import { type Answer, isFailure } from '../requests/dataOfDevice';
import { askForNarrowbandData, type NarrowbandDataAnswer } from '../requests/narrowbandData';
import { isSameId } from '../sensors/deviceEntries';
import type { VAGroupedNarrowband, VASelectedEvent, VASettingKey, VASettings } from '../types';
import { type AnalysisKind, kindOf, type VASource } from '../vaSource';
import { changeSpeedAndHandleResponse } from './changeSpeed';
import { readSpeedOfEvent } from './readSpeed';
import { extractMatchingDpids, type SeriesCounter, transformNBDataToChartData } from './series';

const { trendlineChartDataLoading, trendlineChartDataReady, trendlineChartDataUpdating, vaSettingApplied } =
  VAMasterControllerActions;

type History = Answer<NarrowbandDataAnswer>;

type Look = NonNullable<AnalysisKind['trendline']>;

interface Run {
  slug: string;
  look: Look;
  settings: VASettings;
  narrowband: VAGroupedNarrowband;
}

const isEnergy = ({ nb_type }: VAGroupedNarrowband) => nb_type.toLowerCase() === 'tve';

const keysOfAll: readonly VASettingKey[] = ['selectedNarrowband', 'dateTimeRange', 'selectedSensors', 'yAxisUnit'];

/** The energies of an orbit plot have a unit of their own, and nobody corrects speeds there. */
const rules: Readonly<Record<Look, { unit?: string; keys: readonly VASettingKey[] }>> = {
  va: { keys: [...keysOfAll, 'selectedEvent'] },
  orbit_plot: { keys: keysOfAll, unit: defaultOrbitPlotTVEYAxisUnit },
};

const unitOf = (look: Look, { yAxisUnit }: VASettings) => rules[look].unit ?? (yAxisUnit || undefined);

function* fetchDevices({ slug, look, settings, narrowband }: Run): SagaGenerator<History[]> {
  const { startTS: start, endTS: end } = settings.dateTimeRange;
  const unit = unitOf(look, settings);
  const requests = Object.entries(narrowband.deviceNBDataMap).flatMap(([deviceID, bands]) => {
    const sensors = settings.selectedSensors.filter(sensor => isSameId(sensor.deviceID, deviceID));
    if (sensors.length === 0) return [];
    const dpids = isEnergy(narrowband) ? bands.dpids : extractMatchingDpids(sensors, bands);
    return [call(askForNarrowbandData, slug, deviceID, { dpids, start, end, unit })];
  });
  return yield* all(requests);
}

interface Outcome {
  series: VATrendlineSeries[];
  /** Of the last device without data. */
  failure?: string;
}

const outcomeOf = (answers: readonly History[], { look, settings, narrowband }: Run): Outcome => {
  const counter: SeriesCounter = new Map();
  const outcome: Outcome = { series: [] };
  for (const answer of answers) {
    const narrowbands = narrowband.deviceNBDataMap[answer.deviceID];
    if (isFailure(answer)) outcome.failure = answer.error ?? '';
    else if (Object.keys(answer.response.data).length === 0 || !narrowbands) outcome.failure = 'No data to display';
    else {
      const series = transformNBDataToChartData(answer.response.data, {
        deviceID: Number(answer.deviceID),
        narrowbands,
        isEnergy: isEnergy(narrowband),
        sensors: settings.selectedSensors,
        counter,
        chartType: look,
      });
      outcome.series.push(...series);
    }
  }
  return outcome;
};

function* showSeries({ series, failure }: Outcome, yAxisUnit: string | null, { taken }: Corrections) {
  if (series.every(({ data }) => data.length === 0)) {
    yield* handleErrorAndWarning({
      title: 'Warning',
      message: 'No data to display',
      errorType: 'global',
      displayType: 'toast',
      toastType: 'info',
    });
    return;
  }
  if (failure !== undefined) {
    yield* handleErrorAndWarning({
      title: 'Narrowband data fetching failed',
      message: failure,
      errorType: 'non_blocking',
      displayType: 'toast',
      toastType: 'info',
    });
  }
  yield* put(trendlineChartDataReady(series, yAxisUnit));
  yield* call(readSpeedOfEvent, series, taken);
}

interface Corrections {
  last?: Task;
  /** The event that was corrected last, with the speed that the cloud holds. */
  held?: VASelectedEvent;
  /** The last correction that the cloud took. */
  taken?: VASelectedEvent;
}

/**
 * Sends corrections one after another. Each runs to its end, even if the next apply cancels the rest: the app must
 * learn what the cloud has stored.
 */
function* correctSpeed(corrections: Corrections, slug: string, chosen: VASelectedEvent, applied: VASelectedEvent) {
  const before = corrections.last;
  if (before?.isRunning()) yield* join(before);
  const { held } = corrections;
  const former = held && isSameEvent(held, chosen) ? held : applied;
  const isTaken = yield* call(changeSpeedAndHandleResponse, slug, chosen, former);
  corrections.held = isTaken ? chosen : former;
  if (isTaken) corrections.taken = chosen;
}

function* handleLatestVATrendlineSettingsApplyAction(
  slug: string,
  { changedKeys, qSettings, appliedSettings }: SettingsChange,
  look: Look,
  corrections: Corrections,
) {
  const { keys } = rules[look];
  yield* put(vaSettingApplied(keys));
  const narrowband = qSettings.selectedNarrowband;
  // The watcher of the sensors will choose a narrowband and apply the settings again.
  if (!narrowband) return;
  const isSpeedChanged = changedKeys.includes('selectedEvent');
  const isOnlySpeedChanged = isSpeedChanged && !changedKeys.some(key => key !== 'selectedEvent' && keys.includes(key));
  yield* showLoading(isOnlySpeedChanged ? trendlineChartDataUpdating() : trendlineChartDataLoading());
  if (isSpeedChanged) {
    const { selectedEvent: chosen } = qSettings;
    corrections.last = yield* spawn(safeSaga(correctSpeed), corrections, slug, chosen, appliedSettings.selectedEvent);
  }
  // Wait for running corrections, because the trendline's data hold the speed of each event.
  if (corrections.last?.isRunning()) yield* join(corrections.last);
  yield* delay(100);
  const run = { slug, look, settings: qSettings, narrowband };
  const answers = yield* call(fetchDevices, run);
  yield* call(showSeries, outcomeOf(answers, run), unitOf(look, qSettings) ?? null, corrections);
}

export function* watchLatestVAApplyTrendlineSettingsAction(slug: string, vaSource: VASource) {
  const look = kindOf(vaSource).trendline ?? 'va';
  const corrections: Corrections = {};

  const counts = (key: VASettingKey, { qSettings, appliedSettings }: SettingsChange): boolean => {
    // Choosing another event doesn't change the trendline; only a new speed does.
    if (key === 'selectedEvent')
      return isOnlySelectedEventSpeedHzChanged(qSettings.selectedEvent, appliedSettings.selectedEvent);
    if (key !== 'selectedNarrowband' || look !== 'orbit_plot') return true;
    const [chosen, applied] = [qSettings.selectedNarrowband, appliedSettings.selectedNarrowband];
    return !chosen || !applied || !isAllOrbitPlotRelatedNBKeysSame(chosen, applied);
  };

  yield* watchApplies({
    name: 'VA trendline',
    keys: rules[look].keys,
    counts,
    chartOf: state => state.trendlineState,
    handler: change => handleLatestVATrendlineSettingsApplyAction(slug, change, look, corrections),
  });
}
