import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { hourText } from '../requests/createBody';
import { selectSettings } from '../selectors';

const maxHours = 4;

/** An hour of the day at which the sensors may log. */
export const LoggingHourItem = ({ hour, testID }: { hour: string; testID: string }) => {
  const dispatch = useAppDispatch();
  const isSelected = useAppSelector(state => selectSettings(state).loggingIntervalBattery.includes(hour));
  const count = useAppSelector(state => selectSettings(state).loggingIntervalBattery.length);
  const press = () => {
    if (isSelected && count === 1)
      dispatch(toast({ title: '', message: 'Select at-least one interval', kind: 'info', timeoutMs: 2000 }));
    dispatch(PowertrainActions.updateLoggingTimeBattery(hour));
  };
  return (
    <SelectBottomSheetItem
      selectionType={SelectionType.CHECK_BOX}
      text={hourText(hour)}
      isSelected={isSelected}
      isDisabled={!isSelected && count >= maxHours}
      onButtonPress={press}
      testID={`${testID}/CHECK_BOX/${hour}`}
    />
  );
};
