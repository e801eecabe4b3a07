// Settings that act as soon as they are chosen, before any apply.
import { call, put, takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import {
  keyLastSetVAFrequencyUnit,
  keyLastSetVAValueType,
  keyLastSetWaterfallYAxisUnit,
} from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { VANarrowbandListActions } from '../narrowbands/actions';
import {
  getVAMasterControllerState,
  getVANarrowbandListState,
  getVAQSettingsState,
  getVAUserUnitsState,
} from '../selectors';
import { forgetTraces } from '../traces/forgetTraces';
import { getIsOfflineVA, isVASourceForTA, VASource } from '../vaSource';
import { setYAxisUnitAndHandleResponse } from './yAxisUnit';

const { modifyVASetting, vaSettingRevertModify } = VAMasterControllerActions;

/** Charts follow at the next apply; the narrowband list, which shows amplitudes too, follows at once. */
function* changeCloudUnit(slug: string, unit: string) {
  const hasEvents = (yield* selectState(getVAQSettingsState)).deviceEvents.length > 0;
  const { currentSetUnit, changingTo } = yield* selectState(getVAUserUnitsState);
  if (!hasEvents && unit === (changingTo ?? currentSetUnit)) {
    console.info('Skipping narrowband fetching in vaModifySettingsAction due to empty device events array');
    return;
  }
  if (!(yield* call(setYAxisUnitAndHandleResponse, slug, unit))) {
    yield* put(vaSettingRevertModify(['yAxisUnit']));
    return;
  }
  const { yAxisUnit, deviceEvents } = yield* selectState(getVAQSettingsState);
  const { narrowbandYAxisUnit } = yield* selectState(getVANarrowbandListState);
  // Of several quick changes only the last one's unit is kept, and its own run sees to the list.
  if (yAxisUnit !== unit || deviceEvents.length === 0 || unit === narrowbandYAxisUnit) return;
  yield* put(
    VANarrowbandListActions.fetchVANarrowbandList({
      slug,
      deviceEventsWithUniqueDeviceID: deviceEvents,
      yAxisUnit,
      isDebounced: true,
      showNonBlockingError: true,
    }),
  );
}

const remember = (key: string, value: string) => keyValue.setItem(key, value);

function* vaModifySettingsAction(slug: string, { settingKey }: ReturnType<typeof modifyVASetting>) {
  const { vaSource, qSettings } = yield* selectState(getVAMasterControllerState);
  const { frequencyUnit, valueType, yAxisUnit } = qSettings;
  if (settingKey === 'frequencyUnit') yield* call(remember, keyLastSetVAFrequencyUnit, frequencyUnit);
  if (settingKey === 'valueType') yield* call(remember, keyLastSetVAValueType, valueType);
  if (settingKey === 'selectedSensors') yield* call(forgetTraces);
  if (settingKey !== 'yAxisUnit' || !yAxisUnit) return;
  if (vaSource === VASource.WATERFALL_CHART) yield* call(remember, keyLastSetWaterfallYAxisUnit, yAxisUnit);
  else if (slug && !isVASourceForTA(vaSource) && !getIsOfflineVA(vaSource))
    yield* call(changeCloudUnit, slug, yAxisUnit);
}

export function* watchVAModifySettingsAction(slug: string) {
  yield* takeEvery(modifyVASetting.type, safeSaga(vaModifySettingsAction, {}, slug));
}
