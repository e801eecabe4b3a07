// The period of the shown logs and their order.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ListSortArrow } from '@/components/kit/ListSortArrow/ListSortArrow';
import { VTDateTimeField } from '@/components/kit/VTDateTime/VTDateTimeField';
import { VTDateTimePickerDialog } from '@/components/kit/VTDateTime/VTDateTimePickerDialog';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { isSmallDevice } from '@/components/theme/metrics';
import { MIN_DATE_FOR_DATE_PICKER } from '@/core/config/constants';
import { daysToMilliseconds } from '@/core/utils/dates';
import { activityLogsMaxDayRange } from '../constants';
import type { SortOrder } from '../logQuery';
import { ActivityLogsTestIDs } from '../testIds';

interface ActivityLogsControlsProps {
  range: { start: Date; end: Date };
  /**
   * Handed to the picker dialog as its save handler, so it gets the chosen start and end directly.
   */
  chooseRange: (start: Date, end: Date) => void;
  /**
   * Only shown by the sort arrow; the change of order itself is left to reverse.
   */
  order: SortOrder;
  /** Absent while there is nothing to put in another order. */
  reverse?: () => void;
}

/**
 * Shows the period as a pressable field, with the sort arrow beside it when reverse is given. The
 * period lives with the parent; the single state here is the picker's, where a date means open and
 * undefined means closed.
 */
export const ActivityLogsControls = ({ range, chooseRange, order, reverse }: ActivityLogsControlsProps) => {
  /** The moment when the picker was opened: nothing later can be chosen. */
  const [pickerLatest, setPickerLatest] = useState<Date>();
  // The dialog is mounted only while it is open, so each opening takes the current time afresh.
  // Its end is set to that moment and not to range.end: with a period of 1 to 8 March opened on
  // the 10th, it receives 1 to 10 March. The length limit and the error text both use
  // activityLogsMaxDayRange, so changing the constant keeps them in step.
  return (
    <>
      <VTHStack style={styles.row}>
        <VTDateTimeField
          startDateTime={range.start}
          endDateTime={range.end}
          isTimeDisplayed={!isSmallDevice}
          onPress={() => setPickerLatest(new Date())}
          testID={ActivityLogsTestIDs.SELECT_DATE_TIME}
        />
        {reverse ? (
          <ListSortArrow onPress={reverse} listSortOrder={order} testID={ActivityLogsTestIDs.BTN_SORT} />
        ) : null}
      </VTHStack>
      {pickerLatest ? (
        <VTDateTimePickerDialog
          timePickerVisible
          setTimePickerVisible={isVisible => setPickerLatest(isVisible ? new Date() : undefined)}
          saveClicked={chooseRange}
          minDate={MIN_DATE_FOR_DATE_PICKER}
          maxDate={pickerLatest}
          fromDateTime={range.start}
          toDateTime={pickerLatest}
          maxDateRangeMs={daysToMilliseconds(activityLogsMaxDayRange)}
          errorText={`Date range should not exceed ${activityLogsMaxDayRange} days`}
          testID={ActivityLogsTestIDs.DATE_TIME_PICKER}
        />
      ) : null}
    </>
  );
};

/**
 * The minimum height keeps the row from collapsing when the arrow is absent.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'space-between', minHeight: 44, marginHorizontal: 14, marginBottom: 6 },
});
