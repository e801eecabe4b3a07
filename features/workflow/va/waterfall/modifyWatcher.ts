// A changed window, count or filter chooses other events at once; the chart follows at the next apply.
import { call, takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { getTAWaterfallEventListState, getVAQSettingsState } from '../selectors';
import type { VASettingKey } from '../types';
import { taWaterfallEventsFetchAndSelectSaga } from './selectEvents';

const keysOfChoice: readonly VASettingKey[] = [
  'maxWaterfallEventCount',
  'skipWaterfallEventCount',
  'waterfallEventSpeed0Enabled',
];

function* taWaterfallModifySettingsAction(
  slug: string,
  { settingKey }: ReturnType<typeof VAMasterControllerActions.modifyVASetting>,
) {
  const settings = yield* selectState(getVAQSettingsState);
  if (!settings.selectedSensorDatapoint || !slug) return;
  const isWindow = settingKey === 'dateTimeRange';
  if (!isWindow && !keysOfChoice.includes(settingKey)) return;
  // While the list of events is loading there is nothing to do: the choice is made from it when it arrives.
  if (!isWindow && (yield* selectState(getTAWaterfallEventListState)).status === 'PROGRESS') return;
  yield* call(taWaterfallEventsFetchAndSelectSaga, slug, settings, !isWindow);
}

export function* watchTAWaterfallModifySettingsAction(slug: string) {
  yield* takeEvery(VAMasterControllerActions.modifyVASetting.type, safeSaga(taWaterfallModifySettingsAction, {}, slug));
}
