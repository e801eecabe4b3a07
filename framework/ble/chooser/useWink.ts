// Lets one sensor at a time blink its light, over a link that nobody else may use.
import { useEffect, useRef, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { usePreviousState } from '@/components/hooks/usePreviousState';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ConnectionManagerActions } from '../connection/actions';
import { ScanStatus } from '../scan/actions';
import { selectIsAnyLinkReady, selectScan } from '../selectors';
import { winkRequest } from './winkRequest';

/** The sensor is heard again a moment after scanning resumes. */
const unlockAfterMs = 2500;

/**
 * Runs a moment after scanning has resumed. That is the end of a wink, as the sensor itself drops the link after it.
 */
const useScanReturn = (onReturn: () => void) => {
  const { status } = useAppSelector(selectScan);
  const previous = usePreviousState(status);
  const latest = useLatestRef(onReturn);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (previous !== ScanStatus.disabled || status !== ScanStatus.enabled) return;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latest.current(), unlockAfterMs);
  }, [previous, status, latest]);
  useEffect(() => () => clearTimeout(timer.current), []);
};

export const useWink = () => {
  const dispatch = useAppDispatch();
  const isLinkReady = useAppSelector(selectIsAnyLinkReady);
  const [winked, setWinked] = useState<BLEDevice>();
  const [isWinking, setIsWinking] = useState(false);
  const pending = useRef<BLEDevice>(undefined);
  const isWinkingNow = useLatestRef(isWinking);

  useEffect(() => {
    if (!isLinkReady || !pending.current) return;
    dispatch(winkRequest(pending.current));
    pending.current = undefined;
  }, [isLinkReady, dispatch]);
  useScanReturn(() => {
    // If the link failed, the request was never sent: drop it, or it would go over the next link.
    pending.current = undefined;
    setIsWinking(false);
  });
  // When this screen is left during a wink, end the link: the screen below would take it for a sensor that the user
  // picked.
  useEffect(
    () => () => {
      if (isWinkingNow.current) dispatch(ConnectionManagerActions.disconnectDevice());
    },
    [dispatch, isWinkingNow],
  );

  const startWink = (device: BLEDevice) => {
    pending.current = device;
    setWinked(device);
    setIsWinking(true);
    dispatch(ConnectionManagerActions.connectDevice(device, true));
  };
  return { winked, isWinking, startWink };
};
