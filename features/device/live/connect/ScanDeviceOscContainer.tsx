// Connects the sensor at hand and prepares it to be read live.
import { useEffect, useRef, useState } from 'react';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { BleMasterControllerWrapperActions, selectIsLinkReady } from '@/framework/ble/public';
import {
  BusyStep,
  ConnectionStep,
  fieldScreenStyles,
  SearchStep,
  SensorFinder,
  useFieldScreen,
} from '@/framework/ble/views';
import type { SensorFormProfile } from '../profile';
import type { DevInfoData } from '../setup/devInfo';
import { DeviceSetupHelper } from '../setup/DeviceSetupHelper';
import { PostSetupAutoConnectHelper } from '../setup/PostSetupAutoConnectHelper';

/**
 * Starts the BLE framework on mounting, and again when the screen gains focus after a snapshot,
 * since leaving a snapshot disconnects the device.
 */
const useFramework = (isFocused: boolean, isComingBackFromSnapshotMode: boolean) => {
  const dispatch = useAppDispatch();
  useFieldScreen('ScanDeviceOscScreen');
  // `void` drops the result of the dispatch. React would take a returned function for a cleanup.
  useEffect(() => void dispatch(BleMasterControllerWrapperActions.startBLEFramework(false)), [dispatch]);
  useEffect(() => {
    // Returning to a mounted screen doesn't run the effect above, so this one depends on focus.
    // The flag stays in the route params, and each regained focus starts the framework again while
    // it is set.
    if (isFocused && isComingBackFromSnapshotMode) dispatch(BleMasterControllerWrapperActions.startBLEFramework(false));
  }, [dispatch, isFocused, isComingBackFromSnapshotMode]);
};

export const ScanDeviceOscContainer = ({ navigation, route }: ScreenProps<'ScanDeviceOscScreen'>) => {
  // Opened without params, the screen is in live mode and not returning from a snapshot.
  const { isTestMode = false, isComingBackFromSnapshotMode = false } = route.params ?? {};
  const isFocused = useSafeIsFocused();
  const [timeLineData, setTimeLineData] = useState<TimeLineData>([]);
  // Rises when the setup helper reports the profile of an unprovisioned device. While it is set,
  // the auto connect helper replaces the sensor finder, and both timeline steps are told that they
  // are restarting.
  const [unprovSetupInProgress, setUnprovSetupInProgress] = useState(false);
  // Filled by the setup helper and read on success. It never affects what is drawn, so a ref
  // spares a render. It stays undefined if setup succeeds without reporting any info.
  const devInfoData = useRef<DevInfoData>(undefined);
  // The setup of an unprovisioned device counts as ready even while the link is down, so the third
  // step stays visible throughout.
  const isReady = useAppSelector(selectIsLinkReady) || unprovSetupInProgress;
  useFramework(isFocused, isComingBackFromSnapshotMode);
  useBackKey(() => navigation.goBack());

  // Ends the setup state before moving on. Otherwise a user who comes back to this screen would
  // find the auto connect helper still in place of the sensor finder.
  const navigateToSensorsList = (profile: SensorFormProfile) => {
    setUnprovSetupInProgress(false);
    navigation.navigate('LiveOscStackNavigator', {
      screen: 'SensorListOscScreen',
      params: { profile, devInfoData: devInfoData.current, isTestMode },
    });
  };

  // The steps write to one shared timeline, each under its own `stepIndex` from 0 to 2, so two
  // steps must not use the same index.
  const place = { timeLineData, setTimeLineData };
  // The setup helper is mounted only while the screen has focus. Under another screen it is gone
  // and can't call `navigateToSensorsList` a second time.
  return (
    <VTSafeAreaView style={fieldScreenStyles.screen} statusBarMode="light">
      <VTHeader
        navTitle={isTestMode ? 'Test Mode' : 'Live Mode'}
        onBackClicked={() => navigation.goBack()}
        testID="FEATURES/DEVICE/LIVE/SCAN/BTN_BACK"
      />
      {unprovSetupInProgress ? (
        <PostSetupAutoConnectHelper setUnprovSetupInProgress={setUnprovSetupInProgress} />
      ) : (
        <SensorFinder navigation={navigation} />
      )}
      {isFocused ? (
        <DeviceSetupHelper
          onDeviceSetupSuccess={navigateToSensorsList}
          onInitUnprovDeviceProfileSet={() => setUnprovSetupInProgress(true)}
          setDevInfoData={info => (devInfoData.current = info)}
        />
      ) : null}
      <VTScrollView bounces={false} contentContainerStyle={fieldScreenStyles.timeline}>
        <VTView>
          <SearchStep
            {...place}
            stepIndex={0}
            purpose={isTestMode ? 'test_mode' : 'live_mode'}
            isRestarting={unprovSetupInProgress}
          />
          <ConnectionStep {...place} stepIndex={1} isRestarting={unprovSetupInProgress} />
          {/* Under another screen its spinner would go on turning. */}
          {isReady && isFocused ? (
            <BusyStep
              {...place}
              stepIndex={2}
              title={`Preparing the device for ${isTestMode ? 'Test' : 'LIVE'} mode`}
            />
          ) : null}
        </VTView>
      </VTScrollView>
    </VTSafeAreaView>
  );
};
