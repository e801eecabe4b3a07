/*
 * Shows the chosen date range as a field that opens a bottom sheet with one radio item for each
 * range. The owner holds the range and hears of every press through onChoose, while the open sheet
 * keeps its own mark.
 */
import { useState } from 'react';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTView } from '@/components/kit/VTView/VTView';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { dateRanges, type DateRangeText } from './dateRanges';

interface DateRangeProps {
  range: DateRangeText;
  onChoose: (range: DateRangeText) => void;
  testID: string;
}

/** The sheet stays open, so that the user may look at one range after the other. */
const DateRangeList = ({ range, onChoose, testID }: DateRangeProps) => {
  // The element is handed to the sheet when the field is pressed, with the range of that moment. A
  // state of its own moves the mark when the owner's range changes later.
  const [chosen, choose] = useState(range);
  return (
    <VTView>
      {dateRanges.map(text => (
        <SelectBottomSheetItem
          key={text}
          text={text}
          isSelected={text === chosen}
          onButtonPress={() => {
            choose(text);
            onChoose(text);
          }}
          selectionType={SelectionType.RADIO_BUTTON}
          testID={convertToUpperCaseAndReplace(`${testID}/BOTTOM_SHEET/${text}`)}
        />
      ))}
    </VTView>
  );
};

export const DateRangeField = (props: DateRangeProps) => {
  // While no sheet is mounted the ref is empty and a press does nothing.
  const open = () =>
    bottomSheetRef.current?.showBottomSheet({
      title: 'Select Date Range',
      snapPoints: { portrait: ['35%'], landscape: ['75%'] },
      CustomComponent: <DateRangeList {...props} />,
    });
  return (
    <VTBottomSheetField selectedOptionText={props.range} onPress={open} testID={`${props.testID}/SELECT_DATE_RANGE`} />
  );
};
