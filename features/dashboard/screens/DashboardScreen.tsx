/*
 * Draws the selected dashboard together with the controls that suit the device and its
 * orientation. The selection comes from the restricted list, and the widgets are mounted only once
 * it names a real dashboard. From then on the widgets view reports through two setters whether the
 * first or the last widget is reached, and the step buttons act on it through a ref. Everything
 * below the header needs the right to view dashboards, but the header with its menu stays for
 * users without it.
 */
import { useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import { ScrollLockButton } from '@/components/kit/ChartButtons/ChartButtons';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useWebviewScreenRotation } from '@/components/hooks/useWebviewScreenRotation';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { isTablet } from '@/components/theme/metrics';
import { useSlugContext } from '@/core/contexts';
import { getAnalyticsApi } from '@/core/api/analytics';
import { DASHBOARD } from '@/core/identity/rightNames';
import type { ScreenProps } from '@/core/navigation';
import { AnalyticsClient } from '../queries/analytics';
import { useUnreadDashboards } from '../selection/useDashboardLoading';
import { useFeatureConfigRestrictedDashboardList } from '../selection/useFeatureConfigRestrictedDashboardList';
import { DashboardScreenTestIDs as Ids } from '../testIds';
import { DashboardUUIDAlias } from '../types';
import { DashboardWidgetsView, type WidgetSteps } from '../widgets/DashboardWidgetsView';
import { openWaterfallEventBottomSheet } from './openWaterfallEvents';
import { useScrollLock } from './useScrollLock';
import { outlinedButton, WidgetButtons } from './WidgetButtons';

/**
 * Widened to plain strings, since includes() on the narrower type would not accept an arbitrary
 * uuid.
 */
const aliases: readonly string[] = Object.values(DashboardUUIDAlias);
/**
 * Declared outside the component so that the rotation hook is given the same function on each
 * render.
 */
const stay = () => undefined;

export const DashboardScreen = ({ navigation }: ScreenProps<'DashboardScreen'>) => {
  const { slug = '' } = useSlugContext();
  // Made anew only for another slug. The value goes into a context, where a new object on each
  // render would redraw everything that reads it.
  const analytics = useMemo(() => getAnalyticsApi(slug), [slug]);
  const { status, dashboardListData, selectedDashboardUUID: selected } = useFeatureConfigRestrictedDashboardList();
  // The notice shows only while no dashboard is open, so a failed load does not disturb a
  // dashboard that is already on the screen.
  const unread = useUnreadDashboards();
  // An alias is a placeholder and not an id to load. While one is selected, the area of the
  // widgets stays empty until a real uuid takes its place.
  const isOpen = selected !== undefined && !aliases.includes(selected);
  const orientation = useOrientation();
  const isLandscape = orientation === 'LANDSCAPE';
  const rotation = useWebviewScreenRotation(stay);
  const { left, right } = useSafeAreaInsets();
  // Scrolling depends on both the dashboard and the orientation. The button that toggles it is
  // left out in landscape.
  const { isScrollEnabled, toggleScroll } = useScrollLock(selected, orientation);
  // Until the widgets view reports otherwise, the first widget counts as shown: the previous
  // button is off and the next one is on.
  const [isFirst, setIsFirst] = useState(true);
  const [isLast, setIsLast] = useState(false);
  // Null as long as no dashboard is open, although landscape draws the step buttons even then.
  // This is why their handlers use optional calls and such a press does nothing.
  const widgets = useRef<WidgetSteps>(null);

  // One element serves both the header and the landscape panel. A phone on its side has no header,
  // so the panel is where it finds the button.
  const rotateButton = rotation.renderChartRotateButton({ touchableStyle: outlinedButton }, Ids.BTN_CHART_ROTATE);
  // Decides between three layouts. A phone in landscape drops the header and has the panel beside
  // the widgets; a tablet in landscape keeps the header and has the panel below them; portrait has
  // the header and no panel.
  const isPhoneOnItsSide = isLandscape && !isTablet;
  return (
    <VTSafeAreaView style={isPhoneOnItsSide && rotation.getLandscapePadding(left, right)}>
      {rotation.orientationChangeOverlayRenderer()}
      {isPhoneOnItsSide ? null : (
        <VTHeader isMenu navigation={navigation as object} navTitle="Dashboard" testID={Ids.BTN_SIDEBAR_MENU}>
          <VTHStack style={styles.buttons}>
            {!isLandscape && (
              <ScrollLockButton
                isScrollEnabled={isScrollEnabled}
                onPress={toggleScroll}
                styleModifier={outlinedButton}
                testID={Ids.BTN_SCROLL_LOCK}
              />
            )}
            {rotateButton}
          </VTHStack>
        </VTHeader>
      )}
      <CanAccess action={DASHBOARD.VIEW} no={<AccessDenied isMobile />}>
        {unread.hasFailed && !isOpen && (
          <UnreadNotice text="The dashboards could not be loaded." onRetry={unread.ask} />
        )}
        {status === 'SUCCESS' && dashboardListData.length === 0 && (
          <VTNoRecords customMessage="Visit WebApp to create your very first dashboard" />
        )}
        <VTView style={isPhoneOnItsSide ? styles.beside : styles.below}>
          <VTView style={styles.widgets}>
            {isOpen && (
              <AnalyticsClient value={analytics}>
                <DashboardWidgetsView
                  ref={widgets}
                  dashboardUUID={selected}
                  navigation={navigation}
                  isScrollEnabled={isScrollEnabled}
                  isLandscapeMode={isLandscape}
                  isTablet={isTablet}
                  openWaterfallEventBottomSheet={openWaterfallEventBottomSheet}
                  setIsPrevWidgetPressExhausted={setIsFirst}
                  setIsNextWidgetPressExhausted={setIsLast}
                />
              </AnalyticsClient>
            )}
          </VTView>
          {isLandscape && (
            <VTView style={isTablet ? styles.bottomPanel : styles.sidePanel}>
              {rotateButton}
              <WidgetButtons
                isFirst={isFirst}
                isLast={isLast}
                onPrevWidgetPress={() => widgets.current?.onPrevWidgetPress()}
                onNextWidgetPress={() => widgets.current?.onNextWidgetPress()}
              />
            </VTView>
          )}
        </VTView>
      </CanAccess>
    </VTSafeAreaView>
  );
};

/**
 * The side panel has a fixed width and the widgets take the rest: of 800 points across, 744 are
 * left for them.
 */
const styles = StyleSheet.create({
  buttons: { gap: 8, marginRight: 12, alignItems: 'center' },
  beside: { flex: 1, flexDirection: 'row' },
  below: { flex: 1 },
  widgets: { flex: 1 },
  sidePanel: { width: 56, alignItems: 'center', marginTop: 8 },
  bottomPanel: { paddingVertical: 8 },
});
