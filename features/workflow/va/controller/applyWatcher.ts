// Every chart of the analysis has a watcher of this kind. At each apply it compares the chosen settings with those
// that its chart was computed for, and starts its handler anew when one of its own settings changed.
// All watchers judge an apply by the same state: what their handlers put is only dispatched when each has seen it.
import type { Task } from 'redux-saga';
import { actionChannel, cancel, fork, take, type SagaGenerator } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { selectState } from '@/core/store';
import { getVAMasterControllerState } from '../selectors';
import type { VAChartState } from '../chartTypes';
import type { VARouteParamSettings, VASettingKey, VASettings } from '../types';
import { VAMasterControllerActions } from './actions';
import type { VAMasterControllerState } from './reducer';
import { changedSettingKeys } from './settingRules';

export interface SettingsChange {
  changedKeys: readonly VASettingKey[];
  /** The settings as they were when the apply was taken. */
  qSettings: VASettings;
  appliedSettings: VASettings;
  routeParamSettings: Partial<VARouteParamSettings>;
}

export function* readSettingsChange(): SagaGenerator<SettingsChange> {
  const { qSettings, appliedSettings, routeParamSettings } = yield* selectState(getVAMasterControllerState);
  const changedKeys = changedSettingKeys(qSettings, appliedSettings);
  return { changedKeys, qSettings, appliedSettings, routeParamSettings: routeParamSettings ?? {} };
}

interface ApplyWatcher {
  /** For the log. */
  name: string;
  keys: readonly VASettingKey[];
  /** Some changes of a setting don't matter to every chart. */
  counts?: (key: VASettingKey, change: SettingsChange) => boolean;
  /** The chart, where it names the unit in which its data came. */
  chartOf?: (state: VAMasterControllerState) => VAChartState<unknown>;
  handler: (change: SettingsChange) => Generator<unknown, unknown>;
}

/** What a chart shows may have come in another unit than its neighbours' data, for which the applied one stands. */
const withUnitOf = ({ status, yAxisUnit }: VAChartState<unknown>, change: SettingsChange): SettingsChange => {
  if (status !== 'SUCCESS' && status !== 'UPDATING') return change;
  const others = change.changedKeys.filter(key => key !== 'yAxisUnit');
  const isSame = (yAxisUnit || null) === (change.qSettings.yAxisUnit || null);
  return { ...change, changedKeys: isSame ? others : [...others, 'yAxisUnit'] };
};

export function* watchApplies({ name, keys, counts = () => true, chartOf, handler }: ApplyWatcher) {
  const applies = yield* actionChannel(VAMasterControllerActions.applyVASettings.type);
  let running: Task | undefined;
  while (true) {
    yield* take(applies);
    const settings = yield* readSettingsChange();
    const chart = chartOf && (yield* selectState(state => chartOf(getVAMasterControllerState(state))));
    const change = chart ? withUnitOf(chart, settings) : settings;
    // What still loads for the former sensors must not be drawn for these.
    if (running && change.changedKeys.includes('selectedSensors')) yield* cancel(running);
    const changedKeys = change.changedKeys.filter(key => counts(key, change));
    if (!changedKeys.some(key => keys.includes(key))) {
      console.debug(`${name} settings are unchanged`);
      continue;
    }
    console.debug(`${name} settings have changed: ${changedKeys.join()}`);
    if (running) yield* cancel(running);
    running = yield* fork(safeSaga(handler), { ...change, changedKeys });
  }
}
