import { reducerOf } from '@/core/reducer';
import { UpdateAlertBillingActions } from './actions';
import { ALERT_BILLING_UPDATE_STATUS } from './constants';

const initialState: { status: ALERT_BILLING_UPDATE_STATUS } = { status: ALERT_BILLING_UPDATE_STATUS.INIT };

export const alertBillingUpdate = reducerOf(initialState, on => {
  on(UpdateAlertBillingActions.updateAlertBilling, () => ({ status: ALERT_BILLING_UPDATE_STATUS.FETCHING }));
  on(UpdateAlertBillingActions.updateAlertBillingSuccess, () => ({ status: ALERT_BILLING_UPDATE_STATUS.SUCCESS }));
  on(UpdateAlertBillingActions.updateAlertBillingFailure, () => ({ status: ALERT_BILLING_UPDATE_STATUS.ERROR }));
});
