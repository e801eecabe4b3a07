// What a new analysis begins with: the units that were used last, and a window of time.
import { call, put } from 'typed-redux-saga';
import {
  keyLastSetVAFrequencyUnit,
  keyLastSetVAValueType,
  keyLastSetWaterfallYAxisUnit,
} from '@/core/config/storageKeys';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { keyValue } from '@/core/phone/keyValue';
import { dateToEpochMs, getNDaysWindowStartAndEndEpoch } from '@/core/utils/dates';
import { defaultWaterfallYAxisUnit, frequencyUnits, valueTypes } from '../constants';
import { kindOf, type VASource } from '../vaSource';
import { VAMasterControllerActions } from './actions';

const { _mutateInitialSetting } = VAMasterControllerActions;

function* stored(key: string, what: string) {
  const value = yield* call(() => keyValue.getItem(key));
  console.info(`Retrieved value of last set ${what} = ${value}`);
  return value;
}

export function* applyStoredVASettings(vaSource: VASource) {
  const isUnitHere = kindOf(vaSource).unitKeeper === 'phone';
  // Back to the defaults first: units of an earlier analysis or user must not label the data of this one.
  yield* put(_mutateInitialSetting('frequencyUnit', 'CPM'));
  yield* put(_mutateInitialSetting('valueType', 'Peak'));
  yield* put(_mutateInitialSetting('yAxisUnit', isUnitHere ? defaultWaterfallYAxisUnit : null));
  try {
    const frequency = yield* stored(keyLastSetVAFrequencyUnit, 'frequency unit');
    // Older versions stored "Order".
    const frequencyUnit = frequencyUnits.find(unit => unit === frequency || unit === `${frequency}s`);
    if (frequencyUnit) yield* put(_mutateInitialSetting('frequencyUnit', frequencyUnit));
    const type = yield* stored(keyLastSetVAValueType, 'value type');
    const valueType = valueTypes.find(known => known === type);
    if (valueType) yield* put(_mutateInitialSetting('valueType', valueType));
    if (!isUnitHere) return;
    const yAxisUnit = yield* stored(keyLastSetWaterfallYAxisUnit, 'waterfall y-axis unit');
    if (yAxisUnit) yield* put(_mutateInitialSetting('yAxisUnit', yAxisUnit));
  } catch (error) {
    VTBugsnag.notify('Error in applying stored VA settings', error);
  }
}

export function* applyInitialDateRange(vaSource: VASource) {
  const now = dateToEpochMs(new Date());
  const [startTS, endTS] = getNDaysWindowStartAndEndEpoch(now, kindOf(vaSource).days);
  yield* put(_mutateInitialSetting('dateTimeRange', { startTS, endTS }));
}
