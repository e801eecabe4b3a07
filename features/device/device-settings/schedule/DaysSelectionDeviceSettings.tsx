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
  return (
    <DaysPicker
      selected={days ?? daysOfWeek}
      onDayPress={press}
      onSelectAll={() => dispatch(Actions.modifyDaysSettings(module, 'Mon', 'add_all'))}
      onClearAll={() => dispatch(Actions.modifyDaysSettings(module, 'Mon', 'remove_all'))}
      emptyText="Select at-least one day"
      testID={testID}
      dayTestID={day => `${testID}/${day.toUpperCase()}`}
    />
  );
};
