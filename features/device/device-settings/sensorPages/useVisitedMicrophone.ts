// A microphone that is switched off has no settings to show. It is switched on for as long as its page is open, and
// stays on only when it was saved.
import { useCallback, useEffect, useRef } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { isCurrentSensorIsAvailbleInProfile, SensorTypes } from '@/core/records/profile';
import { useAppStore } from '@/core/store';
import { SensorSwitchActions } from '../switching/actions';
import { useSwitchSensors } from '../switching/useSwitchSensors';
import { selectWorkingCopy } from '../workingCopy/selectors';

const sensorType = SensorTypes.STRUCTURE_BORNE_MICROPHONE;

export const useVisitedMicrophone = (navigation: ScreenProps<'SensorSettings'>['navigation'], isOff: boolean) => {
  const store = useAppStore();
  const isKept = useRef(false);
  const switchSensors = useSwitchSensors();
  // `switchSensors` only toggles, so look first: if the microphone's settings never came, it is still off and a toggle
  // would switch it on.
  const switchTo = useCallback(
    (wanted: boolean) => {
      const isOn = isCurrentSensorIsAvailbleInProfile(selectWorkingCopy(store.getState()), sensorType);
      if (isOn !== wanted) switchSensors([sensorType]);
    },
    [store, switchSensors],
  );
  useEffect(() => {
    if (!isOff) return;
    switchTo(true);
    return navigation.addListener('beforeRemove', () => {
      store.dispatch(SensorSwitchActions.giveUpSwitching());
      if (!isKept.current) switchTo(false);
    });
  }, [isOff, switchTo, navigation, store]);
  return { keep: () => void (isKept.current = true) };
};
