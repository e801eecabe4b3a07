// One row of a picker sheet: a radio row where one choice counts, a check row where many do.
import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTRadioButton } from '@/components/kit/VTRadioButton/VTRadioButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { commonStyles } from '@/components/theme/commonStyles';

export enum SelectionType {
  RADIO_BUTTON,
  CHECK_BOX,
}

export type SelectBottomSheetItemProps = {
  text: string;
  isSelected: boolean;
  onButtonPress: (isSelected: boolean) => void;
  isDisabled?: boolean;
  selectionType?: SelectionType;
  testID?: string;
  numberOfLines?: number;
};

export const SelectBottomSheetItem = ({
  text,
  isSelected,
  onButtonPress,
  isDisabled,
  selectionType,
  testID,
  numberOfLines = 1,
}: SelectBottomSheetItemProps) => {
  const row = {
    text,
    value: isSelected,
    onValueChange: onButtonPress,
    disabled: isDisabled,
    testID,
    numberOfLines,
    ellipsizeMode: 'middle',
    viewStyle: selectBottomSheetItemStyle.itemView,
    textTouchableStyle: selectBottomSheetItemStyle.itemTextTouchable,
  } as const;
  return (
    <VTView style={commonStyles.bottomsheetItemParentView}>
      {selectionType === SelectionType.RADIO_BUTTON ? (
        <VTRadioButton {...row} radioButtonValueKey={text} />
      ) : (
        <VTCheckbox {...row} />
      )}
    </VTView>
  );
};

// For screens that draw such rows themselves.
export const selectBottomSheetItemStyle = StyleSheet.create({
  itemView: { maxWidth: '85%', minHeight: 54, alignSelf: 'flex-start' },
  itemTextTouchable: { width: '100%' },
});
