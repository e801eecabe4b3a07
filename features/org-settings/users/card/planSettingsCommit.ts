// What the closing settings sheet tells the service: the open card's edits, where they differ from what it knows.
import { UpdateAlertBillingActions } from '../../notices/actions';
import { UserManagementBottomSheetSettingTypes as Settings } from '../../notices/constants';
import type { OrgUserRecord } from '../../types';
import { ChangeUserRoleActions } from '../actions';

const channels = ['app_notification', 'email', 'sms'] as const;
const preferenceOf: Record<string, 'alerts' | 'billing'> = {
  [Settings.ALERT]: 'alerts',
  [Settings.BILLING]: 'billing',
};

export const planSettingsCommit = (
  slug: string | undefined,
  sheetId: string,
  edited: OrgUserRecord,
  known: OrgUserRecord,
) => {
  if (!slug) return null;
  const feature = preferenceOf[sheetId];
  if (feature) {
    const now = edited.feature?.[feature];
    const before = known.feature?.[feature];
    if (!now || channels.every(channel => now[channel] === before?.[channel])) return null;
    const reqBody = {
      userId: edited.id,
      email: now.email,
      sms: now.sms,
      app_notification: now.app_notification,
      feature,
    };
    return UpdateAlertBillingActions.updateAlertBilling({ slug, reqBody });
  }
  return sheetId === Settings.ROLE && edited.role_id !== known.role_id
    ? ChangeUserRoleActions.changeUserRole({ slug, userId: edited.id, roleId: edited.role_id })
    : null;
};
