// Leaving the sensor list gives up what wasn't saved.
import { useAskedLeave } from '@/components/hooks/useAskedLeave';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import { useUnsavedWork } from '@/components/hooks/useUnsavedWork';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectProfileDownload } from '@/features/device/records/public';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectIsSaved, selectSensorSettings } from '../workingCopy/selectors';

const message =
  'It appears that the sensor settings have been changed. Would you like to proceed with the changes or discard them?';

export const useLeaving = (screen: ScreenProps<'DeviceSensorList'>) => {
  const { navigation } = screen;
  const dispatch = useAppDispatch();
  // What was chosen back needs no question: it is as the sensor has it.
  const isChanged = useAppSelector(state => selectSensorSettings(state).isSettingsChanged && !selectIsSaved(state));
  const { profileDownload } = useAppSelector(selectProfileDownload);
  const mustAsk = useMayUpdateProfile() && isChanged;
  useUnsavedWork(mustAsk);
  useLeaveWithOrganisation(screen);
  const leave = () => {
    if (profileDownload) dispatch(Actions.copySensorSettings(profileDownload));
    navigation.goBack();
  };
  return useAskedLeave(leave, () => (mustAsk ? message : undefined));
};
