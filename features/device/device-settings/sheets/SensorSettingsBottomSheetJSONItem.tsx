/*
 * Draws one radio row for a sampling or logging interval. What is ticked and what a press writes
 * both go through the same settingKey, so the row itself needs no knowledge of the sensor or field
 * behind it.
 */
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import type { IntervalOption } from '../options/choices';
import type { IntervalSettingKey } from '../options/sheets';
import { selectProfileDownload } from '@/features/device/records/public';
import { DeviceSensorTestIDs } from '../testIds';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { chooseInterval, currentInterval } from './intervalSettings';
import { shouldHideSameAsPowerOptionForSensors } from './sameAsPowerRule';

interface SensorSettingsBottomSheetJSONItemProps {
  settingKey: IntervalSettingKey;
  settingItem: IntervalOption;
}

export const SensorSettingsBottomSheetJSONItem = ({
  settingKey,
  settingItem: { label, value },
}: SensorSettingsBottomSheetJSONItemProps) => {
  const dispatch = useAppDispatch();
  const isSuperAdmin = useIsSuperAdmin();
  // Of the interval keys, only the accelerometer's battery sampling and the slow sensors' battery
  // logging are guarded; for the others this is false whatever the value.
  const isHidden = useAppSelector(state =>
    shouldHideSameAsPowerOptionForSensors(value, settingKey, isSuperAdmin, selectProfileDownload(state)),
  );
  // The stored value is compared, not the label, so a label may be reworded without losing the
  // tick.
  const isSelected = useAppSelector(state => currentInterval(selectWorkingCopy(state), settingKey) === value);
  // Placed below the hooks so that their order stays the same whether or not the row is shown.
  if (isHidden) return null;
  return (
    <SelectBottomSheetItem
      selectionType={SelectionType.RADIO_BUTTON}
      text={label}
      isSelected={isSelected}
      onButtonPress={() => dispatch(chooseInterval(settingKey, value))}
      testID={convertToUpperCaseAndReplace(`${DeviceSensorTestIDs.BOTTOM_SHEET}/${settingKey}/${label}`)}
    />
  );
};
