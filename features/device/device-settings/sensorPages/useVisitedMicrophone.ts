// A microphone that is switched off has no settings to show. It is switched on for as long as its page is open, and
// stays on only when it was saved.
import { useCallback, useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks';
import type { ScreenProps } from '@/core/navigation';
import { isCurrentSensorIsAvailbleInProfile, SensorTypes } from '@/core/records/profile';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectProfileDownload } from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';

const sensorType = SensorTypes.STRUCTURE_BORNE_MICROPHONE;

export const useVisitedMicrophone = (navigation: ScreenProps<'SensorSettings'>['navigation'], isOff: boolean) => {
  const dispatch = useAppDispatch();
  const isKept = useRef(false);
  const isOn = useAppSelector(state => isCurrentSensorIsAvailbleInProfile(selectWorkingCopy(state), sensorType));
  const oldProfile = useAppSelector(selectProfileDownload);
  const latest = useLatestRef({ isOn, oldProfile });
  // Switching turns off what is on: asking first keeps a microphone out whose template came late.
  const switchTo = useCallback(
    (wanted: boolean) => {
      const { isOn: isNowOn, oldProfile: saved } = latest.current;
      if (isNowOn !== wanted) dispatch(Actions.addDeviceSensorInProfile({ sensorType, oldProfile: saved }));
    },
    [dispatch, latest],
  );
  useEffect(() => {
    if (!isOff) return;
    switchTo(true);
    return navigation.addListener('beforeRemove', () => {
      if (!isKept.current) switchTo(false);
    });
  }, [isOff, switchTo, navigation]);
  return { keep: () => void (isKept.current = true) };
};
