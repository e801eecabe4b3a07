/*
 * Connects the shared days picker to one of the form's two schedules, chosen by type. Each press
 * sends a complete new list of days rather than the single change.
 */
import { useCallback } from 'react';
import { daysTypes } from '@/core/records/weekdays';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { DaysPicker } from '@/features/device/device-settings/views';
import { PowertrainActions, type ScheduleKey } from '../form/actions';
import { chosenNames } from '../requests/createBody';
import { selectSettings } from '../selectors';

/**
 * Keeps every day in the list with its mark off, since the form stores all days and not just the
 * chosen ones.
 */
const noDays = daysTypes.map(({ name }) => ({ name, isSelected: false }));

export const PowertrainDays = ({ type, testID }: { type: ScheduleKey; testID: string }) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const days = useAppSelector(state => selectSettings(state)[type].days);
  const press = useCallback(
    (day: string) => {
      // Taken from the store at the press, so two quick presses build on each other and the
      // callback needn't change with the days.
      const { days: current } = selectSettings(store.getState())[type];
      // Flips the pressed day alone: for a chosen Mon, true !== true gives false, while for the
      // others false !== isSelected leaves the mark as it was.
      const turned = current.map(({ name, isSelected }) => ({ name, isSelected: (name === day) !== isSelected }));
      dispatch(PowertrainActions.updateOperatingHoursAndCUI(type, 'days', turned));
    },
    [dispatch, store, type],
  );
  const pressAll = useCallback(
    (isSelected: boolean) =>
      dispatch(PowertrainActions.updateOperatingHoursAndCUI(type, 'days', isSelected ? daysTypes : noDays)),
    [dispatch, type],
  );
  return (
    <DaysPicker
      selected={chosenNames(days)}
      onDayPress={press}
      onAllPress={pressAll}
      emptyText="Select at-least one day."
      testID={testID}
      dayTestID={day => `${testID}/DAY/${day.toUpperCase()}`}
    />
  );
};
