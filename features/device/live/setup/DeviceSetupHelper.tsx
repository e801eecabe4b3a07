import { useEffect, useRef } from 'react';
import { showToast } from '@/core/feedback/toasts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  D2M,
  type D2MResponse,
  M2D,
  ReadWriteWrapperActions,
  ReadWriteWrapperErrorCodes,
  selectIsLinkReady,
} from '@/framework/ble/public';
import { useRequestOutcomes } from '@/framework/ble/views';
import type { SensorFormProfile } from '../profile';
import { type DevInfoData, readDeviceFields } from './devInfo';
import { setDeviceTime } from './setDeviceTime';
import { readDefaultProfile } from './storedProfile';

interface DeviceSetupHelperProps {
  onDeviceSetupSuccess: (profile: SensorFormProfile) => void;
  /** The sensor restarts with the profile it is being given. */
  onInitUnprovDeviceProfileSet: () => void;
  setDevInfoData: (devInfoData: DevInfoData) => void;
}

const commandNames: Readonly<Record<string, string>> = {
  [M2D.devInfo]: 'Device Info',
  [M2D.profileGet]: 'Get Device Profile',
  [M2D.profileSet]: 'Set Device Profile',
  [M2D.time]: 'Set Time',
};

const showCmdTimeoutToast = (name: string) =>
  showToast('Timed out', `No response received for '${name}' command.`, 'error');

const request = (data: { request_type: string } & Record<string, unknown>, readTimeout: number) =>
  ReadWriteWrapperActions.dataFormAndWrite({
    data,
    dataType: 'json',
    swModuleType: 'SensorDataLogger',
    readTimeout,
    retryCount: 3,
  });

const profileTimeoutMs = 20_000;

const useSetupConversation = (props: DeviceSetupHelperProps) => {
  const dispatch = useAppDispatch();
  const fields = useRef<DevInfoData>({});

  const giveProfile = async () => {
    const profile = await readDefaultProfile();
    if (profile) dispatch(request({ request_type: M2D.profileSet, profile }, profileTimeoutMs));
  };
  const finishWithDefaultProfile = async () => {
    const profile = await readDefaultProfile();
    if (profile) props.onDeviceSetupSuccess(profile);
  };

  const takeDevInfo = (reply: D2MResponse) => {
    fields.current = readDeviceFields(fields.current, reply);
    const { prov_state: provisionState } = reply;
    if (provisionState === 'provisioned') {
      props.setDevInfoData({ provisionState, orgUUID: reply.org_uuid as string, ...fields.current });
      dispatch(request({ request_type: M2D.profileGet }, profileTimeoutMs));
    } else if (provisionState === 'unprovisioned') {
      props.setDevInfoData({ provisionState, ...fields.current });
      if (reply.profile_id) return setDeviceTime(dispatch);
      if (reply.profile_id !== '') return;
      void giveProfile();
      props.onInitUnprovDeviceProfileSet();
    }
  };

  const takeProfile = ({ profile }: D2MResponse) => {
    if (profile) return props.onDeviceSetupSuccess(profile as SensorFormProfile);
    const message = 'Incorrect Profile received from Device, the key `profile` is missing';
    dispatch(showToast('Invalid Profile', message, 'error'));
  };

  return (reply: D2MResponse) => {
    if (reply.response_type === D2M.devinfo) takeDevInfo(reply);
    else if (reply.response_type === D2M.profileGet) takeProfile(reply);
    else if (reply.response_type === D2M.time) void finishWithDefaultProfile();
  };
};

/** Learns who the connected sensor is and what it can read, and gives a new one its first profile. Draws nothing. */
export const DeviceSetupHelper = (props: DeviceSetupHelperProps) => {
  const dispatch = useAppDispatch();
  const isReady = useAppSelector(selectIsLinkReady);
  const answer = useSetupConversation(props);
  const handled = useRef<unknown>(undefined);

  useEffect(() => {
    if (isReady) dispatch(request({ request_type: M2D.devInfo }, 5000));
  }, [dispatch, isReady]);

  useRequestOutcomes(({ readWrapperData, readWrapperError, writeWrapperError, prevWriteWrapperData }) => {
    const outcome = readWrapperError ?? writeWrapperError ?? readWrapperData;
    if (outcome === handled.current) return;
    // Also that there is none any more: the next sensor may time out just like this one.
    handled.current = outcome;
    if (!outcome) return;
    const asked = prevWriteWrapperData && 'request_type' in prevWriteWrapperData && prevWriteWrapperData.request_type;
    if (readWrapperError === ReadWriteWrapperErrorCodes.READ_TIMEOUT) {
      const name = asked && commandNames[asked];
      if (name) dispatch(showCmdTimeoutToast(name));
    } else if (!readWrapperError && !writeWrapperError && readWrapperData?.jsonData) {
      answer(readWrapperData.jsonData);
    }
  });
  return null;
};
