// Restarts a sensor from beside the machine, outside its busy times.
import { useEffect, useRef, useState } from 'react';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { TimelineStep } from '@/components/kit/TimelineStep/TimelineStep';
import { styles as timelineStyles } from '@/components/kit/TimelineStep/styles';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { toast } from '@/core/feedback/toasts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { secondsToMinutes } from '@/core/utils/numbers';
import {
  BleMasterControllerWrapperActions as Framework,
  ConnectionManagerActions,
  selectConnectRequest,
  selectIsBLEFrameworkRunning,
  selectIsLinkReady,
} from '@/framework/ble/public';
import {
  BusyStep,
  ConnectionStep,
  DoneCircleComponent,
  fieldScreenStyles,
  ProgressCircleComponent,
  SearchStep,
  SensorFinder,
  useFieldScreen,
} from '@/framework/ble/views';
import { useLeaveGuard } from '../useLeaveGuard';
import { RebootDeviceHandler } from './RebootDeviceHandler';
import { DeviceRebootHandlerState as State } from './types';
import { useRebootClock } from './useRebootClock';

const clockTitle = ({ isReady, secondsToWait = 0 }: ReturnType<typeof useRebootClock>) => {
  if (isReady === undefined) return 'Checking if device is busy';
  return isReady ? 'Device is ready to be reboot' : `Device busy, trying after: ${secondsToMinutes(secondsToWait)}`;
};

const busyTitles: Partial<Record<State, string>> = {
  [State.PROGRESS]: 'Reboot device in progress',
  [State.SUCCESS]: 'Waiting for the device to disconnect',
};

const useFrameworkWhile = (isReady: boolean | undefined) => {
  const dispatch = useAppDispatch();
  const { leftSensorId } = useAppSelector(selectConnectRequest);
  const latestLeft = useLatestRef(leftSensorId);
  const leftBefore = useRef<string>(undefined);
  useEffect(() => {
    if (isReady === undefined) return undefined;
    dispatch(isReady ? Framework.startBLEFramework(false) : Framework.stopBLEFramework());
    if (!isReady) return undefined;
    // Each start forgets which sensor was left: without this, one that was would be restarted after each busy time.
    if (leftBefore.current) dispatch(ConnectionManagerActions.leaveDevice());
    return () => void (leftBefore.current = latestLeft.current);
  }, [isReady, latestLeft, dispatch]);
};

/** While the chooser lies over the screen, a link there is none of its business. */
const useOwnLink = () => {
  const isReady = useAppSelector(selectIsLinkReady);
  const isFocused = useSafeIsFocused();
  const [kept, setKept] = useState(false);
  if (isFocused && kept !== isReady) setKept(isReady);
  return kept;
};

export const RebootDeviceScreen = ({ navigation }: ScreenProps<'RebootDeviceScreen'>) => {
  const dispatch = useAppDispatch();
  const [rebootState, setRebootState] = useState(State.INIT);
  const [timeLineData, setTimeLineData] = useState<TimeLineData>([]);
  const clock = useRebootClock(rebootState);
  const isLinkReady = useOwnLink();
  const isRunning = useAppSelector(selectIsBLEFrameworkRunning);
  const isBusy = rebootState === State.PROGRESS || rebootState === State.SUCCESS;
  useFieldScreen('RebootDeviceScreen');
  useFrameworkWhile(clock.isReady);
  const { leave } = useLeaveGuard(navigation, isBusy);

  const latest = useLatestRef({ rebootState, leave });
  const wasReady = useRef(false);
  useEffect(() => {
    const isLost = wasReady.current && !isLinkReady;
    wasReady.current = isLinkReady;
    if (!isLost) return;
    if (latest.current.rebootState === State.SUCCESS) {
      dispatch(toast({ title: 'Device Reboot Successful', kind: 'success' }));
      latest.current.leave();
    }
    setRebootState(State.INIT);
  }, [isLinkReady, latest, dispatch]);

  const place = { timeLineData, setTimeLineData };
  return (
    <VTSafeAreaView style={fieldScreenStyles.screen} statusBarMode="light">
      <VTHeader
        navTitle="Reboot Device"
        onBackClicked={() => navigation.goBack()}
        isBackDisabled={isBusy}
        testID="FEATURES/DEVICE/REBOOT/BTN_BACK"
      />
      <SensorFinder navigation={navigation} />
      {isLinkReady ? <RebootDeviceHandler setDevRebootState={setRebootState} /> : null}
      <VTScrollView contentContainerStyle={fieldScreenStyles.timeline}>
        <VTView>
          <TimelineStep
            {...place}
            stepIndex={0}
            stepTitleText={clockTitle(clock)}
            circleComponent={clock.isReady ? <DoneCircleComponent /> : <ProgressCircleComponent />}
            defaultVisibility
          />
          {isRunning ? (
            <SearchStep {...place} stepIndex={1} purpose="reboot" viewStyle={timelineStyles.largerTimelineView} />
          ) : null}
          <ConnectionStep {...place} stepIndex={2} />
          {isBusy ? <BusyStep {...place} stepIndex={3} title={busyTitles[rebootState] ?? ''} /> : null}
        </VTView>
      </VTScrollView>
    </VTSafeAreaView>
  );
};
