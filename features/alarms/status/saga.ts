// Moves alarms to another status. The list isn't touched: the cloud announces what really changed.
import { call, put, takeEvery } from 'typed-redux-saga';
import { httpPut, safeSaga, toast } from '@/core/http';
import { type AlarmStatusChange, UpdateAlarmsStatusActions } from './actions';

/** Empty texts stay away, so that they erase nothing. */
const bodyOf = (change: AlarmStatusChange) => ({
  alarm_status: change.alarmStatus,
  alarm_ids: change.alarmIds,
  repair_summary: change.repairSummary || undefined,
  analyst_diagnosis: change.analystDiagnosis || undefined,
  analyst_recommendation: change.analystRecommendation || undefined,
  analyst_notes: change.analystNotes || undefined,
});

/**
 * The order matters: `call` waits for the request, and if that throws, neither the success action
 * nor the toast is put. The whole payload goes on to the success action, from which the reducer
 * takes the new status.
 */
function* changeStatus({ payload }: ReturnType<typeof UpdateAlarmsStatusActions.updateAlarmStatus>) {
  yield* call(httpPut, `orgs/${payload.slug}/device_alarms`, bodyOf(payload));
  yield* put(UpdateAlarmsStatusActions.updateAlarmStatusSuccess(payload));
  const text = `Alarm status updated to: ${payload.toastDisplayableAlarmState}!`;
  yield* put(toast({ title: 'Status Updated Successful', message: text, kind: 'success' }));
}

/**
 * Passed as `onError` below. It carries no payload, since the reducer still holds the request.
 */
function* changeFailed() {
  yield* put(UpdateAlarmsStatusActions.updateAlarmStatusFailure());
}

/**
 * `takeEvery` starts a run for each request and cancels none, so a second change doesn't cut off
 * the first.
 */
export function* watchUpdateAlarmsSagas() {
  const { type } = UpdateAlarmsStatusActions.updateAlarmStatus;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: changeFailed };
  yield* takeEvery(type, safeSaga(changeStatus, options));
}
