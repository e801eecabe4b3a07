/*
 * Reconnects to the last connected sensor if it turns up in the scan results within 20 seconds of
 * a disconnect. One effect follows the connection: it remembers the device and opens and closes
 * the waiting time. The other compares each new scan list with that device. They share the two
 * refs, so nothing is sought unless a connection was seen before.
 */
import { useEffect, useRef } from 'react';
import { toast, TOAST_UNPROV_DEVICE_NOT_DISCOVERED_LIVE_MODE } from '@/core/feedback/toasts';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import {
  ConnectionManagerActions,
  ConnectionStateType,
  selectConnection,
  selectScannedDevices,
} from '@/framework/ble/public';

const patienceMs = 20_000;

interface PostSetupAutoConnectHelperProps {
  setUnprovSetupInProgress: (isInProgress: boolean) => void;
}

/** Finds a sensor again that restarts with its first profile. Draws nothing. */
export const PostSetupAutoConnectHelper = ({ setUnprovSetupInProgress }: PostSetupAutoConnectHelperProps) => {
  const dispatch = useAppDispatch();
  const { state, device } = useAppSelector(selectConnection);
  const found = useAppSelector(selectScannedDevices);
  const sought = useRef<BLEDevice>(undefined);
  const isWaiting = useRef(false);
  const latest = useLatestRef({ device, setUnprovSetupInProgress });

  useEffect(() => {
    // Read through the ref, so a change of the device alone doesn't restart the effect and its
    // timer.
    if (state === ConnectionStateType.CONNECTED) sought.current = latest.current.device ?? undefined;
    if (state !== ConnectionStateType.DISCONNECTED) return;
    isWaiting.current = true;
    const giveUp = setTimeout(() => {
      isWaiting.current = false;
      latest.current.setUnprovSetupInProgress(false);
      const title = 'Device discovery timed-out';
      const message = 'Unable to find the unprovisioned device during LIVE mode preparation.';
      const id = TOAST_UNPROV_DEVICE_NOT_DISCOVERED_LIVE_MODE;
      dispatch(toast({ title, message, kind: 'info', timeoutMs: 5000, id }));
    }, patienceMs);
    // Also runs when the state moves on from DISCONNECTED, so the time-out message can't appear
    // after that.
    return () => {
      isWaiting.current = false;
      clearTimeout(giveUp);
    };
  }, [state, latest, dispatch]);

  useEffect(() => {
    const device = sought.current;
    if (!isWaiting.current || !device || !found.some(({ id }) => id === device.id)) return;
    // Cleared before connecting, or the next scan result would ask for a second connection.
    isWaiting.current = false;
    dispatch(ConnectionManagerActions.connectDevice(device));
  }, [found, dispatch]);
  return null;
};
