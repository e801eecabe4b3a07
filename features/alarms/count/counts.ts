// How many open alarms of each severity there are, as the cloud counts them.
import { buffers } from 'redux-saga';
import { actionChannel, all, call, put, take } from 'typed-redux-saga';
import { listOf, number } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { type AlarmTypeKey, shownSeverities } from '@/core/records/alarm';
import { reloading, type StoreAction } from '@/core/reducer';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { organisationLeft, resetTypes } from '@/core/sagas/resetTypes';
import { alarmNews } from '../list/actions';

export interface CountRequest {
  slug: string;
  count: boolean;
  alarmType: AlarmTypeKey;
}

/** One record for each severity, with the severity as its only key. */
export type AlarmCounts = readonly Record<string, number>[];

const count = 'FEATURES/ALARMS/ALARMS_COUNT';

export const AlarmsCountActions = {
  fetchAlarmsCount: action(`${count}/FETCH_ALARMS_COUNT`, (payload: CountRequest) => ({ payload })),
  /** The same request without a sign of waiting. */
  backgroundFetchAlarmsCount: action(`${count}/BG_FETCH_ALARMS_COUNT`, (payload: CountRequest) => ({ payload })),
  fetchAlarmsCountSuccess: action(`${count}/FETCH_ALARMS_COUNT_SUCCESS`, (response: AlarmCounts) => ({ response })),
  fetchAlarmsCountFailure: action(`${count}/FETCH_ALARMS_COUNT_FAILURE`),
  resetAlarms: action(`${count}/RESET_ALARMS_COUNT`),
};
const Actions = AlarmsCountActions;

export const AlarmCountActionTypes = {
  FETCH_ALARMS_COUNT: Actions.fetchAlarmsCount.type,
  BG_FETCH_ALARMS_COUNT: Actions.backgroundFetchAlarmsCount.type,
  FETCH_ALARMS_COUNT_SUCCESS: Actions.fetchAlarmsCountSuccess.type,
  FETCH_ALARMS_COUNT_FAILURE: Actions.fetchAlarmsCountFailure.type,
  RESET_ALARMS_COUNT: Actions.resetAlarms.type,
} as const;

export enum AlarmCountStatus {
  INIT,
  FETCHING,
  READY,
  ERROR,
}

const countOfSeverity = Object.fromEntries(shownSeverities.map(severity => [severity, number]));

const counts = question({
  asks: Actions.fetchAlarmsCount,
  answers: Actions.fetchAlarmsCountSuccess,
  fails: Actions.fetchAlarmsCountFailure,
  forgets: Actions.resetAlarms,
  send: async ({ payload: { slug, count: isCount, alarmType } }) => {
    const path = `orgs/${slug}/device_alarms?severity_count=${isCount}&alarm_type=${alarmType}`;
    return listOf<Record<string, number>>(await httpGet(path), countOfSeverity);
  },
  tells: reasonOf,
  isPaced: true,
});

export const alarmsCountReducer = counts.slice<{ status: AlarmCountStatus; alarmCounts?: AlarmCounts }>(
  { status: AlarmCountStatus.INIT },
  ({ response }) => ({ alarmCounts: response }),
  // The last counts stand while they are read again in the background: in a storm there would else be none.
  on => on(Actions.fetchAlarmsCount, () => ({ status: AlarmCountStatus.FETCHING })),
);

/** Counts again, as last asked for, whenever the cloud changes the list. */
export function* refreshAlarmCountHelper() {
  const { type: request } = Actions.fetchAlarmsCount;
  // The next user may not see this organisation, and the next organisation has other alarms.
  const ends = [...resetTypes, organisationLeft.type];
  const changes = alarmNews.map(({ type }) => type);
  const actions = yield* actionChannel<StoreAction>([request, ...changes, ...ends], buffers.expanding());
  let last: CountRequest | undefined;
  while (true) {
    const event = yield* take(actions);
    if (event.type === request) last = (event as ReturnType<typeof Actions.fetchAlarmsCount>).payload;
    else if (ends.includes(event.type)) last = undefined;
    else if (last) {
      yield* put(Actions.backgroundFetchAlarmsCount(last));
      yield* put(reloading(Actions.fetchAlarmsCount(last)));
    }
  }
}

export function* watchAlarmsCountSagas() {
  yield* all([call(counts.watch), call(refreshAlarmCountHelper)]);
}
