// Finds out, without network, which device the connected sensor is and whether the user may work on it.
import { useEffect, useRef } from 'react';
import type { Dispatch } from 'redux';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { holdMediaCache } from '@/core/documents/files';
import { whatToDo } from '@/core/documents/fullPhone';
import { toast, TOAST_OFFLINE_DATA_SYNC } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { startUploads } from '@/features/device/field-capture/public';
import {
  ConnectionManagerActions,
  D2M,
  type D2MResponse,
  leaveSensor,
  M2D,
  ReadWriteWrapperActions,
  type ReadWriteWrapperState,
  selectIsLinkReady,
} from '@/framework/ble/public';
import { useRequestOutcomes } from '@/framework/ble/views';
import { deviceInfoRequest } from '../validity/devInfo';
import { findOwnOrg, readIdentity } from './identity';
import { requestTypeOf, sensorErrorText } from './sensorErrors';
import { showAlertAndDisconnect } from './showAlertAndDisconnect';
import { ValidationProgressState as State } from './types';

/** Answers whether something was saved. */
type SaveOfflineData = (
  serialNumber: string,
  deviceId: number,
  orgUUID: string,
  slug: string,
  orgName: string,
) => Promise<boolean>;

interface OfflineSyncDevInfoValidatorProps {
  saveOfflineData: SaveOfflineData;
  /** The job's name, as its messages say it. */
  featureName: string;
  successToastMessage: string;
  setDevInfoValidationInProgress: (state: State) => void;
  removeIOSBeforeNavListener: () => void;
  navigation: { pop: () => void };
}

const refuse = (
  dispatch: Dispatch<StoreAction>,
  message: string,
  { setDevInfoValidationInProgress: set }: OfflineSyncDevInfoValidatorProps,
) =>
  showAlertAndDisconnect(
    dispatch,
    'Error',
    message,
    () => leaveSensor(dispatch),
    () => set(State.FAILED),
  );

const save = async (reply: D2MResponse, props: OfflineSyncDevInfoValidatorProps): Promise<boolean | string> => {
  const { featureName, saveOfflineData, setDevInfoValidationInProgress: set } = props;
  const identity = readIdentity(reply, featureName);
  if (typeof identity === 'string') return identity;
  const { serialNumber, deviceId, orgUUID } = identity;
  const org = await findOwnOrg(orgUUID);
  if (typeof org === 'string') return org;
  set(State.SAVING);
  try {
    return await saveOfflineData(serialNumber, deviceId, orgUUID, org.slug, org.name);
  } catch (error) {
    VTBugsnag.notify(`Failed to save data for ${featureName}.`, error);
    return `Failed to save data for ${featureName}. ${whatToDo()}`;
  }
};

/** Reports the success, and leaves the screen if it is still open. */
const finish = (dispatch: Dispatch<StoreAction>, props: OfflineSyncDevInfoValidatorProps, isOpen: boolean) => {
  props.setDevInfoValidationInProgress(State.SUCCESS);
  const message = props.successToastMessage;
  dispatch(toast({ title: 'Success', message, kind: 'success', id: TOAST_OFFLINE_DATA_SYNC, timeoutMs: 2000 }));
  startUploads(dispatch);
  if (!isOpen) return;
  props.removeIOSBeforeNavListener();
  props.navigation.pop();
};

const handleDeviceInfoResponse = async (
  dispatch: Dispatch<StoreAction>,
  reply: D2MResponse,
  props: OfflineSyncDevInfoValidatorProps,
  isOpen: { readonly current: boolean },
) => {
  // If the user leaves now, the screen clears the media cache when it closes: keep the pictures until they are saved.
  const releaseCache = holdMediaCache();
  const outcome = await save(reply, props).finally(releaseCache);
  if (typeof outcome === 'string') refuse(dispatch, outcome, props);
  else if (outcome) finish(dispatch, props, isOpen.current);
  else {
    leaveSensor(dispatch);
    props.setDevInfoValidationInProgress(State.INIT);
  }
};

export const OfflineSyncDevInfoValidator = (props: OfflineSyncDevInfoValidatorProps) => {
  const dispatch = useAppDispatch();
  const isReady = useAppSelector(selectIsLinkReady);
  const latest = useLatestRef(props);
  const isAsking = useRef(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  useEffect(() => {
    if (isReady) {
      console.debug('Inside getDeviceInfo');
      isAsking.current = true;
      dispatch(ReadWriteWrapperActions.dataFormAndWrite(deviceInfoRequest));
      latest.current.setDevInfoValidationInProgress(State.IN_PROGRESS);
    } else if (isAsking.current) {
      // The link was lost and no answer will come: release the screen, so that the user can leave.
      isAsking.current = false;
      latest.current.setDevInfoValidationInProgress(State.INIT);
    }
  }, [isReady, dispatch, latest]);

  /** Drops the link after an error, so that the user can leave or try again. */
  const giveUp = (title: string, text: string) => {
    dispatch(toast({ title, message: text, kind: 'error' }));
    dispatch(ConnectionManagerActions.disconnectDevice());
  };
  useRequestOutcomes((record: ReadWriteWrapperState) => {
    if (!isAsking.current || requestTypeOf(record) !== M2D.devInfo) return;
    const error = sensorErrorText(record, 'Sensor unavailable');
    const reply = record.readWrapperData?.jsonData;
    if (error) {
      console.error(`Error in device validation: ${error}`);
      giveUp('Sensor Error', error);
    } else if (reply?.response_type === D2M.devinfo) {
      if (reply.result?.error_code !== 0) return giveUp('Error', 'Device info command failed');
      isAsking.current = false;
      void handleDeviceInfoResponse(dispatch, reply, latest.current, isOpen);
    }
  });
  return null;
};
