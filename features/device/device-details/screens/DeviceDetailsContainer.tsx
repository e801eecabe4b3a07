import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTHeader } from '@/components/component';
import { VTPane, VTSafeAreaView, VTScrollView, VTText, VTView } from '@/components/core';
import { useBackKey } from '@/components/hooks/useBackKey';
import { NothingYet } from '@/components/screen-state/emptyStack';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { DeviceActivityContainer } from '@/features/activity-logs/views';
import { deviceDetailsActions } from '../details/actions';
import { type DeviceDetailsParams, firstTab, isOutside, type TabKey, tabKeys, tabTitles } from './tabs';

/** The others have nothing to show yet. */
const contents: { [key in TabKey]?: ComponentType } = { deviceLogs: DeviceActivityContainer };

const useDetails = (deviceId?: number | string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  useEffect(() => {
    if (!slug || !deviceId) return;
    dispatch(deviceDetailsActions.fetchDeviceDetails(slug, deviceId));
    return () => void dispatch(deviceDetailsActions.resetDeviceDetails());
  }, [dispatch, slug, deviceId]);
};

/** A tab is made when it is first shown, and then kept. */
const useTabs = (params: DeviceDetailsParams | undefined) => {
  const [shown, setShown] = useState<readonly TabKey[]>([firstTab(params ?? {})]);
  const [latestParams, setLatestParams] = useState(params);
  const open = (key: TabKey) => setShown(keys => [key, ...keys.filter(other => other !== key)]);
  // A link may come while the screen is open, for another tab of it.
  if (params !== latestParams) {
    setLatestParams(params);
    open(firstTab(params ?? {}));
  }
  return { current: shown[0], shown, open };
};

export const DeviceDetailsContainer = ({ navigation, route }: ScreenProps<'DeviceDetails'>) => {
  const params = (route.params ?? {}) as DeviceDetailsParams;
  useDetails(params.deviceId);
  const { current, shown, open } = useTabs(route.params);

  const leave = () => {
    navigation.goBack();
    if (params.navSource === 'powertrain_screen')
      navigation.navigate('PowertrainsStack', { screen: 'PowertrainsScreen' });
  };
  useBackKey(leave);

  return (
    <VTSafeAreaView>
      <VTHeader navTitle="Device Details" onBackClicked={leave} testID="FEATURES/DEVICE/DEVICE_DETAILS/BTN_BACK" />
      <VTView style={styles.bar}>
        <VTScrollView horizontal showsHorizontalScrollIndicator={false}>
          {tabKeys.map(key => (
            <TouchableOpacity
              key={key}
              disabled={key === 'sensorDashboard' && isOutside(params)}
              onPress={() => open(key)}
              style={[styles.tab, key === current && styles.currentTab]}
              role="tab"
              aria-selected={key === current}
              testID={`DEVICE_DETAILS/${key}`}
            >
              <VTText fontWeight="medium" color={key === current ? Colors.secondaryText : `${Colors.secondaryText}99`}>
                {tabTitles[key]}
              </VTText>
            </TouchableOpacity>
          ))}
        </VTScrollView>
      </VTView>
      {tabKeys
        .filter(key => shown.includes(key))
        .map(key => {
          const Content = contents[key] ?? NothingYet;
          return (
            <VTPane key={key} isShown={key === current}>
              <Content />
            </VTPane>
          );
        })}
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  bar: { height: 46, backgroundColor: Colors.primaryVariant },
  tab: {
    paddingHorizontal: 16,
    justifyContent: 'center',
    height: 46,
    borderBottomWidth: 3,
    borderBottomColor: Colors.transparent,
  },
  currentTab: { borderBottomColor: Colors.secondary },
});
