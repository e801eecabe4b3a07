/*
 * Reacts to a lost Bluetooth link with two effects: one clears away what a running read shows and
 * tells the user, the other calls `leave`. Both look at `isLeaving` when they run, so a departure
 * already under way causes neither a dialog nor a second call.
 */
import { type RefObject, useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { DIALOG_LIVE_TO_VA_TIMER, DIALOG_PROV_DISCONNECT, dismissDialog, showDialog } from '@/core/feedback/dialogs';
import { GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID, removeProgressFor } from '@/core/feedback/progress';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ConnectionStateType, selectConnection } from '@/framework/ble/public';

/**
 * Reports a lost link at once, but leaves the list only when it is on top: an analysis that lies over it can still be
 * read.
 */
export const useLostLink = (isLeaving: RefObject<boolean>, leave: () => void) => {
  const dispatch = useAppDispatch();
  const isLost = useAppSelector(selectConnection).state === ConnectionStateType.DISCONNECTED;
  const isOnTop = useSafeIsFocused();
  // Held in a ref so that a new `leave` function on a later render doesn't run the effect again.
  const latest = useLatestRef(leave);
  useEffect(() => {
    if (!isLost || isLeaving.current) return;
    dispatch(
      showDialog({
        id: DIALOG_PROV_DISCONNECT,
        title: 'Bluetooth',
        message: 'Device disconnected.',
        buttons: [{ text: 'OK', onPress: () => undefined }],
      }),
    );
    dispatch(removeProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
    dispatch(dismissDialog({ id: DIALOG_LIVE_TO_VA_TIMER }));
  }, [isLost, dispatch, isLeaving]);
  // Focus is a dependency: when the user comes back to the list with the link still lost, this
  // runs again and leaves then.
  useEffect(() => {
    if (isLost && isOnTop && !isLeaving.current) latest.current();
  }, [isLost, isOnTop, latest, isLeaving]);
};
