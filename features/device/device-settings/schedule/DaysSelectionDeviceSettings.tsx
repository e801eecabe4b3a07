import { useCallback } from 'react';
import { daysOfWeek } from '@/core/records/weekdays';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { CurrentNewSensorSettingsActions as Actions, type DaysModule } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { DaysPicker } from './DaysPicker';

interface DaysSelectionDeviceSettingsProps {
  /** Whose days are chosen. */
  module: DaysModule;
  testID?: string;
}

export const DaysSelectionDeviceSettings = ({ module, testID = '' }: DaysSelectionDeviceSettingsProps) => {
  const dispatch = useAppDispatch();
  const days = useAppSelector(state => selectWorkingCopy(state)?.profile_objects.cloud_configuration[module].days);
  const press = useCallback((day: string) => dispatch(Actions.modifyDaysSettings(module, day)), [dispatch, module]);
  const pressAll = useCallback(
    (isSelected: boolean) => dispatch(Actions.modifyDaysSettings(module, 'Mon', isSelected ? 'add_all' : 'remove_all')),
    [dispatch, module],
  );
  return (
    <DaysPicker
      selected={days ?? daysOfWeek}
      onDayPress={press}
      onAllPress={pressAll}
      emptyText="Select at-least one day"
      testID={testID}
      dayTestID={day => `${testID}/${day.toUpperCase()}`}
    />
  );
};
