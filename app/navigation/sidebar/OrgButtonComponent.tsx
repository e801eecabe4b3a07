// The organisation on screen, and the way to another one.
import { useDrawerStatus } from '@react-navigation/drawer';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { isTablet } from '@/components/theme/metrics';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { convertToUpperCaseAndReplace } from '@/components/utility';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getSelectedOrgName, OrgListActions, selectOrgList, selectOrgSelector } from '@/features/organisation/public';
import { ParentOrgBadge } from './ParentOrgBadge';
import { closeSwitchSheet, openSwitchSheet } from './switchSheet';

export const OrgButtonComponent = ({ testID, isDrawerOpen }: { testID: string; isDrawerOpen: boolean }) => {
  const { status, selectedOrg } = useAppSelector(selectOrgSelector);
  const text = getSelectedOrgName(status, selectedOrg?.name);
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  const list = useAppSelector(selectOrgList);
  const drawerStatus = useDrawerStatus();
  const isWaiting = useRef(false);
  useEffect(() => {
    if (drawerStatus !== 'closed') return;
    isWaiting.current = false;
    closeSwitchSheet();
  }, [drawerStatus]);
  // A lost network takes the drawer away without closing it first.
  useEffect(() => closeSwitchSheet, []);

  const open = useCallback(
    () => openSwitchSheet({ currentSlug: slug, testID: `${testID}/ORG_SELECTOR` }),
    [slug, testID],
  );
  const hasChoice = list.orgList.length > 0;
  useEffect(() => {
    if (!hasChoice || !isWaiting.current) return;
    isWaiting.current = false;
    open();
  }, [hasChoice, open]);

  if (isTablet && !isDrawerOpen) return null;
  const press = () => {
    // Also without a slug: a user of several organisations who never chose one has no other way in.
    if (hasChoice) return open();
    // The sheet opens once there is something to choose from.
    isWaiting.current = true;
    // Nothing else fetches a list that failed, and without one the user can only log out.
    if (list.status === 'ERROR') dispatch(OrgListActions.fetchOrgList());
  };
  const touchID = convertToUpperCaseAndReplace(`${testID}/${text}`);
  return (
    <VTView style={[styles.bar, commonStyles.shadowStyle]}>
      {selectedOrg?.parentOrg ? <ParentOrgBadge name={selectedOrg.parentOrg.name} /> : null}
      <VTTouchableRipple onPress={press} style={styles.touchable} testID={touchID}>
        <VTHStack style={styles.content}>
          <VTText fontSize="h2" color={Colors.secondaryText} numberOfLines={1} style={styles.name}>
            {text}
          </VTText>
          <VTExpandCollapseArrow
            type="caret"
            state="collapsed"
            style={styles.caret}
            testID={`${touchID}/EXPAND_COLLAPSE_ARROW`}
          />
        </VTHStack>
      </VTTouchableRipple>
    </VTView>
  );
};

const styles = StyleSheet.create({
  bar: {
    height: 48,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: Colors.sidebarButtonBorder,
    backgroundColor: Colors.orgSubOrgHighlight,
  },
  touchable: { flex: 1, borderRadius: 24, justifyContent: 'center' },
  content: { alignItems: 'center', paddingHorizontal: 20 },
  name: { flex: 1 },
  caret: { tintColor: Colors.background, marginStart: 8 },
});
