import { type DeviceProfileRecord, getCurrentSensorDataFromProfile, SensorTypes } from '@/core/records/profile';
import { useAppStore } from '@/core/store';
import { selectProfileDownload } from '@/features/device/records/public';
import { drainsBattery, lacksLoggingHours } from '../schedule/rules';
import { useSaveSchedule } from '../schedule/useSaveSchedule';
import { isAnyRateOn } from '../sensorPages/odrRows';
import { useSaveWithRate } from '../sensorPages/useSaveWithRate';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { useSaveSettings } from '../workingCopy/useSaveSettings';

const lacksRate = (profile: DeviceProfileRecord) => {
  const accelerometer = getCurrentSensorDataFromProfile(profile, SensorTypes.ACCELEROMETER);
  return accelerometer !== undefined && !isAnyRateOn(accelerometer.config.datapoints);
};

/** Saves the changes of all pages. What a page would object to is objected to here, unless it was saved so before. */
export const useSaveAll = () => {
  const store = useAppStore();
  const save = useSaveSettings();
  const saveWithRate = useSaveWithRate();
  const saveSchedule = useSaveSchedule();
  return () => {
    const settings = selectWorkingCopy(store.getState());
    const { profileDownload: saved } = selectProfileDownload(store.getState());
    const isNew = (holds: (profile: DeviceProfileRecord) => boolean) =>
      settings !== undefined && holds(settings) && !(saved && holds(saved));
    if (isNew(lacksRate)) saveWithRate();
    else if (isNew(lacksLoggingHours) || isNew(drainsBattery)) saveSchedule();
    else save();
  };
};
