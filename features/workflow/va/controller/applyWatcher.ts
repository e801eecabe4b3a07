// Every chart of the analysis has a watcher of this kind. When the settings are applied, it compares them with those
// that its chart was drawn for, and starts its handler again if one of its own settings has changed. All watchers see
// the same state: actions of their handlers are only dispatched after the last watcher has compared.
import type { Task } from 'redux-saga';
import { actionChannel, call, cancel, fork, put, take, type SagaGenerator } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { isReload, reloading } from '@/core/reducer';
import { growingPauses, inquire } from '@/core/sagas/inquiry';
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

/**
 * Compares the chosen unit with that of the chart's own data. The applied unit may be that of another chart. A chart
 * that has failed has no data in any unit, so it is tried again.
 */
const withUnitOf = ({ status, yAxisUnit }: VAChartState<unknown>, change: SettingsChange): SettingsChange => {
  if (status === 'ERROR') return { ...change, changedKeys: [...change.changedKeys, 'yAxisUnit'] };
  if (status !== 'SUCCESS' && status !== 'UPDATING') return change;
  const others = change.changedKeys.filter(key => key !== 'yAxisUnit');
  const isSame = (yAxisUnit || null) === (change.qSettings.yAxisUnit || null);
  return { ...change, changedKeys: isSame ? others : [...others, 'yAxisUnit'] };
};

const { applyVASettings } = VAMasterControllerActions;

/**
 * Runs the handler. If the cloud was silent, the settings are applied again after a while: all watchers then judge by the
 * same state, as always, and this one has an answer to catch up on.
 */
const withSecondTries = (handler: ApplyWatcher['handler']) => {
  const { pause, restart } = growingPauses();
  const tries = { lacksAnswer: false };
  const run = safeSaga(function* tryIt(change: SettingsChange, isQuiet: boolean) {
    if (!isQuiet) restart();
    tries.lacksAnswer = false;
    tries.lacksAnswer = yield* call(inquire<[SettingsChange]>, isQuiet, handler, change);
    if (!tries.lacksAnswer) return;
    yield* pause();
    yield* put(reloading(applyVASettings()));
  });
  return { tries, run };
};

export function* watchApplies({ name, keys, counts = () => true, chartOf, handler }: ApplyWatcher) {
  const applies = yield* actionChannel(applyVASettings.type);
  const { tries, run } = withSecondTries(handler);
  let running: Task | undefined;
  while (true) {
    const apply = yield* take(applies);
    const settings = yield* readSettingsChange();
    const chart = chartOf && (yield* selectState(state => chartOf(getVAMasterControllerState(state))));
    const change = chart ? withUnitOf(chart, settings) : settings;
    // Data that are still loading for the former sensors must not be drawn any more.
    if (running && change.changedKeys.includes('selectedSensors')) yield* cancel(running);
    const changedKeys = change.changedKeys.filter(key => counts(key, change));
    const isDue = isReload(apply) && tries.lacksAnswer;
    if (!isDue && !changedKeys.some(key => keys.includes(key))) {
      console.debug(`${name} settings are unchanged`);
      continue;
    }
    console.debug(`${name} settings have changed: ${changedKeys.join()}`);
    if (running) yield* cancel(running);
    running = yield* fork(run, { ...change, changedKeys }, isReload(apply));
  }
}
