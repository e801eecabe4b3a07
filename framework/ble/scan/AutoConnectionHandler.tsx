// Connects a lone sensor by itself; of several the user picks one.
import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ConnectionManagerActions, ConnectionStateType } from '../connection/actions';
import { selectConnection, selectConnectRequest, selectScannedDevices } from '../selectors';

interface AutoConnectionHandlerProps {
  onMultiDeviceDetect: () => void;
  /** milliseconds */
  autoConnectionTime?: number;
  /** Screens rest while another one lies over them. */
  autoConnectDisabled?: boolean;
}

/** A sensor that was picked is still listed until the link before it has ended. */
const useIsConnectWanted = () => {
  const { isWaiting } = useAppSelector(selectConnectRequest);
  const { state } = useAppSelector(selectConnection);
  return isWaiting || state !== ConnectionStateType.DISCONNECTED;
};

export const AutoConnectionHandler = ({
  onMultiDeviceDetect,
  autoConnectionTime = 5000,
  autoConnectDisabled = false,
}: AutoConnectionHandlerProps) => {
  const dispatch = useAppDispatch();
  const devices = useAppSelector(selectScannedDevices);
  const { leftSensorId } = useAppSelector(selectConnectRequest);
  const isConnectWanted = useIsConnectWanted();
  const latest = useLatestRef({ onMultiDeviceDetect, device: devices[0] });
  const count = devices.length;
  const loneId = count === 1 ? devices[0]?.id : undefined;
  const isLeftAlone = loneId !== undefined && loneId === leftSensorId;
  const offeredCount = useRef(0);

  useEffect(() => {
    if (autoConnectDisabled) console.info('Auto connection is disabled!');
    if (autoConnectDisabled || isConnectWanted) return;
    const { device } = latest.current;
    const isNewChoice = count > 1 && count !== offeredCount.current;
    offeredCount.current = count;
    if (isNewChoice) latest.current.onMultiDeviceDetect();
    if (isNewChoice || !device || isLeftAlone) return;
    // While several sensors are listed, the choice opens again after this time: whoever closed it without a pick can
    // leave this screen meanwhile.
    const timer = setTimeout(() => {
      if (count > 1) return latest.current.onMultiDeviceDetect();
      console.info('Auto connecting to the device...');
      dispatch(ConnectionManagerActions.connectDevice(device));
    }, autoConnectionTime);
    return () => clearTimeout(timer);
  }, [count, loneId, isLeftAlone, autoConnectDisabled, isConnectWanted, autoConnectionTime, dispatch, latest]);

  return null;
};
