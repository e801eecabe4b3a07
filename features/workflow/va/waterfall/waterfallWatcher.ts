// Keeps the waterfall in step with the applied settings.
import { call, put } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { type SettingsChange, watchApplies } from '../controller/applyWatcher';
import { showLoading } from '../controller/errorPresenter';
import { getTAWaterfallEventListState, getVAQSettingsState } from '../selectors';
import type { VASettingKey, VASettings } from '../types';
import { fetchAndStackSpectra } from './fetchSpectra';
import { taWaterfallEventsFetchAndSelectSaga } from './selectEvents';

const keys: readonly VASettingKey[] = [
  'dateTimeRange',
  'selectedSensors',
  'selectedSensorDatapoint',
  'selectedWaterfallEvents',
  'yAxisUnit',
];
const keysOfSelection: readonly VASettingKey[] = ['selectedSensors', 'dateTimeRange', 'selectedSensorDatapoint'];

export const isAllRequiredSettingsAppliedForTAWaterfallDataFetch = (settings: VASettings): boolean =>
  settings.selectedSensors.length > 0 && settings.selectedSensorDatapoint !== null && settings.yAxisUnit !== null;

function* handleLatestTAWaterfallSettingsApplyAction(slug: string, { changedKeys, qSettings }: SettingsChange) {
  yield* put(VAMasterControllerActions.vaSettingApplied(keys));
  if (!isAllRequiredSettingsAppliedForTAWaterfallDataFetch(qSettings)) {
    console.warn('All TA Waterfall settings to begin data fetch not set!');
    return;
  }
  yield* showLoading(VAMasterControllerActions.waterfallChartDataLoading());
  let settings = qSettings;
  // The last run may have been cancelled while its list was loading, so the list is needed here too.
  const { status } = yield* selectState(getTAWaterfallEventListState);
  if (status === 'PROGRESS' || changedKeys.some(key => keysOfSelection.includes(key))) {
    if (!(yield* call(taWaterfallEventsFetchAndSelectSaga, slug, qSettings, false))) return;
    settings = yield* selectState(getVAQSettingsState);
    // If other events were chosen, this ends the present run and starts another one that draws them.
    yield* put(VAMasterControllerActions.applyVASettings());
  }
  yield* call(fetchAndStackSpectra, slug, settings);
}

export function* watchLatestTAWaterfallSettingsAction(slug: string) {
  yield* watchApplies({
    name: 'TA waterfall',
    keys,
    handler: change => handleLatestTAWaterfallSettingsApplyAction(slug, change),
  });
}
