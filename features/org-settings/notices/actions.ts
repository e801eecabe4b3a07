import { action } from '@/core/sagas/operation';
import type { NotificationChannels } from '../types';

export interface NoticeUpdate {
  slug: string;
  reqBody: NotificationChannels & { userId: string; feature: 'alerts' | 'billing' };
}

export const UpdateAlertBillingActions = {
  updateAlertBilling: action(
    'FEATURES/ORG_SETTINGS/USERS/NOTIFICATION/UPDATE_USER_ALERT_BILLING',
    (payload: NoticeUpdate) => ({ payload }),
  ),
  updateAlertBillingSuccess: action(
    'FEATURES/ORG_SETTINGS/USERS/UPDATE_USER_ALERT_BILLING/SUCCESS',
    (data: unknown, { payload: { reqBody } }: { payload: NoticeUpdate }) => {
      const { userId: id, feature, ...channels } = reqBody;
      return { data, saved: { id, feature: { [feature]: channels } } };
    },
  ),
  updateAlertBillingFailure: action(
    'FEATURES/ORG_SETTINGS/USERS/UPDATE_USER_ALERT_BILLING/FAILURE',
    (error: string, { payload }: { payload: NoticeUpdate }) => ({ error, userId: payload.reqBody.userId }),
  ),
};
