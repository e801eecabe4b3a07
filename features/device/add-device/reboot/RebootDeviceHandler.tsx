// Restarts the connected sensor: new firmware by a request, older firmware by a profile that isn't meant to be kept.
import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch } from '@/core/store';
import {
  D2M,
  type D2MResponse,
  leaveSensor,
  M2D,
  ReadWriteWrapperActions,
  type ReadWriteWrapperState,
} from '@/framework/ble/public';
import { useRequestOutcomes } from '@/framework/ble/views';
import { requestTypeOf, sensorErrorText } from '../offlineInfo/sensorErrors';
import { showAlertAndDisconnect } from '../offlineInfo/showAlertAndDisconnect';
import { deviceInfoRequest } from '../validity/devInfo';
import { dummyRebootProfile } from './rebootProfile';
import { DeviceRebootHandlerState as State } from './types';

const { dataFormAndWrite } = ReadWriteWrapperActions;

const reboot = () =>
  dataFormAndWrite({
    data: { request_type: M2D.reboot },
    dataType: 'json',
    swModuleType: 'SensorDataLogger',
    writeDelay: 0,
    isFireAndForget: true,
  });

const setDummyProfile = () =>
  dataFormAndWrite({
    data: { request_type: M2D.profileSet, profile: dummyRebootProfile },
    dataType: 'json',
    swModuleType: 'SensorDataLogger',
    readTimeout: 20_000,
    retryCount: 3,
  });

const refusalOf = (reply: D2MResponse): string | undefined => {
  if (reply.prov_state === undefined)
    return 'Insufficient data received from device. Please check firmware and try again.';
  return reply.prov_state === 'provisioned'
    ? undefined
    : 'The connected device is not provisioned. Reboot device requires the device to be provisioned.\n\nPlease connect to a provisioned device.';
};

/** A sensor that restarts drops its link within seconds; one that doesn't must not hold the screen. */
const restartLimitMs = 15_000;

const useSensorDialogue = (setState: (state: State) => void) => {
  const dispatch = useAppDispatch();
  const fail = (title: string, text: string) => {
    dispatch(toast({ title, message: text, kind: 'error' }));
    setState(State.FAILURE);
  };

  const onDeviceInfo = (reply: D2MResponse) => {
    if (reply.result?.error_code !== 0) return fail('Reboot Device Failed', 'Dev info command failed');
    const refusal = refusalOf(reply);
    const leave = () => leaveSensor(dispatch);
    if (refusal) return showAlertAndDisconnect(dispatch, 'Error', refusal, leave, () => setState(State.FAILURE));
    const { primary_MCU_fw_version: primary, secondary_MCU_fw_version: secondary } = reply;
    console.info('Firmware of the sensor', primary, secondary);
    dispatch(primary && secondary ? reboot() : setDummyProfile());
    return undefined;
  };
  const limit = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The next link may be to another sensor.
  useEffect(() => () => clearTimeout(limit.current), []);
  const onNoRestart = () => {
    // Some sensors may restart only once the phone lets go, so this is neither a success nor surely a failure.
    fail(
      'No restart seen',
      'The sensor took the request. If it does not report again within a few minutes, please try again.',
    );
    // It would else be connected again, and restarted again and again.
    leaveSensor(dispatch);
  };
  const waitForRestart = () => {
    setState(State.SUCCESS);
    clearTimeout(limit.current);
    limit.current = setTimeout(onNoRestart, restartLimitMs);
  };
  const onProfileSet = (errorCode: number | undefined) =>
    errorCode === 0 ? waitForRestart() : fail('Reboot Device Failed', 'Profile set command failed');
  return { fail, onDeviceInfo, onProfileSet, waitForRestart };
};

const ownRequests: readonly unknown[] = [M2D.devInfo, M2D.profileSet, M2D.reboot];

/** Drawn only while the link is ready. */
export const RebootDeviceHandler = ({ setDevRebootState }: { setDevRebootState: (state: State) => void }) => {
  const dispatch = useAppDispatch();
  const setState = useLatestRef(setDevRebootState);
  const dialogue = useSensorDialogue(setDevRebootState);
  useEffect(() => {
    dispatch(dataFormAndWrite(deviceInfoRequest));
    setState.current(State.PROGRESS);
  }, [dispatch, setState]);

  useRequestOutcomes((record: ReadWriteWrapperState) => {
    const request = requestTypeOf(record);
    if (!ownRequests.includes(request)) return;
    const error = sensorErrorText(record, 'Device unavailable');
    const reply = record.readWrapperData?.jsonData;
    if (error) dialogue.fail('Device Error', error);
    else if (request === M2D.reboot && record.isWriteSuccess) dialogue.waitForRestart();
    else if (reply?.response_type === D2M.devinfo) dialogue.onDeviceInfo(reply);
    else if (reply?.response_type === D2M.profileSet) dialogue.onProfileSet(reply.result?.error_code);
  });
  return null;
};
