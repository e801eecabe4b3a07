import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { selectPowertrainForm } from '../selectors';
import { actionOfPress, checkSelectedSetting, type Choice } from './choices';

/** One of several options of which one counts. */
export const PowertrainBottomSheetItem = ({ choice, testID }: { choice: Choice; testID: string }) => {
  const dispatch = useAppDispatch();
  const isSelected = useAppSelector(state => checkSelectedSetting(selectPowertrainForm(state), choice));
  const { label } = choice.option;
  const press = () => {
    const action = actionOfPress(choice);
    if (action) dispatch(action);
  };
  return (
    <SelectBottomSheetItem
      selectionType={SelectionType.RADIO_BUTTON}
      text={label}
      isSelected={isSelected}
      onButtonPress={press}
      testID={convertToUpperCaseAndReplace(`${testID}/${choice.key}/RADIO_BUTTON/${label}`)}
    />
  );
};
