import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTTimePicker } from '@/components/kit/VTDateTime/VTTimePicker';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store';
import { toSafeNumber } from '@/core/utils/numbers';
import { sameAsPower } from '../options/choices';
import { selectProfileDownload } from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Actions, SensorSettingsModules } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { DaysSelectionDeviceSettings } from './DaysSelectionDeviceSettings';
import { SettingsBox } from './SettingsBox';

const { CUIBattery: module } = SensorSettingsModules;

const selectBattery = (state: RootState) =>
  selectWorkingCopy(state)?.profile_objects.cloud_configuration.cloud_update_interval_bat_fe;

/**
 * Only super admins may newly choose "Same as power". Others can choose it only if the saved profile has it already.
 */
const useMayFollowPower = () => {
  const isSuperAdmin = useIsSuperAdmin();
  const savedHour = useAppSelector(
    state =>
      selectProfileDownload(state).profileDownload?.profile_objects.cloud_configuration.cloud_update_interval_bat_fe
        .hour,
  );
  return isSuperAdmin || savedHour === sameAsPower.value;
};

const SelectHourMinute = ({ onPick, testID }: { onPick: (time: Date) => void; testID: string }) => {
  const hour = useAppSelector(state => toSafeNumber(selectBattery(state)?.hour));
  const minute = useAppSelector(state => toSafeNumber(selectBattery(state)?.minute));
  return (
    <VTHStack style={styles.time}>
      <VTText>Hour</VTText>
      {/* Only hour and minute count. On the day when clocks change, some of them don't exist. */}
      <VTTimePicker initialDate={new Date(2020, 0, 1, hour, minute)} onTimeChange={onPick} testID={testID} />
      <VTText>Minutes</VTText>
    </VTHStack>
  );
};

/** Once a day at a set time, or together with the uploads on external power. */
export const CUIBatterySettings = ({ testID = '' }: { testID?: string }) => {
  const dispatch = useAppDispatch();
  const mayFollowPower = useMayFollowPower();
  const followsPower = useAppSelector(state => String(selectBattery(state)?.hour).includes(sameAsPower.value));
  // The time that is set when the box is unticked: the one picked last, or that of opening the sheet.
  const [openedAt] = useState(() => new Date());
  const lastPicked = useRef(openedAt);

  const setTime = (time: Date) => {
    lastPicked.current = time;
    dispatch(Actions.modifyCUIBatterySettings(module, 'hour', time.getHours()));
    dispatch(Actions.modifyCUIBatterySettings(module, 'minute', time.getMinutes()));
  };
  const follow = (isFollowing: boolean) => {
    if (isFollowing) dispatch(Actions.modifyCUIBatterySettings(module, 'hour', sameAsPower.value));
    else setTime(lastPicked.current);
  };

  return (
    <SettingsBox title="Battery Settings">
      {followsPower ? null : (
        <>
          <DaysSelectionDeviceSettings module={module} testID={testID} />
          <SelectHourMinute onPick={setTime} testID={`${testID}/SELECT_HOUR_MINUTE`} />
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
