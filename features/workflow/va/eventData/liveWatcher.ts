// Draws spectrum or waveform of a live reading. Live mode hands the reading over once this watcher listens.
import type { Task } from 'redux-saga';
import { actionChannel, cancel, delay, fork, put, take } from 'typed-redux-saga';
import { DomainType } from '@/core/config/enums';
import { safeSaga } from '@/core/sagas/safeSaga';
import { VAMasterControllerActions } from '../controller/actions';
import { readSettingsChange } from '../controller/applyWatcher';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import type { VASettingKey, VASettings } from '../types';
import { withKurtosisAndCrestFactor } from './chartData';
import { getClubbedSensorDataWithMetadata, getLiveUnprovModePlotData, type LiveModeODRGroup } from './liveChart';

const { applyVASettings, eventChartDataLoading, eventChartDataReady, setLiveModeData, vaSettingApplied } =
  VAMasterControllerActions;

/**
 * Only these settings lead to a new drawing. A change of the unit, for example, leaves the chart
 * as it is.
 */
const keys: readonly VASettingKey[] = ['selectedODR', 'selectedDomain', 'selectedEvent'];

/**
 * Runs as a task of its own that the watcher may cancel. The wait is the point where that takes
 * effect, since the reckoning after it runs in one go.
 */
function* handleLatestVAUnprovLiveModeEventDataSettingsApplyAction(
  { selectedODR, selectedDomain, selectedEvent }: VASettings,
  groups: readonly LiveModeODRGroup[],
) {
  // Comes before any early return and before the wait, so the same change isn't taken up again by
  // the next apply.
  yield* put(vaSettingApplied(keys));
  if (selectedODR === null) {
    console.warn('ODR is not yet selected, skipping event data processing till it is set');
    return;
  }
  yield* put(eventChartDataLoading());
  // Lets the screen show that it loads before the reckoning takes the thread.
  yield* delay(500);
  const group = groups.find(({ odr }) => odr === selectedODR);
  if (!group) {
    yield* handleErrorAndWarning({
      title: 'Event data processing failed',
      message: 'Could not find event data for the selected ODR',
      errorType: 'event_data',
      displayType: 'dialog',
      toastType: 'error',
    });
    return;
  }
  const chart = getLiveUnprovModePlotData(selectedDomain, group);
  const isWaveform = selectedDomain === DomainType.TIME;
  // Kurtosis and crest factor describe a waveform, so a spectrum goes out without them.
  yield* put(eventChartDataReady(isWaveform ? withKurtosisAndCrestFactor(selectedEvent, chart, true) : chart));
}

type Taken = ReturnType<typeof applyVASettings> | ReturnType<typeof setLiveModeData>;

/**
 * Readings and applied settings pass through one channel in the order they were sent. A new
 * reading is only stored; it is drawn at the next apply that changes one of the keys.
 */
export function* watchLatestVALiveUnprovEventDataSettingsAction() {
  // The channel keeps actions that arrive while the loop is busy, for instance while it cancels a
  // task. A plain take would miss them.
  const actions = yield* actionChannel<Taken>([applyVASettings.type, setLiveModeData.type]);
  let groups: readonly LiveModeODRGroup[] = [];
  let running: Task | undefined;
  while (true) {
    const action = yield* take(actions);
    if (action.type === setLiveModeData.type) {
      groups = getClubbedSensorDataWithMetadata(action.sensorDataWithMetadata);
      continue;
    }
    const { changedKeys, qSettings } = yield* readSettingsChange();
    // Stands before the cancelling, so an unrelated change doesn't stop a drawing under way.
    if (!changedKeys.some(key => keys.includes(key))) continue;
    // Otherwise the older drawing could finish its wait and put a chart of outdated settings.
    if (running) yield* cancel(running);
    // Forked so that the loop can listen on. The task keeps the groups it was given, even if a new
    // reading arrives meanwhile.
    running = yield* fork(safeSaga(handleLatestVAUnprovLiveModeEventDataSettingsApplyAction), qSettings, groups);
  }
}
