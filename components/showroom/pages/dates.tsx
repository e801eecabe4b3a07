import { useState } from 'react';
import { VTDateTimeField } from '@/components/kit/VTDateTime/VTDateTimeField';
import { VTDateTimePickerDialog } from '@/components/kit/VTDateTime/VTDateTimePickerDialog';
import { VTTimePicker } from '@/components/kit/VTDateTime/VTTimePicker';
import { Sample } from '@/components/showroom/Sample';
import { MIN_DATE_FOR_DATE_PICKER } from '@/core/config/constants';

const dayMs = 86_400_000;
const latest = new Date(2026, 11, 20, 18, 0);
const start = { from: new Date(2026, 11, 10, 9, 5), to: new Date(2026, 11, 12, 8, 0) };

export const DatesPage = () => {
  const [range, setRange] = useState(start);
  const [isOpen, setIsOpen] = useState(false);
  const [clock, setClock] = useState(start.from);
  const [isClockOpen, setIsClockOpen] = useState(false);
  return (
    <>
      <Sample title="A range of at most 90 days">
        <VTDateTimeField
          startDateTime={range.from}
          endDateTime={range.to}
          isTimeDisplayed
          dateFormatStr="D MMM YY"
          onPress={() => setIsOpen(true)}
          testID="SHOWROOM/RANGE"
        />
        <VTDateTimePickerDialog
          timePickerVisible={isOpen}
          setTimePickerVisible={setIsOpen}
          fromDateTime={range.from}
          toDateTime={range.to}
          saveClicked={(from, to) => setRange({ from, to })}
          minDate={MIN_DATE_FOR_DATE_PICKER}
          maxDate={latest}
          maxDateRangeMs={90 * dayMs}
          errorText="Choose at most 90 days"
          testID="SHOWROOM/DATES"
        />
      </Sample>
      <Sample title="A single date">
        <VTDateTimeField
          startDateTime={clock}
          isTimeDisplayed
          onPress={() => setIsClockOpen(true)}
          testID="SHOWROOM/CLOCK"
        />
        <VTDateTimePickerDialog
          timePickerVisible={isClockOpen}
          setTimePickerVisible={setIsClockOpen}
          fromDateTime={clock}
          toDateTime={new Date(2099, 11, 31)}
          saveClicked={setClock}
          minDate={new Date(1970, 0, 1)}
          maxDate={new Date(2099, 11, 31)}
          isNotRangeSelection
          setTimeButtonText="Set"
          testID="SHOWROOM/SET_CLOCK"
        />
      </Sample>
      <Sample title="Disabled, and narrow">
        <VTDateTimeField startDateTime={range.from} endDateTime={range.to} disabled />
        <VTDateTimeField startDateTime={range.from} endDateTime={range.to} isTwoLine dateFormatStr="D MMM YY" />
      </Sample>
      <Sample title="Time alone">
        <VTTimePicker initialDate={clock} onTimeChange={setClock} testID="SHOWROOM/TIME" />
      </Sample>
    </>
  );
};
