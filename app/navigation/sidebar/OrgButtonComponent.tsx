// The organisation on screen, and the way to another one.
import { useDrawerStatus } from '@react-navigation/drawer';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSheetIDs, bottomSheetRef } from '@/components/component';
import { isTablet, VTExpandCollapseArrow, VTHStack, VTText, VTTouchableRipple, VTView } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { convertToUpperCaseAndReplace } from '@/components/utility';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { getSelectedOrgName, selectOrgs, selectOrgSelector } from '@/features/organisation/public';
import { OrgSelectionCustomComponent } from '@/features/organisation/views';
import { ParentOrgBadge } from './ParentOrgBadge';
import { useSwitchOrganisation } from './useSwitchOrganisation';

const closeSwitchSheet = () => {
  const sheet = bottomSheetRef.current;
  if (sheet?.state === 'opened' && sheet.id === BottomSheetIDs.ORG_SWITCH) sheet.getRef().current?.forceClose();
};

const useSwitchSheet = (testID: string) => {
  const { slug } = useSlugContext();
  const orgList = useAppSelector(selectOrgs);
  const choose = useSwitchOrganisation(orgList);
  return () => {
    // Also without a slug: a user of several organisations who never chose one has no other way in.
    if (orgList.length === 0) return;
    bottomSheetRef.current?.showBottomSheet({
      id: BottomSheetIDs.ORG_SWITCH,
      title: 'Switch Organization',
      closeButtonText: 'Dismiss',
      snapPoints: { portrait: ['75%'], landscape: ['95%'] },
      CustomComponent: (
        <OrgSelectionCustomComponent orgList={orgList} currentSlug={slug} onOrgSuborgSelect={choose} testID={`${testID}/ORG_SELECTOR`} />
      ),
    });
  };
};

export const OrgButtonComponent = ({ testID, isDrawerOpen }: { testID: string; isDrawerOpen: boolean }) => {
  const { status, selectedOrg } = useAppSelector(selectOrgSelector);
  const text = getSelectedOrgName(status, selectedOrg?.name);
  const openSheet = useSwitchSheet(testID);
  const drawerStatus = useDrawerStatus();
  useEffect(() => {
    if (drawerStatus === 'closed') closeSwitchSheet();
  }, [drawerStatus]);

  if (isTablet && !isDrawerOpen) return null;
  const touchID = convertToUpperCaseAndReplace(`${testID}/${text}`);
  return (
    <VTView style={[styles.bar, commonStyles.shadowStyle]}>
      {selectedOrg?.parentOrg ? <ParentOrgBadge name={selectedOrg.parentOrg.name} /> : null}
      <VTTouchableRipple onPress={openSheet} style={styles.touchable} testID={touchID}>
        <VTHStack style={styles.content}>
          <VTText fontSize="h2" color={Colors.secondaryText} numberOfLines={1} style={styles.name}>
            {text}
          </VTText>
          <VTExpandCollapseArrow type="caret" state="collapsed" style={styles.caret} testID={`${touchID}/EXPAND_COLLAPSE_ARROW`} />
        </VTHStack>
      </VTTouchableRipple>
    </VTView>
  );
};

const styles = StyleSheet.create({
  bar: { height: 48, borderRadius: 24, borderWidth: 1, borderColor: Colors.sidebarButtonBorder, backgroundColor: Colors.orgSubOrgHighlight },
  touchable: { flex: 1, borderRadius: 24, justifyContent: 'center' },
  content: { alignItems: 'center', paddingHorizontal: 20 },
  name: { flex: 1 },
  caret: { tintColor: Colors.background, marginStart: 8 },
});
