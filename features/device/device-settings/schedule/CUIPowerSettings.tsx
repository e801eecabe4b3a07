import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTPicker } from '@/components/kit/VTPicker/VTPicker';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { sameAsBattery } from '../options/choices';
import { time1to24Hrs } from '../options/intervals';
import { CurrentNewSensorSettingsActions as Actions, SensorSettingsModules } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { DaysSelectionDeviceSettings } from './DaysSelectionDeviceSettings';
import { SettingsBox } from './SettingsBox';

const { CUIPower: module } = SensorSettingsModules;
const choices = time1to24Hrs.map(String);

/** Every few hours, or together with the uploads on battery. */
export const CUIPowerSettings = ({ testID = '' }: { testID?: string }) => {
  const dispatch = useAppDispatch();
  const interval = useAppSelector(
    state =>
      selectWorkingCopy(state)?.profile_objects.cloud_configuration.cloud_update_interval_pwr_fe.hour_interval ?? 6,
  );
  const setInterval = (value: number | string) =>
    dispatch(Actions.modifyCUIPowerSettings(module, 'hour_interval', value));
  const followsBattery = String(interval).includes(sameAsBattery.value);
  return (
    <SettingsBox title="Power Settings">
      {followsBattery ? null : (
        <>
          <DaysSelectionDeviceSettings module={module} testID={testID} />
          <VTText fontWeight="medium">Select the interval (Hour)</VTText>
          <VTHStack style={styles.interval}>
            <VTText>Hour</VTText>
            <VTPicker
              selectedValue={String(interval)}
              onValueChange={hours => setInterval(Number(hours))}
              pickerData={choices}
              testID={`${testID}/SELECT_HOUR`}
            />
          </VTHStack>
        </>
      )}
      <VTCheckbox
        text={sameAsBattery.value}
        value={followsBattery}
        onValueChange={isFollowing => setInterval(isFollowing ? sameAsBattery.value : 1)}
        viewStyle={styles.follow}
        testID={`${testID}/CHECK_BOX`}
      />
    </SettingsBox>
  );
};

const styles = StyleSheet.create({
  interval: { alignItems: 'center', gap: 12 },
  follow: { alignSelf: 'flex-start' },
});
