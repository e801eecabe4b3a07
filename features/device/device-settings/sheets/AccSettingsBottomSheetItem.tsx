/*
 * Draws one radio row of an accelerometer sheet and ties it to the working copy of the profile in
 * both directions. The row looks up the current value there to decide whether it is ticked, and a
 * press dispatches an edit instead of keeping state of its own.
 */
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { type DeviceProfileRecord, getCurrentSensorDataFromProfile, SensorTypes } from '@/core/records/profile';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { DeviceSensorTestIDs } from '../testIds';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';

interface AccSettingsBottomSheetItemProps {
  settingKey: 'acc_g_range' | 'samples_count' | 'no_of_readings';
  settingItem: number;
  /** The rate whose number of readings is chosen. */
  selectedODR?: string;
}

/**
 * Readings belong to one rate and are looked up among the datapoints; the other two keys are plain
 * common properties. Without a profile or an accelerometer the result is undefined.
 */
const currentValue = (
  profile: DeviceProfileRecord | undefined,
  { settingKey, selectedODR }: AccSettingsBottomSheetItemProps,
) => {
  const { config } = getCurrentSensorDataFromProfile(profile, SensorTypes.ACCELEROMETER) ?? {};
  if (settingKey !== 'no_of_readings') return config?.common_properties[settingKey];
  // Rates are compared as numbers, so "100" matches "100.0". An omitted rate becomes NaN, which
  // equals nothing, and no row is ticked.
  return config?.datapoints.find(({ odr }) => Number(odr) === Number(selectedODR))?.no_of_readings;
};

export const AccSettingsBottomSheetItem = (props: AccSettingsBottomSheetItemProps) => {
  const { settingKey, settingItem, selectedODR = '' } = props;
  const dispatch = useAppDispatch();
  const text = String(settingItem);
  // Comparing as text ticks the row for 1024 and "1024" alike; a missing value turns into
  // "undefined", which no option reads as.
  const isSelected = useAppSelector(state => String(currentValue(selectWorkingCopy(state), props)) === text);
  const choose = () =>
    dispatch(
      settingKey === 'no_of_readings'
        ? Actions.modifyAccelerometerEnableNoOfReadings(settingKey, settingItem, selectedODR)
        : Actions.modifyAccelerometerOtherThanDataPoints(settingKey, settingItem),
    );
  return (
    <SelectBottomSheetItem
      selectionType={SelectionType.RADIO_BUTTON}
      text={text}
      isSelected={isSelected}
      onButtonPress={choose}
      testID={convertToUpperCaseAndReplace(
        `${DeviceSensorTestIDs.ACCELEROMETER_SETTINGS}/BOTTOM_SHEET/${settingKey}/${text}`,
      )}
    />
  );
};
