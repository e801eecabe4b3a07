import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTCheckbox, VTTimePicker } from '@/components/component';
import { VTHStack, VTText } from '@/components/core';
import { useIsSuperAdmin } from '@/components/hooks';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { toSafeNumber } from '@/core/utils/numbers';
import { sameAsPower } from '../options/choices';
import { selectProfileDownload } from '../profiles/selectors';
import { CurrentNewSensorSettingsActions as Actions, SensorSettingsModules } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { DaysSelectionDeviceSettings } from './DaysSelectionDeviceSettings';
import { SettingsBox } from './SettingsBox';

const { CUIBattery: module } = SensorSettingsModules;

// Only hour and minute count. On the day when clocks change, some of them don't exist.
const timeOf = (hour: unknown, minute: unknown) => new Date(2020, 0, 1, toSafeNumber(hour), toSafeNumber(minute));

/** Others than super admins may keep what the saved profile has, but not choose it anew. */
const useMayFollowPower = () => {
  const isSuperAdmin = useIsSuperAdmin();
  const savedHour = useAppSelector(
    state =>
      selectProfileDownload(state).profileDownload?.profile_objects.cloud_configuration.cloud_update_interval_bat_fe
        .hour,
  );
  return isSuperAdmin || savedHour === sameAsPower.value;
};

/** Once a day at a set time, or together with the uploads on external power. */
export const CUIBatterySettings = ({ testID = '' }: { testID?: string }) => {
  const dispatch = useAppDispatch();
  const mayFollowPower = useMayFollowPower();
  const battery = useAppSelector(
    state => selectWorkingCopy(state)?.profile_objects.cloud_configuration.cloud_update_interval_bat_fe,
  );
  // What comes back when the box is unticked: the moment of opening, until a time is picked.
  const [lastPicked, setLastPicked] = useState(() => new Date());
  const followsPower = String(battery?.hour).includes(sameAsPower.value);

  const setTime = (time: Date) => {
    dispatch(Actions.modifyCUIBatterySettings(module, 'hour', time.getHours()));
    dispatch(Actions.modifyCUIBatterySettings(module, 'minute', time.getMinutes()));
  };
  const pick = (time: Date) => {
    setLastPicked(time);
    setTime(time);
  };
  const follow = (isFollowing: boolean) => {
    if (isFollowing) dispatch(Actions.modifyCUIBatterySettings(module, 'hour', sameAsPower.value));
    else setTime(lastPicked);
  };

  return (
    <SettingsBox title="Battery Settings">
      {followsPower ? null : (
        <>
          <DaysSelectionDeviceSettings module={module} testID={testID} />
          <VTHStack style={styles.time}>
            <VTText>Hour</VTText>
            <VTTimePicker
              initialDate={timeOf(battery?.hour, battery?.minute)}
              onTimeChange={pick}
              testID={`${testID}/SELECT_HOUR_MINUTE`}
            />
            <VTText>Minutes</VTText>
          </VTHStack>
        </>
      )}
      {mayFollowPower ? (
        <VTCheckbox
          text={sameAsPower.value}
          value={followsPower}
          onValueChange={follow}
          viewStyle={styles.follow}
          testID={`${testID}/CHECK_BOX`}
        />
      ) : null}
    </SettingsBox>
  );
};

const styles = StyleSheet.create({
  time: { alignItems: 'center', gap: 4 },
  follow: { alignSelf: 'flex-start' },
});
