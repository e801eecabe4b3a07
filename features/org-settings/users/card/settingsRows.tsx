// The rows of the sheet in which a user's notices and role are chosen.
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import {
  AlertBillingRoleTypes,
  channelOfRow,
  UserManagementBottomSheetSettingTypes as Settings,
} from '../../notices/constants';
import { roleIdOf, roleNameOf } from '../../roles/names';
import { selectRoles, selectShownUsers } from '../../selectors';
import { UpdateSingleUsersActions } from '../actions';

/** The one whose card is open: what the sheet changes. */
export const useExpandedUser = () =>
  useAppSelector(state => selectShownUsers(state)?.find(({ isExpanded }) => isExpanded));

interface NoticeRowProps {
  settingKey: 'alerts' | 'billing';
  settingItem: keyof typeof channelOfRow;
  testID: string;
}

export const AlertBillingTypeBottomSheetItem = ({ settingKey, settingItem, testID }: NoticeRowProps) => {
  const dispatch = useAppDispatch();
  const user = useExpandedUser();
  const channel = channelOfRow[settingItem];
  return (
    <SelectBottomSheetItem
      text={settingItem}
      selectionType={SelectionType.CHECK_BOX}
      isSelected={Boolean(user?.feature?.[settingKey]?.[channel])}
      onButtonPress={() => user && dispatch(UpdateSingleUsersActions.updateAlertBilling(user.id, settingKey, channel))}
      testID={testID}
    />
  );
};

export const UserRoleBottomSheetItem = ({ settingItem, testID }: { settingItem: string; testID: string }) => {
  const dispatch = useAppDispatch();
  const user = useExpandedUser();
  const roles = useAppSelector(selectRoles);
  const choose = () => {
    const roleId = roleIdOf(roles, settingItem);
    if (user && roleId) dispatch(UpdateSingleUsersActions.updateUserRole(user.id, roleId));
  };
  return (
    <SelectBottomSheetItem
      text={settingItem}
      selectionType={SelectionType.RADIO_BUTTON}
      isSelected={roleNameOf(roles, user?.role_id) === settingItem}
      onButtonPress={choose}
      testID={testID}
    />
  );
};

export const rowFor = (sheetId: string, testID: string) =>
  function SettingsRow({ item }: { item: string }) {
    const rowId = `${testID}/${convertToUpperCaseAndReplace(item)}`;
    if (sheetId === Settings.ROLE) return <UserRoleBottomSheetItem settingItem={item} testID={rowId} />;
    if (sheetId === Settings.N_A) return null;
    const settingKey = sheetId === Settings.ALERT ? AlertBillingRoleTypes.ALERTS : AlertBillingRoleTypes.BILLING;
    return (
      <AlertBillingTypeBottomSheetItem
        settingKey={settingKey}
        settingItem={item as keyof typeof channelOfRow}
        testID={rowId}
      />
    );
  };
