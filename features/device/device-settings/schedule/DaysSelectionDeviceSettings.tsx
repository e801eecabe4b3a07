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
  return (
    <DaysPicker
      selected={days ?? daysOfWeek}
      onDayPress={day => dispatch(Actions.modifyDaysSettings(module, day))}
      onSelectAll={() => dispatch(Actions.modifyDaysSettings(module, 'Mon', 'add_all'))}
      onClearAll={() => dispatch(Actions.modifyDaysSettings(module, 'Mon', 'remove_all'))}
      emptyText="Select at-least one day"
      testID={testID}
      dayTestID={day => `${testID}/${day.toUpperCase()}`}
    />
  );
};
