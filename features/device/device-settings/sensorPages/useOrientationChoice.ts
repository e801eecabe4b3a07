// The sensor's orientation follows from the working copy; the machine's type is remembered while the page is open.
import { useEffect, useState } from 'react';
import { defaultDeviceOrientationId } from '@/core/config/constants';
import { eventDeviceOrientationUpdate, nativeEventEmitter } from '@/core/config/events';
import { VTBugsnag } from '@/core/logging/bugsnag';
import {
  getEditedProfileObj,
  getOrientationIdFromProfile,
  machineTypes,
  type SensorOrientation,
} from '@/core/records/orientation';
import { type DeviceProfileRecord, getCurrentSensorDataFromProfile, SensorTypes } from '@/core/records/profile';
import { useAppSelector, useAppStore } from '@/core/store';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';

// Remembers the orientation of each profile: reading it reports profiles without a known one, which should happen once
// for each.
const known = new WeakMap<DeviceProfileRecord, string>();
const orientationIdOf = (profile?: DeviceProfileRecord) => {
  if (!profile) return defaultDeviceOrientationId;
  const id = known.get(profile) ?? getOrientationIdFromProfile(profile);
  known.set(profile, id);
  return id;
};

export const useOrientationChoice = (): SensorOrientation => {
  const id = useAppSelector(state => orientationIdOf(selectWorkingCopy(state)));
  const [machineType, setMachineType] = useState<SensorOrientation['machineType']>(machineTypes[0]);

  const isMissing = useAppSelector(state => selectWorkingCopy(state) === undefined);
  useEffect(() => {
    if (isMissing) VTBugsnag.notify('Received undefined device profile from cloud!');
  }, [isMissing]);

  const store = useAppStore();
  useEffect(() => {
    // Field work without network may lie over this page, and choose for another sensor.
    const take = (chosen: SensorOrientation & { isOfSettings?: boolean }) => {
      if (!chosen.isOfSettings) return;
      setMachineType(chosen.machineType);
      const profile = selectWorkingCopy(store.getState());
      if (!profile || !getCurrentSensorDataFromProfile(profile, SensorTypes.ACCELEROMETER)) return;
      const edited = getCurrentSensorDataFromProfile(
        getEditedProfileObj(profile, chosen.id),
        SensorTypes.ACCELEROMETER,
      );
      if (edited) store.dispatch(Actions.updateDeviceOrientationInProfile(edited));
    };
    // Removed one by one, because other screens listen for the same event.
    nativeEventEmitter.addListener(eventDeviceOrientationUpdate, take);
    return () => nativeEventEmitter.removeListener(eventDeviceOrientationUpdate, take);
  }, [store]);

  return { id, machineType };
};
