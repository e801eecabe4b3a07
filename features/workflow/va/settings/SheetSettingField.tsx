import type { SnapPoints } from '@/components/kit/VTBottomSheet/types';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { disabledVASettingOpacity } from '../constants';
import { useOpenSheet, type VASheetData } from './sheet';

interface SheetSettingFieldProps {
  sheet: VASheetData;
  text: string;
  isLoading?: boolean;
  isDisabled?: boolean;
  /** True for settings that need the cloud, while a reading is analysed that was never sent there. */
  isOffline?: boolean;
  testID?: string;
}

export const tallSheet: SnapPoints = { portrait: ['60%', '95%'], landscape: ['80%', '95%'] };

/** A setting that is chosen in the drawer's sheet. */
export const SheetSettingField = ({
  sheet,
  text,
  isLoading,
  isDisabled,
  isOffline,
  testID,
}: SheetSettingFieldProps) => {
  const open = useOpenSheet();
  return (
    <VTBottomSheetField
      label={sheet.id}
      selectedOptionText={text}
      isLoading={isLoading && !isOffline}
      isDisabled={isDisabled || isOffline}
      disabledOpacity={isOffline ? disabledVASettingOpacity : undefined}
      isLabelTextDisabled={isOffline}
      hideRightIcon={isOffline}
      onPress={() => open(sheet)}
      testID={testID}
    />
  );
};
