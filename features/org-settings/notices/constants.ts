// Names of the notification preferences, of the sheets that edit them and of their rows.

export const AlertBillingRoleTypes = { ALERTS: 'alerts', BILLING: 'billing', ROLES: 'roles' } as const;

export const UserManagementBottomSheetSettingTypes = {
  N_A: '',
  ROLE: 'Role',
  ALERT: 'Alert',
  BILLING: 'Billing',
} as const;

export const EmailSMSApp = ['Email', 'SMS', 'App'] as const;

export const channelOfRow = { Email: 'email', SMS: 'sms', App: 'app_notification' } as const;

export enum ALERT_BILLING_UPDATE_STATUS {
  INIT,
  FETCHING,
  SUCCESS,
  ERROR,
}
