import { failureText } from '@/core/utils/serverMessage';
import { httpPost } from '@/core/api/verbs';
import { change } from '@/core/sagas/cloud';
import { FetchUsersActions } from '../users/actions';
import { UpdateAlertBillingActions } from './actions';
import { ALERT_BILLING_UPDATE_STATUS } from './constants';

const notices = change({
  asks: UpdateAlertBillingActions.updateAlertBilling,
  answers: UpdateAlertBillingActions.updateAlertBillingSuccess,
  fails: UpdateAlertBillingActions.updateAlertBillingFailure,
  send: ({ payload: { slug, reqBody } }) => {
    const { userId, ...channels } = reqBody;
    return httpPost(`orgs/${slug}/users/${userId}/notification`, channels);
  },
  spinner: () => 'ALERT_BILLING_UPDATE',
  done: () => 'User notifications updated successfully!',
  tells: error => failureText(error, 'updating the user notifications'),
  shownBy: ({ payload }) => [FetchUsersActions.getUsersList(payload.slug)],
});

export const watchAlertBillingUpdateSaga = notices.watch;
export const alertBillingUpdate = notices.slice({ status: ALERT_BILLING_UPDATE_STATUS.INIT });
