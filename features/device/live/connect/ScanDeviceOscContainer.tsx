// Connects the sensor at hand and prepares it to be read live.
import { useEffect, useRef, useState } from 'react';
import { type TimeLineData, TimelineStep, timelineStyles, VTHeader } from '@/components/component';
import { VTSafeAreaView, VTScrollView, VTView } from '@/components/core';
import { useFieldFlow } from '@/components/hooks';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import type { ScreenProps } from '@/core/navigation';
import { allowSleep, keepAwake } from '@/core/phone/keepAwake';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  BleMasterControllerWrapperActions,
  getConnectionStepTitle,
  selectConnection,
  selectIsConnecting,
  selectIsLinkReady,
} from '@/framework/ble/public';
import {
  AutoConnectionHandler,
  DoneCircleComponent,
  ProgressCircleComponent,
  withBleErrorOrPressBlueButtonView,
} from '@/framework/ble/views';
import type { SensorFormProfile } from '../profile';
import type { DevInfoData } from '../setup/devInfo';
import { DeviceSetupHelper } from '../setup/DeviceSetupHelper';
import { PostSetupAutoConnectHelper } from '../setup/PostSetupAutoConnectHelper';
import { styles } from './styles';

const awakeName = 'ScanDeviceOscScreen';

const useFramework = (isFocused: boolean, isComingBackFromSnapshotMode: boolean) => {
  const dispatch = useAppDispatch();
  useFieldFlow();
  useEffect(() => {
    keepAwake(awakeName);
    dispatch(BleMasterControllerWrapperActions.startBLEFramework(false));
    return () => {
      allowSleep(awakeName);
      dispatch(BleMasterControllerWrapperActions.stopBLEFramework());
    };
  }, [dispatch]);
  useEffect(() => {
    if (isFocused && isComingBackFromSnapshotMode) dispatch(BleMasterControllerWrapperActions.startBLEFramework(false));
  }, [dispatch, isFocused, isComingBackFromSnapshotMode]);
};

export const ScanDeviceOscContainer = ({ navigation, route }: ScreenProps<'ScanDeviceOscScreen'>) => {
  const { isTestMode = false, isComingBackFromSnapshotMode = false } = route.params ?? {};
  const isFocused = useSafeIsFocused();
  const [timeLineData, setTimeLineData] = useState<TimeLineData>([]);
  const [unprovSetupInProgress, setUnprovSetupInProgress] = useState(false);
  const devInfoData = useRef<DevInfoData>(undefined);
  const { device } = useAppSelector(selectConnection);
  const isConnecting = useAppSelector(selectIsConnecting) || unprovSetupInProgress;
  const isReady = useAppSelector(selectIsLinkReady) || unprovSetupInProgress;
  useFramework(isFocused, isComingBackFromSnapshotMode);
  useBackKey(() => navigation.goBack());

  const navigateToSensorsList = (profile: SensorFormProfile) => {
    setUnprovSetupInProgress(false);
    navigation.navigate('LiveOscStackNavigator', {
      screen: 'SensorListOscScreen',
      params: { profile, devInfoData: devInfoData.current, isTestMode },
    });
  };

  const place = { timeLineData, setTimeLineData, defaultVisibility: true };
  const step = timelineStyles.defaultTimelineView;
  const purpose = isTestMode ? 'test_mode' : 'live_mode';
  return (
    <VTSafeAreaView style={styles.screen} statusBarMode="light">
      <VTHeader
        navTitle={isTestMode ? 'Test Mode' : 'Live Mode'}
        onBackClicked={() => navigation.goBack()}
        testID="FEATURES/DEVICE/LIVE/SCAN/BTN_BACK"
      />
      {unprovSetupInProgress ? (
        <PostSetupAutoConnectHelper setUnprovSetupInProgress={setUnprovSetupInProgress} />
      ) : (
        <AutoConnectionHandler
          autoConnectDisabled={!isFocused}
          onMultiDeviceDetect={() => navigation.navigate('BLEDeviceListScreen')}
        />
      )}
      {isFocused ? (
        <DeviceSetupHelper
          onDeviceSetupSuccess={navigateToSensorsList}
          onInitUnprovDeviceProfileSet={() => setUnprovSetupInProgress(true)}
          setDevInfoData={info => (devInfoData.current = info)}
        />
      ) : null}
      <VTScrollView bounces={false} contentContainerStyle={styles.timeline}>
        <VTView>
          <TimelineStep
            {...place}
            stepIndex={0}
            viewStyle={step}
            content={withBleErrorOrPressBlueButtonView(0, timeLineData, setTimeLineData, isConnecting, purpose)}
          />
          {isConnecting ? (
            <TimelineStep
              {...place}
              stepIndex={1}
              viewStyle={step}
              stepTitleText={getConnectionStepTitle(isReady, device)}
              circleComponent={isReady ? <DoneCircleComponent /> : <ProgressCircleComponent />}
            />
          ) : null}
          {isReady ? (
            <TimelineStep
              {...place}
              stepIndex={2}
              viewStyle={step}
              stepTitleText={`Preparing the device for ${isTestMode ? 'Test' : 'LIVE'} mode`}
              circleComponent={<ProgressCircleComponent />}
            />
          ) : null}
        </VTView>
      </VTScrollView>
    </VTSafeAreaView>
  );
};
