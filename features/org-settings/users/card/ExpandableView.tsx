import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useBottomSheetControlContext } from '@/components/kit/VTBottomSheet/BottomSheetControlContext';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import { useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { EmailSMSApp, UserManagementBottomSheetSettingTypes as Settings } from '../../notices/constants';
import { noticeText } from '../../notices/noticeTexts';
import { roleNameOf } from '../../roles/names';
import { selectRoles } from '../../selectors';
import type { OrgUserRecord } from '../../types';
import { CustomGroupField } from './CustomGroupField';
import { CustomOrgField } from './CustomOrgField';
import { CustomUserListField } from './CustomUserListField';
import { settingsSnapPoints } from './UserSettingsBottomSheetHandler';

interface ExpandableViewProps {
  user: OrgUserRecord;
  /** Nobody changes his own role. */
  isOwnCard: boolean;
  testID: string;
}

export const ExpandableView = memo(
  ({ user, isOwnCard, testID }: ExpandableViewProps) => {
    const roles = useAppSelector(selectRoles);
    const { setBottomSheetData, toggleBottomSheet } = useBottomSheetControlContext();
    const openSheet = (id: string, data: readonly string[]) => {
      setBottomSheetData?.({ id, data, extraData: '', snapPoints: settingsSnapPoints });
      toggleBottomSheet?.('open');
    };

    return (
      <VTView style={styles.frame}>
        <CustomOrgField user={user} testID={testID} />
        <CustomGroupField user={user} testID={testID} />
        <CustomUserListField
          title="Alert"
          selectedText={noticeText(user.feature?.alerts)}
          onUserListFieldclicked={() => openSheet(Settings.ALERT, EmailSMSApp)}
          testID={`${testID}/ALERT`}
        />
        <CustomUserListField
          title="Billing"
          selectedText={noticeText(user.feature?.billing)}
          onUserListFieldclicked={() => openSheet(Settings.BILLING, EmailSMSApp)}
          testID={`${testID}/BILLING`}
        />
        <CustomUserListField
          title="Role"
          selectedText={roleNameOf(roles, user.role_id)}
          onUserListFieldclicked={() =>
            openSheet(
              Settings.ROLE,
              roles.map(({ display_name }) => display_name),
            )
          }
          isDisabled={isOwnCard}
          testID={`${testID}/ROLES`}
          style={styles.last}
        />
      </VTView>
    );
  },
  (before, after) =>
    before.isOwnCard === after.isOwnCard && before.testID === after.testID && deepEqual(before.user, after.user),
);

const styles = StyleSheet.create({
  frame: {
    marginVertical: 8,
    borderWidth: 1,
    borderColor: Colors.borderGreySecondary,
    borderRadius: cardBorderRadius,
    overflow: 'hidden',
  },
  last: { borderBottomWidth: 0 },
});
