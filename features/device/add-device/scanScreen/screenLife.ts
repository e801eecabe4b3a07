// What the screen of a set-up starts, and ends when it is left.
import { useEffect } from 'react';
import { AutoLoggerActions } from '@/core/logging/autoLogger';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import {
  deviceDetailsActions,
  DeviceProfileDownloadActions,
  selectDeviceDetails,
} from '@/features/device/records/public';
import { BleMasterControllerWrapperActions, selectIsBLEFrameworkRunning } from '@/framework/ble/public';
import { startFrameworkWithDisclosure } from './startFramework';

/** A sensor is looked for only once everything is captured. */
export const useFrameworkOnceCaptured = (isComplete: boolean) => {
  const dispatch = useAppDispatch();
  const isRunning = useAppSelector(selectIsBLEFrameworkRunning);
  const shouldStart = isComplete && !isRunning;
  useEffect(() => {
    if (!shouldStart) return;
    let isWanted = true;
    // Whoever has left the screen may still answer what it asked, and nobody would stop the search.
    void startFrameworkWithDisclosure(action => (isWanted ? dispatch(action) : action));
    return () => void (isWanted = false);
  }, [shouldStart, dispatch]);
  useEffect(() => {
    if (isComplete) return;
    console.info('Required Images not present and/or orientation not selected, stopping BLE Framework');
    dispatch(BleMasterControllerWrapperActions.stopBLEFramework());
  }, [isComplete, dispatch]);
};

/** Records a log while the screen is open, to be sent along when the user asks support for help. */
export const useOwnLog = (isOfflinePhotoSync: boolean) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isOfflinePhotoSync) dispatch(AutoLoggerActions.startAutoLogger());
    return () => void dispatch(AutoLoggerActions.resetAutoLogger());
  }, [isOfflinePhotoSync, dispatch]);
};

/**
 * The set-up may have begun at the sensor's details, which then read the new unit and its profile. Those of another sensor
 * may hold edits that nobody has saved yet.
 */
export const useFreshDetails = (deviceId?: number | string) => {
  const store = useAppStore();
  useEffect(
    () => () => {
      if (Number(selectDeviceDetails(store.getState()).deviceId) !== Number(deviceId)) return;
      store.dispatch(deviceDetailsActions.resetDeviceDetails());
      store.dispatch(DeviceProfileDownloadActions.resetDeviceProfileDownloadState());
    },
    [store, deviceId],
  );
};
