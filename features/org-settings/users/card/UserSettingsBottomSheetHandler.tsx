// The sheet in which a user's notices and role are chosen. Presses change the open card only; closing sends them.
import { useMemo, type RefObject } from 'react';
import {
  SelectBottomSheetItem,
  SelectionType,
  type SheetData,
  type SheetMethods,
  useBottomSheetControlContext,
  VTBottomSheet,
} from '@/components/component';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { AlertBillingRoleTypes, channelOfRow, UserManagementBottomSheetSettingTypes as Settings } from '../../notices/constants';
import { roleIdOf, roleNameOf } from '../../roles/names';
import { selectRoles, selectShownUsers, selectUsers } from '../../selectors';
import { UpdateSingleUsersActions } from '../actions';
import { planSettingsCommit } from './planSettingsCommit';

export const settingsSnapPoints = { portrait: ['45%'], landscape: ['95%'] };

export const emptySheet: SheetData = {
  id: Settings.N_A,
  data: [],
  // Those of the full sheet: a sheet that lies down comes up again when its resting heights change.
  snapPoints: settingsSnapPoints,
};

const useExpandedUser = () => useAppSelector(state => selectShownUsers(state)?.find(({ isExpanded }) => isExpanded));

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

const rowFor = (sheetId: string, testID: string) =>
  function SettingsRow({ item }: { item: string }) {
    const rowId = `${testID}/${convertToUpperCaseAndReplace(item)}`;
    if (sheetId === Settings.ROLE) return <UserRoleBottomSheetItem settingItem={item} testID={rowId} />;
    if (sheetId === Settings.N_A) return null;
    const settingKey = sheetId === Settings.ALERT ? AlertBillingRoleTypes.ALERTS : AlertBillingRoleTypes.BILLING;
    return <AlertBillingTypeBottomSheetItem settingKey={settingKey} settingItem={item as keyof typeof channelOfRow} testID={rowId} />;
  };

interface HandlerProps {
  sheetRef: RefObject<SheetMethods | null>;
  bottomSheetData: SheetData;
  testID: string;
}

export const UserSettingsBottomSheetHandler = ({ sheetRef, bottomSheetData, testID }: HandlerProps) => {
  const { id, data, extraData, snapPoints } = bottomSheetData;
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { setBottomSheetData } = useBottomSheetControlContext();
  const edited = useExpandedUser();
  const known = useAppSelector(selectUsers).find(user => user.id === edited?.id);
  // A sheet with an empty list shows a spinner, which would turn unseen while nothing is being edited.
  const isInUse = id !== Settings.N_A;
  const list = useMemo(() => (isInUse ? { data, extraData, renderItem: rowFor(id, testID) } : undefined), [isInUse, data, extraData, id, testID]);

  const commitOnClose = (index: number) => {
    if (index !== -1 || !edited || !known || !isInUse) return;
    const change = planSettingsCommit(slug, id, edited, known);
    if (change) dispatch(change);
    else if (id !== Settings.ROLE) console.info('no change in User');
    setBottomSheetData?.(emptySheet);
  };

  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title={`Select ${id}`}
      snapPoints={snapPoints}
      flatListData={list}
      onChange={commitOnClose}
      testID={testID}
    />
  );
};
