// The sidebar's rows for log files. They appear after some presses on the app's version.
import { useCallback, useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { pictures } from '@/assets/pictures';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { SidebarItem } from '@/components/kit/SidebarItem/SidebarItem';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { clicksCountToEnableLogs } from '@/core/config/constants';
import { removeProgressFor, showProgressFor, UPLOAD_LOG_FILE_ID } from '@/core/feedback/progress';
import { TOAST_UPLOAD_LOGS, toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { deleteAllLogFiles } from '@/core/logging/logger';
import { uploadLogFileToS3 } from '@/core/logging/loggerUpload';
import { useAppDispatch } from '@/core/store';
import { useLogSwitch } from './useLogSwitch';

const disableIconHeight = 22;

export interface FileLogControlsHandle {
  /** The host calls it at each press on the version text. */
  onVersionClick(): void;
}

interface FileLogControlsProps {
  ref?: Ref<FileLogControlsHandle>;
  /** Called when logging turns on, so that the host brings the rows into view. */
  onLogEnable: () => void;
}

const useSendLogs = () => {
  const dispatch = useAppDispatch();
  // The progress is shown for exactly as long as the upload runs, and the toast follows once it is
  // removed. A successful upload is also reported to Bugsnag with its file name, so that the logs
  // can be found from there.
  return useCallback(async () => {
    VTHapticFeedback.soft();
    dispatch(showProgressFor(UPLOAD_LOG_FILE_ID));
    const { isSuccess, uploadedLogFileName } = await uploadLogFileToS3();
    dispatch(removeProgressFor(UPLOAD_LOG_FILE_ID));
    if (isSuccess) VTBugsnag.notify(`Submitted manual logs to S3 | File name = ${uploadedLogFileName}`);
    const [title, message] = isSuccess
      ? ['Logs Sent', 'App logs sent']
      : ['Logs Sending Failed', 'Unable to Send App logs'];
    dispatch(toast({ title, message, kind: isSuccess ? 'success' : 'error', id: TOAST_UPLOAD_LOGS }));
  }, [dispatch]);
};

export const FileLogControls = ({ ref, onLogEnable }: FileLogControlsProps) => {
  const [isOn, setIsOn] = useLogSwitch();
  // A ref and not state, because counting a press changes nothing on screen. It starts at 0 with
  // each mount.
  const presses = useRef(0);
  // The effect and the press handler read the host's callback through this ref, so a new function
  // from the host neither runs the effect again nor renews the handle.
  const enabled = useLatestRef(onLogEnable);
  const sendLogs = useSendLogs();

  // Waits until the rows are drawn, so the host can bring them into view. It also runs when the
  // stored switch turns out to be on, without any press.
  useEffect(() => {
    if (isOn) enabled.current();
  }, [isOn, enabled]);

  // With a limit of four, presses one to three only give a soft tap, the fourth switches logs on,
  // and later ones ask the host to show the rows again.
  const onVersionClick = useCallback(() => {
    presses.current += 1;
    if (presses.current < clicksCountToEnableLogs) VTHapticFeedback.soft();
    else if (presses.current === clicksCountToEnableLogs) {
      VTHapticFeedback.rigid();
      setIsOn(true);
    } else {
      enabled.current();
      console.info(`File Logger is already enabled: ${presses.current}`);
    }
  }, [enabled, setIsOn]);
  // Has to stand above the early return: the handle is needed most while the rows are hidden, as
  // it is what makes them appear.
  useImperativeHandle(ref, () => ({ onVersionClick }), [onVersionClick]);

  const disableLogs = () => {
    VTHapticFeedback.light();
    // Without this the count would stay at or past the limit, the equality test in onVersionClick
    // would not match again, and logs couldn't be switched back on until the next mount.
    presses.current = 0;
    setIsOn(false);
    void deleteAllLogFiles();
  };

  if (!isOn) return null;
  return (
    <>
      <SidebarItem
        menuTitle="Send Logs"
        menuIconSource={pictures.reports}
        onPress={() => void sendLogs()}
        testID="SRC/CONFIG/SIDEBAR/SEND_LOGS"
      />
      <SidebarItem
        menuTitle="Disable Logs"
        menuIconSource={pictures.disable_logs}
        iconHeight={disableIconHeight}
        onPress={disableLogs}
        testID="SRC/CONFIG/SIDEBAR/DISABLE_LOGS"
      />
    </>
  );
};
