// Settings that act as soon as they are chosen, before any apply.
import { call, put, spawn, takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import {
  keyLastSetVAFrequencyUnit,
  keyLastSetVAValueType,
  keyLastSetWaterfallYAxisUnit,
} from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { askForNarrowbandList } from '../narrowbands/fetchList';
import {
  getVAMasterControllerState,
  getVANarrowbandListState,
  getVAQSettingsState,
  getVAUserUnitsState,
} from '../selectors';
import { forgetTraces } from '../traces/forgetTraces';
import { kindOf } from '../vaSource';
import { leaveUnit, setYAxisUnitAndHandleResponse } from './yAxisUnit';

const { _mutateInitialSetting, modifyVASetting } = VAMasterControllerActions;

/**
 * Stores the unit in the cloud, then reads the list of narrowbands again, since it shows amplitudes. The charts follow
 * with the next apply.
 */
function* changeCloudUnit(slug: string, unit: string) {
  const { currentSetUnit, changingTo } = yield* selectState(getVAUserUnitsState);
  if (unit !== (changingTo ?? currentSetUnit) && !(yield* call(setYAxisUnitAndHandleResponse, slug, unit))) {
    yield* call(leaveUnit, unit);
    return;
  }
  const { deviceEvents } = yield* selectState(getVAQSettingsState);
  const { status, narrowbandYAxisUnit } = yield* selectState(getVANarrowbandListState);
  // A list that is still loading already uses the new unit.
  if (deviceEvents.length === 0 || status === 'PROGRESS' || unit === narrowbandYAxisUnit) return;
  yield* call(askForNarrowbandList, {
    slug,
    deviceEventsWithUniqueDeviceID: deviceEvents,
    yAxisUnit: unit,
    isDebounced: true,
    showNonBlockingError: true,
  });
}

const remember = (key: string, value: string) => keyValue.setItem(key, value);

function* vaModifySettingsAction(slug: string, { settingKey }: ReturnType<typeof modifyVASetting>) {
  const { vaSource, qSettings } = yield* selectState(getVAMasterControllerState);
  const { frequencyUnit, valueType, yAxisUnit } = qSettings;
  // Other sensors, like the next analysis, begin with the units that were used last.
  if (settingKey === 'frequencyUnit') {
    yield* put(_mutateInitialSetting(settingKey, frequencyUnit));
    yield* call(remember, keyLastSetVAFrequencyUnit, frequencyUnit);
  }
  if (settingKey === 'valueType') {
    yield* put(_mutateInitialSetting(settingKey, valueType));
    yield* call(remember, keyLastSetVAValueType, valueType);
  }
  if (settingKey === 'selectedSensors') yield* call(forgetTraces);
  if (settingKey !== 'yAxisUnit' || !yAxisUnit) return;
  const { unitKeeper } = kindOf(vaSource);
  if (unitKeeper === 'phone') {
    yield* put(_mutateInitialSetting(settingKey, yAxisUnit));
    yield* call(remember, keyLastSetWaterfallYAxisUnit, yAxisUnit);
  } else if (slug && unitKeeper === 'cloud')
    // Spawned, so that it runs to its end even if the analysis is left: the app must learn which unit the cloud has
    // stored.
    yield* spawn(safeSaga(changeCloudUnit), slug, yAxisUnit);
}

export function* watchVAModifySettingsAction(slug: string) {
  yield* takeEvery(modifyVASetting.type, safeSaga(vaModifySettingsAction, {}, slug));
}
