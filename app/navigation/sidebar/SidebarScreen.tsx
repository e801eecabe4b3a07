// The content of the drawer.
import { useDrawerStatus } from '@react-navigation/drawer';
import { useEffect, useRef } from 'react';
import { StyleSheet, type ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pictures } from '@/assets/pictures';
import { isTablet } from '@/components/theme/metrics';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useCurrentStackDetails } from '@/components/hooks/useCurrentStackDetails';
import { FileLogControls, type FileLogControlsHandle } from '@/components/kit/FileLogControls/FileLogControls';
import { SidebarItem } from '@/components/kit/SidebarItem/SidebarItem';
import { Colors } from '@/components/theme/Colors';
import { unreachable, unreachableOnceGone } from '@/components/theme/unreachable';
import { useDrawerState } from '@/core/drawerState';
import { logoutRef } from '@/core/identity/logoutRef';
import { needsFullWidth } from '@/app/navigation/fullWidthScreens';
import { SidebarHeader } from './SidebarHeader';
import { SidebarMenu } from './SidebarMenu';
import { SidebarVersionText } from './SidebarVersionText';
import { SidebarScreenTestIDs } from './testIds';

const useDrawerHiding = (routeScreens: string[]) => {
  const { setIsDrawerHidden } = useDrawerState(state => ({ setIsDrawerHidden: state.setIsDrawerHidden }));
  useEffect(() => setIsDrawerHidden(needsFullWidth(routeScreens)), [routeScreens, setIsDrawerHidden]);
};

const useIsAway = () => {
  const isClosed = useDrawerStatus() === 'closed';
  const { isDrawerHidden } = useDrawerState(state => ({ isDrawerHidden: state.isDrawerHidden }));
  return isClosed && (isDrawerHidden || !isTablet);
};

/** Of a folded menu only the button that unfolds it is left, in the header. */
const useIsFolded = () =>
  useDrawerState(state => ({ isDrawerOpen: state.isDrawerOpen })).isDrawerOpen === false && isTablet;

const logOut = () => logoutRef.current?.initLogout();

export const SidebarScreen = () => {
  const current = useCurrentStackDetails();
  const logControls = useRef<FileLogControlsHandle>(null);
  const list = useRef<ScrollViewInstance>(null);
  useDrawerHiding(current.routeScreens);
  const isAway = useIsAway();
  const isFolded = useIsFolded();
  const { bottom } = useSafeAreaInsets();
  const foldedAway = [unreachableOnceGone, isFolded ? unreachable.style : null];
  return (
    <VTView style={[styles.sidebar, unreachableOnceGone, isAway ? unreachable.style : null]}>
      <SidebarHeader />
      <VTScrollView
        scrollViewRef={list}
        style={foldedAway}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.menu, { paddingBottom: 90 + bottom }]}
      >
        <SidebarMenu current={current} />
        <SidebarItem
          menuTitle="Logout"
          menuIconSource={pictures.logout}
          iconHeight={22}
          onPress={logOut}
          testID={SidebarScreenTestIDs.LOG_OUT_ITEM}
        />
        <FileLogControls ref={logControls} onLogEnable={() => list.current?.scrollToEnd()} />
      </VTScrollView>
      <SidebarVersionText fileLogControlsRef={logControls} style={foldedAway} />
    </VTView>
  );
};

const styles = StyleSheet.create({
  sidebar: { flex: 1, backgroundColor: Colors.primaryVariant },
  menu: { paddingTop: 8 },
});
