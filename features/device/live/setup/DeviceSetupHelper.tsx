/*
 * Starts the preparation when the link becomes ready and stops it when the link is no longer ready
 * or the component goes. Progress comes back through the listener functions, which are this
 * component's props.
 */
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectIsLinkReady } from '@/framework/ble/public';
import { SensorSetupActions, type SetupListener } from './actions';

/** Has each sensor prepared as soon as it takes requests, for as long as this is shown. Draws nothing. */
export const DeviceSetupHelper = (listener: SetupListener) => {
  const dispatch = useAppDispatch();
  const isReady = useAppSelector(selectIsLinkReady);
  const latest = useLatestRef(listener);
  useEffect(() => {
    if (!isReady) return;
    dispatch(
      SensorSetupActions.prepareSensor({
        // The preparation keeps this one listener for its whole run, so each function looks up the
        // newest props when called.
        setDevInfoData: info => latest.current.setDevInfoData(info),
        onDeviceSetupSuccess: profile => latest.current.onDeviceSetupSuccess(profile),
        onInitUnprovDeviceProfileSet: () => latest.current.onInitUnprovDeviceProfileSet(),
      }),
    );
    return () => void dispatch(SensorSetupActions.stopPreparing());
  }, [dispatch, isReady, latest]);
  return null;
};
