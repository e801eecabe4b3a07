/*
 * Lets the user choose one role in a bottom sheet and shows the choice, or an error, in the form.
 * The display names from the store go into one memoised list, which serves both to open the sheet
 * and to keep it up to date. A tapped row hands its name to `onSelect`; the new `role` then
 * returns as a prop and a new list marks it.
 */
import { useMemo } from 'react';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { useVTBottomSheetReactiveFlatList } from '@/components/kit/VTBottomSheet/useVTBottomSheetReactiveFlatList';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { selectRoles } from '../../selectors';
import { InviteUserTestIDs } from '../testIds';

interface RoleRowProps {
  roleName: string;
  selectedRole: string;
  onSelect: (roleName: string) => void;
}

/**
 * Rows are compared by display name, so two roles with the same name would both appear selected.
 */
export const InviteUserOrgsBottomSheetItem = ({ roleName, selectedRole, onSelect }: RoleRowProps) => (
  <SelectBottomSheetItem
    text={roleName}
    selectionType={SelectionType.RADIO_BUTTON}
    isSelected={roleName === selectedRole}
    onButtonPress={() => onSelect(roleName)}
    testID={`${InviteUserTestIDs.SELECT_ROLE}/${convertToUpperCaseAndReplace(roleName)}`}
  />
);

interface InviteUserRoleProps {
  /** A role's display name. */
  role: string;
  error?: string;
  onSelect: (roleName: string) => void;
}

export const InviteUserRole = ({ role, error, onSelect }: InviteUserRoleProps) => {
  const roles = useAppSelector(selectRoles);
  // The list is made anew when the roles, the choice or the handler changes. `onSelect` should
  // therefore keep its identity between renders, or each render would give the sheet another list.
  const list = useMemo(
    () => ({
      data: roles.map(({ display_name }) => display_name),
      extraData: role,
      // This closure holds the role of its own render, so a list that isn't replaced after a
      // choice would go on marking the old one.
      renderItem: ({ item }: { item: string }) => (
        <InviteUserOrgsBottomSheetItem roleName={item} selectedRole={role} onSelect={onSelect} />
      ),
    }),
    [roles, role, onSelect],
  );
  // `showBottomSheet` gets the list as it is at the moment of opening; this hook receives the
  // later ones.
  useVTBottomSheetReactiveFlatList(list);

  const open = () =>
    bottomSheetRef.current?.showBottomSheet({
      title: 'Select Role',
      snapPoints: { portrait: ['45%'], landscape: ['95%'] },
      flatListData: list,
    });
  return (
    <VTView>
      <VTBottomSheetField
        label="Select Role"
        selectedOptionText={role || 'No role selected'}
        onPress={open}
        testID={InviteUserTestIDs.SELECT_ROLE}
      />
      <VTErrorText error={error} />
    </VTView>
  );
};
