/*
 * Draws one radio row for a setting of the structure-borne microphone, ticked from the working
 * copy and written back to it by a press.
 */
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { getCurrentSensorDataFromProfile, SensorTypes } from '@/core/records/profile';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { CurrentNewSensorSettingsActions as Actions, type MicrophoneKey } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';

interface StructureborneSettingsBottomSheetItemProps {
  settingKey: MicrophoneKey;
  settingItem: number;
}

export const StructureborneSettingsBottomSheetItem = ({
  settingKey,
  settingItem,
}: StructureborneSettingsBottomSheetItemProps) => {
  const dispatch = useAppDispatch();
  // Returning a boolean from the selector means a row renders again only when its own tick
  // changes, not on each edit of the profile.
  const isSelected = useAppSelector(state => {
    const microphone = getCurrentSensorDataFromProfile(
      selectWorkingCopy(state),
      SensorTypes.STRUCTURE_BORNE_MICROPHONE,
    );
    // Both sides are compared as text, so a stored "512" still ticks option 512. Without this
    // microphone the left side is "undefined" and no row is ticked.
    return String(microphone?.config.common_properties[settingKey]) === String(settingItem);
  });
  return (
    <SelectBottomSheetItem
      selectionType={SelectionType.RADIO_BUTTON}
      text={settingKey === 'sampling_frequency' ? `${settingItem} Hz` : String(settingItem)}
      isSelected={isSelected}
      onButtonPress={() => dispatch(Actions.modifyStructureBorneODRSamplingCount(settingKey, settingItem))}
    />
  );
};
