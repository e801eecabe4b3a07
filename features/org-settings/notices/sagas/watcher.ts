import { takeEvery } from 'typed-redux-saga';
import { httpPost } from '@/core/http';
import { userOperation } from '../../sagas/userOperation';
import { UpdateAlertBillingActions, type NoticeUpdate } from '../actions';

const updateNotices = userOperation({
  progressId: 'ALERT_BILLING_UPDATE',
  send: ({ slug, reqBody: { userId, ...body } }: NoticeUpdate) => httpPost(`orgs/${slug}/users/${userId}/notification`, body),
  done: 'User notifications updated successfully!',
  activity: 'updating the user notifications',
  success: UpdateAlertBillingActions.updateAlertBillingSuccess,
  failure: UpdateAlertBillingActions.updateAlertBillingFailure,
});

export function* watchAlertBillingUpdateSaga() {
  yield* takeEvery(UpdateAlertBillingActions.updateAlertBilling.type, updateNotices);
}
