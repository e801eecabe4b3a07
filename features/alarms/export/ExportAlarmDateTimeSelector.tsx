import { useState } from 'react';
import { VTDateTimeField } from '@/components/kit/VTDateTime/VTDateTimeField';
import { VTDateTimePickerDialog } from '@/components/kit/VTDateTime/VTDateTimePickerDialog';
import { VTFieldLabelText } from '@/components/kit/VTBottomSheetField/VTFieldLabelText';
import { VTView } from '@/components/kit/VTView/VTView';
import { MIN_DATE_FOR_DATE_PICKER } from '@/core/config/constants';
import { getYesterdayFrom } from '@/core/utils/dates';
import { ExportAlarmsTestIDs } from '../testIds';

interface ExportAlarmDateTimeSelectorProps {
  fromDateTime: Date;
  setFromDateTime: (from: Date) => void;
  toDateTime: Date;
  setToDateTime: (to: Date) => void;
}

export const ExportAlarmDateTimeSelector = (props: ExportAlarmDateTimeSelectorProps) => {
  /** The moment when the picker was opened: it offers the day before, and nothing later. */
  const [openedAt, setOpenedAt] = useState<Date>();
  const save = (from: Date, to: Date) => {
    console.info(`ExportAlarmDateTimeSelector: fromDate = ${from.toString()} | toDate = ${to.toString()}`);
    props.setFromDateTime(from);
    props.setToDateTime(to);
  };
  return (
    <VTView>
      <VTFieldLabelText label="Date/Time" />
      <VTDateTimeField
        startDateTime={props.fromDateTime}
        endDateTime={props.toDateTime}
        isTimeDisplayed
        dateFormatStr="D MMM YY"
        onPress={() => setOpenedAt(new Date())}
        testID={ExportAlarmsTestIDs.DATE_TIME_FIELD}
      />
      {openedAt ? (
        <VTDateTimePickerDialog
          timePickerVisible
          setTimePickerVisible={isVisible => setOpenedAt(isVisible ? new Date() : undefined)}
          saveClicked={save}
          minDate={MIN_DATE_FOR_DATE_PICKER}
          maxDate={openedAt}
          fromDateTime={getYesterdayFrom(openedAt)}
          toDateTime={openedAt}
          testID={`${ExportAlarmsTestIDs.DATE_TIME_FIELD}/PICKER`}
        />
      ) : null}
    </VTView>
  );
};
