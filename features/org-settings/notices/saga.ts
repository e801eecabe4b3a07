import { takeEvery } from 'typed-redux-saga';
import { httpPost } from '@/core/http';
import { userOperation } from '../userOperation';
import { UpdateAlertBillingActions, type NoticeUpdate } from './actions';

const postNotices = async ({ slug, reqBody: { userId, ...body } }: NoticeUpdate) => {
  const answer = await httpPost(`orgs/${slug}/users/${userId}/notification`, body);
  console.info('User notifications updated:', answer);
  return answer;
};

const updateNotices = userOperation({
  progressId: 'ALERT_BILLING_UPDATE',
  send: postNotices,
  done: 'User notifications updated successfully!',
  activity: 'updating the user notifications',
  success: UpdateAlertBillingActions.updateAlertBillingSuccess,
  failure: UpdateAlertBillingActions.updateAlertBillingFailure,
  isStoredFirst: true,
});

export function* watchAlertBillingUpdateSaga() {
  yield* takeEvery(UpdateAlertBillingActions.updateAlertBilling.type, updateNotices);
}
