/*
 * Puts together the screen of a sensor's details: header, tab bar, a notice when the record could
 * not be read, and the bodies of the tabs opened so far. The route's params say which sensor and
 * tab to show, and useDetails holds the bodies back until the store is on that sensor. Leaving by
 * the header or by the back key takes the same path, through useAskedLeave to goBackTo.
 */
import { useDeferredValue, useState } from 'react';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTPane } from '@/components/kit/VTPane/VTPane';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { useAskedLeave } from '@/components/hooks/useAskedLeave';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import type { ScreenProps } from '@/core/navigation';
import { DeviceDetailsTestIDs } from '../testIds';
import { AnalysisButton } from './AnalysisButton';
import { goBackTo } from './goBack';
import { TabBar } from './TabBar';
import { bodyTestIds, tabBodies } from './tabBodies';
import { type DeviceDetailsParams, firstTab, isOutside, type TabKey, tabKeys, tabTitles } from './tabs';
import { useDetails, useListAtSensor, useUnreadDetails } from './useDetails';

/** A tab is made when it is first shown, and then kept. */
const useTabs = (params: DeviceDetailsParams) => {
  // Opened tabs, the latest first; the first entry is the one on show.
  const [shown, setShown] = useState<readonly TabKey[]>([firstTab(params)]);
  const [latestParams, setLatestParams] = useState(params);
  // Moves the tab to the front without listing it twice: with Data and Dashboard open, pressing
  // Dashboard gives Dashboard, Data.
  const open = (key: TabKey) => setShown(keys => [key, ...keys.filter(other => other !== key)]);
  // A link may come while the screen is open, for another tab or another sensor.
  if (params !== latestParams) {
    setLatestParams(params);
    // For the same sensor the tabs already open are kept. Another sensor starts with its first tab
    // alone, so the old tabs are not all built for it.
    if (params.deviceId === latestParams.deviceId) open(firstTab(params));
    else setShown([firstTab(params)]);
  }
  return { current: shown[0] ?? 'sensorDashboard', shown, open };
};

export const DeviceDetailsContainer = (screen: ScreenProps<'DeviceDetails'>) => {
  const { navigation, route } = screen;
  const { params } = route;
  const { deviceId, navSource, otherParams } = params;
  const isReady = useDetails(deviceId);
  const unread = useUnreadDetails(deviceId);
  // Called on every render with a flag, because a hook must not stand behind a condition.
  useListAtSensor(navSource === 'deeplink');
  useLeaveWithOrganisation(screen);
  const { current, shown, open } = useTabs(params);
  const leave = useAskedLeave(() => goBackTo(navSource, navigation));
  useBackKey(leave);
  // Draws the tab bar first, so that the screen opens at once; the content of the tab follows.
  const hasTabs = useDeferredValue(true, false);

  return (
    <VTSafeAreaView>
      <VTHeader navTitle={tabTitles[current]} onBackClicked={leave} hasTabs testID={DeviceDetailsTestIDs.BTN_BACK}>
        <AnalysisButton deviceId={deviceId} navigation={navigation} />
      </VTHeader>
      <TabBar current={current} disabled={isOutside(params) ? 'sensorDashboard' : undefined} onPress={open} />
      {unread.hasFailed && <UnreadNotice text="The sensor could not be loaded." onRetry={unread.ask} />}
      {tabKeys
        .filter(key => isReady && hasTabs && shown.includes(key))
        .map(key => {
          const Body = tabBodies[key];
          // The sensor's id is part of the key, so a body is built anew for another sensor and
          // carries no local state over. Tabs not on show stay mounted and are only hidden by the
          // pane.
          return (
            <VTPane key={`${key} ${deviceId}`} isShown={key === current}>
              <Body deviceId={deviceId} otherParams={otherParams} navigation={navigation} testID={bodyTestIds[key]} />
            </VTPane>
          );
        })}
    </VTSafeAreaView>
  );
};
