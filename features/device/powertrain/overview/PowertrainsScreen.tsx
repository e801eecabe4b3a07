/*
 * Lays out the powertrains' overview: a header, the path of the selection, the tabs and a drawer
 * on the right that holds the tree for selecting. The drawer's state comes from useTreeDrawer and
 * is shared through a context, so that components below can open or close it too. The tree hands
 * the selected name up through setSubtitle, and PathStrip shows it. The tabs get nothing of this
 * by props, which lets memo spare them those redraws.
 */
import { memo, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTRightDrawer, VTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useBackKey } from '@/components/hooks/useBackKey';
import { isTablet } from '@/components/theme/metrics';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { WaitForWholeDeviceListLoad } from '@/features/device/assets/views';
import { PathStrip } from './PathStrip';
import { createPowertrainTabs } from './PowertrainTabs';
import { AlarmFragment } from './tabs/AlarmFragment';
import { AnomalyFragment } from './tabs/AnomalyFragment';
import { ImagesFragment } from './tabs/ImagesFragment';
import { SensorListFragment } from './tabs/SensorListFragment';
import { PowertrainsScreenTestIDs } from './testIds';
import { TrendsFragment } from './trends/TrendsFragment';
import { PTSelectorTreeView } from './tree/PTSelectorTreeView';

/**
 * Made once at module level; made during render, it would be a new component type each time and
 * every tab would lose its state.
 */
const Tab = createPowertrainTabs();

/** Open at first, and again for each organisation: its tree is what the user needs to see next. */
const useTreeDrawer = () => {
  const { slug } = useSlugContext();
  const [drawer, setDrawer] = useState({ slug, isOpen: true });
  // Resets during render, not in an effect, so the drawer is never drawn closed for a new slug.
  // The next pass finds equal slugs and goes on.
  if (drawer.slug !== slug) setDrawer({ slug, isOpen: true });
  // The object is the context's value, so it is kept until isOpen changes; otherwise each render
  // of the screen would redraw its consumers. open and close work from the latest state, so they
  // remain right after a change of slug even when the object is not rebuilt.
  return useMemo(
    () => ({
      isOpen: drawer.isOpen,
      open: () => setDrawer(now => ({ ...now, isOpen: true })),
      close: () => setDrawer(now => ({ ...now, isOpen: false })),
    }),
    [drawer.isOpen],
  );
};

/** Follows the selection by itself: the screen around it is drawn again for each path and each move of the drawer. */
const Tabs = memo(({ hasAnomalies }: { hasAnomalies: boolean }) => (
  <Tab.Navigator>
    <Tab.Screen name="Sensor" component={SensorListFragment} />
    <Tab.Screen name="Images" component={ImagesFragment} />
    <Tab.Screen name="Trends" component={TrendsFragment} />
    <Tab.Screen name="Alarms" component={AlarmFragment} />
    {hasAnomalies ? <Tab.Screen name="Anomaly" component={AnomalyFragment} /> : null}
  </Tab.Navigator>
));

export const PowertrainsScreen = ({ navigation }: ScreenProps<'PowertrainsScreen'>) => {
  const drawer = useTreeDrawer();
  // Empty until the tree reports a name, and PathStrip draws nothing for that.
  const [subtitle, setSubtitle] = useState('');
  const isSuperAdmin = useIsSuperAdmin();
  const isPortrait = useOrientation() === 'PORTRAIT';
  const { width } = useWindowDimensions();
  // A tablet 800 wide in portrait gives the drawer at most 480, one 1200 wide in landscape also
  // 480; a phone gives it the full width.
  const drawerShare = isTablet ? (isPortrait ? 0.6 : 0.4) : 1;
  // The first press of the back key closes an open drawer; only with the drawer closed does it
  // leave the screen.
  useBackKey(() => (drawer.isOpen ? drawer.close() : navigation.goBack()));

  // A phone in landscape loses the header and the path, just as PowertrainTabs drops its bar
  // there, which leaves the height to the tab in view.
  return (
    <VTRightDrawerContext value={drawer}>
      <VTSafeAreaView style={styles.screen}>
        <WaitForWholeDeviceListLoad />
        {isPortrait || isTablet ? (
          <>
            <VTHeader
              isMenu
              navTitle="Powertrains"
              navigation={navigation as { toggleDrawer?: () => void }}
              testID={PowertrainsScreenTestIDs.BTN_SIDEBAR_MENU}
            >
              <AppBarRightButton
                text="Select Powertrain"
                onPress={drawer.open}
                testID={PowertrainsScreenTestIDs.BTN_SELECT_POWERTRAIN}
              />
            </VTHeader>
            <PathStrip text={subtitle} />
          </>
        ) : null}
        <Tabs hasAnomalies={isSuperAdmin} />
        <VTRightDrawer isVisible={drawer.isOpen} onClose={drawer.close} maxDrawerWidth={width * drawerShare}>
          <PTSelectorTreeView navigation={navigation} setSelectedPowertrainName={setSubtitle} />
        </VTRightDrawer>
      </VTSafeAreaView>
    </VTRightDrawerContext>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
