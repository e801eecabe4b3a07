// Who is signed in, where, and with which role; on tablets also the button that folds the drawer.
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/components/theme/metrics';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { unreachable, unreachableOnceGone } from '@/components/theme/unreachable';
import { useDrawerState } from '@/core/drawerState';
import { useAppSelector } from '@/core/store';
import { selectUserSelf } from '@/features/organisation/public';
import { OrgButtonComponent } from './OrgButtonComponent';
import { SidebarUserInfo } from './SidebarUserInfo';
import { SidebarScreenTestIDs } from './testIds';

// After a switch the last role stays until the next organisation's is known.
const useRoleText = () => {
  const { status, self } = useAppSelector(selectUserSelf);
  const [role, setRole] = useState('--');
  const next = status === 'SUCCESS' ? (self.role?.name ?? '--') : role;
  if (next !== role) setRole(next);
  return next;
};

const CollapseButton = ({ isDrawerOpen, onPress }: { isDrawerOpen: boolean; onPress: () => void }) => (
  <VTIconButton
    icon={isDrawerOpen ? 'chevron-left' : 'chevron-right'}
    onPress={onPress}
    style={[styles.collapse, isDrawerOpen ? null : styles.folded]}
    testID="SRC/CONFIG/SIDEBAR/BTN_COLLAPSE"
  />
);

export const SidebarHeader = memo(() => {
  const { top } = useSafeAreaInsets();
  const role = useRoleText();
  const { isDrawerOpen, isDrawerHidden, setIsDrawerOpen } = useDrawerState(state => state);
  const isFolded = isTablet && !isDrawerOpen;
  return (
    <VTView style={[styles.header, { paddingTop: top, paddingHorizontal: isFolded ? 0 : 14 }]}>
      <VTHStack style={[styles.person, isTablet && isDrawerHidden ? styles.clipped : null]}>
        <SidebarUserInfo style={[unreachableOnceGone, isFolded ? unreachable.style : null]} />
        {isTablet ? (
          <CollapseButton isDrawerOpen={isDrawerOpen} onPress={() => setIsDrawerOpen(!isDrawerOpen)} />
        ) : null}
      </VTHStack>
      <OrgButtonComponent testID={SidebarScreenTestIDs.BTN_ORG_COMPONENT} isDrawerOpen={isDrawerOpen} />
      <VTText color={Colors.secondaryText} style={styles.role} numberOfLines={1}>
        {`Org. role: ${role}`}
      </VTText>
    </VTView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: Colors.orgSubOrgHighlight },
  person: { marginTop: 12 },
  clipped: { overflow: 'hidden' },
  collapse: { backgroundColor: Colors.background, borderWidth: 2, borderColor: Colors.borderBlueGrey, margin: 0 },
  // Leaves some air before the title of the screen beside it.
  folded: { marginStart: -8 },
  role: { marginVertical: 10 },
});
