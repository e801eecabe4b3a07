// The sensor's orientation follows from the working copy; the machine's type is remembered while the page is open.
import { useEffect, useMemo, useState } from 'react';
import { useLatestRef } from '@/components/hooks';
import { defaultDeviceOrientationId } from '@/core/config/constants';
import { eventDeviceOrientationUpdate, nativeEventEmitter } from '@/core/config/events';
import { VTBugsnag } from '@/core/logging/bugsnag';
import {
  getEditedProfileObj,
  getOrientationIdFromProfile,
  machineTypes,
  type SensorOrientation,
} from '@/core/records/orientation';
import { getCurrentSensorDataFromProfile, SensorTypes } from '@/core/records/profile';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';

export const useOrientationChoice = (): SensorOrientation => {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(selectWorkingCopy);
  const [machineType, setMachineType] = useState<SensorOrientation['machineType']>(machineTypes[0]);
  const id = useMemo(() => (settings ? getOrientationIdFromProfile(settings) : defaultDeviceOrientationId), [settings]);

  const isMissing = !settings;
  useEffect(() => {
    if (isMissing) VTBugsnag.notify('Received undefined device profile from cloud!');
  }, [isMissing]);

  const latestSettings = useLatestRef(settings);
  useEffect(() => {
    const take = (chosen: SensorOrientation) => {
      setMachineType(chosen.machineType);
      const { current: profile } = latestSettings;
      if (!profile || !getCurrentSensorDataFromProfile(profile, SensorTypes.ACCELEROMETER)) return;
      const edited = getCurrentSensorDataFromProfile(
        getEditedProfileObj(profile, chosen.id),
        SensorTypes.ACCELEROMETER,
      );
      if (edited) dispatch(Actions.updateDeviceOrientationInProfile(edited));
    };
    // Others listen for the same event.
    nativeEventEmitter.addListener(eventDeviceOrientationUpdate, take);
    return () => nativeEventEmitter.removeListener(eventDeviceOrientationUpdate, take);
  }, [dispatch, latestSettings]);

  return { id, machineType };
};
