// Logs that the sensor at hand got a new battery, with or without network.
import { useEffect, useState } from 'react';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { useUnsavedWork } from '@/components/hooks/useUnsavedWork';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  BleMasterControllerWrapperActions,
  ConnectionStateType,
  selectConnection,
  selectIsBLEFrameworkRunning,
} from '@/framework/ble/public';
import {
  BusyStep,
  ConnectionStep,
  fieldScreenStyles,
  SearchStep,
  SensorFinder,
  useFieldScreen,
} from '@/framework/ble/views';
import { OfflineSyncDevInfoValidator } from '../offlineInfo/OfflineSyncDevInfoValidator';
import { ValidationProgressState as State } from '../offlineInfo/types';
import { useLeaveGuard } from '../useLeaveGuard';
import { saveOfflineBatteryReplaceData } from './saveOfflineBatteryReplaceData';

/**
 * A state counts as busy only if it has a title here; any other gives undefined.
 * `saveOfflineBatteryReplaceData` sets IN_PROGRESS before it asks and SAVING after a yes, so the
 * first title also stands while the question is open.
 */
const busyTitles: Partial<Record<State, string>> = {
  [State.IN_PROGRESS]: 'Device validation in progress',
  [State.SAVING]: 'Processing, please wait',
};

/**
 * Progress is written from outside: the validator and the save both get `setState`, and the screen
 * derives its titles, locks and steps from that one value.
 */
export const BLEBatteryReplaceScreen = ({ navigation }: ScreenProps<'BLEBatteryReplaceScreen'>) => {
  const dispatch = useAppDispatch();
  // Every status but 'online' counts as offline. The save then asks its question from the sensor
  // id and organisation name alone, without calling the cloud.
  const isOffline = useInternetStatus() !== 'online';
  const [state, setState] = useState(State.INIT);
  const [timeLineData, setTimeLineData] = useState<TimeLineData>([]);
  const isRunning = useAppSelector(selectIsBLEFrameworkRunning);
  const isConnected = useAppSelector(selectConnection).state === ConnectionStateType.CONNECTED;
  const busyTitle = busyTitles[state];
  // Needs the link as well as the title. If the sensor drops out during IN_PROGRESS, this turns
  // false, so the back button is enabled and the busy step disappears, while the finder keeps
  // resting and the work still counts as unsaved.
  const isBusy = isConnected && busyTitle !== undefined;
  // Also while the question stands, although the sensor may be gone by then.
  useUnsavedWork(busyTitle !== undefined);
  useFieldScreen('BLEBatteryReplaceScreen');
  // `void` makes the effect return undefined; React would take any other returned value for a
  // clean-up function.
  useEffect(() => void dispatch(BleMasterControllerWrapperActions.startBLEFramework(false)), [dispatch]);
  // `removeGuard` is handed to the validator, so that the guard can be lifted from there too.
  const { removeGuard } = useLeaveGuard(navigation, isBusy);

  // The steps write to one shared timeline, so each needs its own `stepIndex`: 0 for the search, 1
  // for the connection, 2 for the busy step.
  const place = { timeLineData, setTimeLineData };
  return (
    <VTSafeAreaView style={fieldScreenStyles.screen} statusBarMode="light">
      <VTHeader
        navTitle="Log Battery-Replacement"
        onBackClicked={() => navigation.goBack()}
        isBackDisabled={isBusy}
        testID="FEATURES/DEVICE/BATTERY_REPLACE/BTN_BACK"
      />
      {/* The question stands, even if the sensor drops its link meanwhile. */}
      <SensorFinder navigation={navigation} isResting={busyTitle !== undefined} />
      <OfflineSyncDevInfoValidator
        saveOfflineData={(serialNumber, deviceId, _org, slug, orgName) =>
          saveOfflineBatteryReplaceData({ deviceId, serialNumber }, slug, orgName, isOffline, setState, dispatch)
        }
        featureName="Log Battery-Replacement"
        successToastMessage="Marked battery replacement for the device"
        setDevInfoValidationInProgress={setState}
        removeIOSBeforeNavListener={removeGuard}
        navigation={{ pop: () => navigation.goBack() }}
      />
      <VTScrollView contentContainerStyle={fieldScreenStyles.timeline}>
        <VTView>
          {isRunning ? <SearchStep {...place} stepIndex={0} purpose="battery_replace" /> : null}
          <ConnectionStep {...place} stepIndex={1} />
          {isBusy ? <BusyStep {...place} stepIndex={2} title={busyTitle} /> : null}
        </VTView>
      </VTScrollView>
    </VTSafeAreaView>
  );
};
