// Leaving the sensor list gives up what wasn't saved, so the user is asked first.
import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useUnsavedWork } from '@/components/hooks/useUnsavedWork';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import { DIALOG_SENSOR_SETTINGS_CHANGED, showDialog } from '@/core/feedback/dialogs';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { selectProfileDownload } from '@/features/device/records/public';
import { selectSelectedOrg } from '@/features/organisation/public';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectSensorSettings } from '../workingCopy/selectors';

const message =
  'It appears that the sensor settings have been changed. Would you like to proceed with the changes or discard them?';

export const useLeaving = (screen: ScreenProps<'DeviceSensorList'>) => {
  const { navigation } = screen;
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const isChanged = useAppSelector(state => selectSensorSettings(state).isSettingsChanged);
  const { profileDownload } = useAppSelector(selectProfileDownload);
  const mustAsk = useMayUpdateProfile() && isChanged;
  useUnsavedWork(mustAsk);
  const isDecided = useRef(false);
  // What wasn't saved can't be saved any more.
  useLeaveWithOrganisation(screen, () => (isDecided.current = true));

  const leave = () => {
    if (profileDownload) dispatch(Actions.copySensorSettings(profileDownload));
    isDecided.current = true;
    navigation.goBack();
  };
  const ask = () =>
    dispatch(
      showDialog({
        id: DIALOG_SENSOR_SETTINGS_CHANGED,
        title: 'Confirmation',
        message,
        buttons: [
          { text: 'Continue', onPress: () => {} },
          { text: 'Discard', onPress: leave },
        ],
      }),
    );

  const organisation = useAppSelector(selectSelectedOrg);
  const latest = useLatestRef({ mustAsk, ask, organisation });
  useEffect(() => {
    // An iPhone's screens are also swiped away.
    if (Platform.OS !== 'ios') return;
    return navigation.addListener('beforeRemove', event => {
      // A link has chosen another organisation, and this page is about to hear of it.
      const isOutdated = selectSelectedOrg(store.getState()) !== latest.current.organisation;
      if (isDecided.current || isOutdated || !latest.current.mustAsk) return;
      event.preventDefault();
      latest.current.ask();
    });
  }, [navigation, latest, store]);

  return mustAsk ? ask : leave;
};
