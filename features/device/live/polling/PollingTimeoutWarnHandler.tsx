/*
 * Shows a countdown dialog when the poller warns that its time is nearly up, and carries the
 * user's answer back as events. The handler listens for the warning and puts the dialog into the
 * store; the dialog counts down by itself until the stop event switches it to its timed-out form.
 * Nothing here touches the poller directly.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOwnDialog } from '@/components/hooks/useOwnDialog';
import { VTDialogButtons } from '@/components/hosts/dialogs/VTDialogButtons';
import {
  eventExtendPollingTimeout,
  eventPollingAllowRetry,
  eventPollingStopped,
  eventPollingTimeoutWarn,
  nativeEventEmitter,
} from '@/core/config/events';
import { DIALOG_POLLING_TIMEOUT_WARN, dismissDialog, showDialog } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getDeviceType, selectConnection } from '@/framework/ble/public';
import { defaultTimeoutWarnDelta } from './constants';

const useTimeLeft = () => {
  // The constant is in milliseconds. This count is for display only: reaching zero ends nothing,
  // as the timed-out state comes from the event alone.
  const [seconds, setSeconds] = useState(defaultTimeoutWarnDelta / 1000);
  const [isTimedOut, setTimedOut] = useState(false);
  useEffect(() => {
    const end = () => setTimedOut(true);
    nativeEventEmitter.addListener(eventPollingStopped, end);
    // The updater form is needed because the effect runs once and would otherwise keep seeing the
    // first value. The count may go below zero, where the text turns empty.
    const ticking = setInterval(() => setSeconds(left => left - 1), 1000);
    return () => {
      nativeEventEmitter.removeListener(eventPollingStopped, end);
      clearInterval(ticking);
    };
  }, []);
  return { timerText: seconds > 0 ? String(seconds) : '', isTimedOut };
};

export const PollingTimeoutWarnDialog = ({ requestExtension }: { requestExtension: () => void }) => {
  const dispatch = useAppDispatch();
  const { device } = useAppSelector(selectConnection);
  const { timerText, isTimedOut } = useTimeLeft();
  const name = device ? getDeviceType(device) : 'Device';
  const close = () => dispatch(dismissDialog({ id: DIALOG_POLLING_TIMEOUT_WARN }));
  // After a timeout, closing the dialog also announces that a retry is allowed.
  const end = () => {
    close();
    nativeEventEmitter.emit(eventPollingAllowRetry);
  };
  const extend = () => {
    requestExtension();
    close();
  };
  // Before the timeout, Cancel only hides the warning: the poller is not told, so its deadline
  // stands. Once timed out, extending is no longer offered.
  const buttons = isTimedOut
    ? [{ text: 'Ok', onPress: end }]
    : [
        { text: 'Yes', onPress: extend },
        { text: 'Cancel', onPress: close },
      ];
  return (
    <VTView>
      <VTView style={styles.content}>
        <VTText fontSize="h2" fontWeight="semiBold" style={styles.text}>
          {isTimedOut ? 'Sensor Data Reading has Timed Out' : 'Sensor Data Reading will Timeout'}
        </VTText>
        <VTText style={styles.text}>
          {isTimedOut
            ? `Sensor data reading has timeout to conserve ${name} battery life.`
            : `Sensor data reading will timeout \nin ${timerText}s to \nconserve ${name} battery life.\n\nDo you want to extend the time ?`}
        </VTText>
      </VTView>
      <VTDialogButtons buttons={buttons} />
    </VTView>
  );
};

/**
 * Defined outside the component because it needs no state; SingleValueSensorPollingHandler answers
 * this event with poller.extend.
 */
const extendTimeout = () => nativeEventEmitter.emit(eventExtendPollingTimeout);

/** Warns before the polling ends, over whatever chart shows it. Draws nothing. */
export const PollingTimeoutWarnHandler = () => {
  const dispatch = useAppDispatch();
  useOwnDialog(DIALOG_POLLING_TIMEOUT_WARN);
  useEffect(() => {
    const handlePollingTimeoutWarn = () => {
      // The element is made anew for each warning, and its countdown starts when the dialog
      // mounts.
      const customComponentJSXElement = <PollingTimeoutWarnDialog requestExtension={extendTimeout} />;
      dispatch(showDialog({ id: DIALOG_POLLING_TIMEOUT_WARN, customComponentJSXElement }));
    };
    nativeEventEmitter.addListener(eventPollingTimeoutWarn, handlePollingTimeoutWarn);
    return () => nativeEventEmitter.removeListener(eventPollingTimeoutWarn, handlePollingTimeoutWarn);
  }, [dispatch]);
  return null;
};

const styles = StyleSheet.create({ content: { padding: 20, gap: 14 }, text: { textAlign: 'center' } });
