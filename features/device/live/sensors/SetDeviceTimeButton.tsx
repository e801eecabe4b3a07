/*
 * Puts a button in the header that opens a date and time picker and sends the chosen moment to the
 * sensor. The picker starts at the last chosen time, and a time equal to the last one sent is not
 * sent again.
 */
import { useState } from 'react';
import { VTAppBarButton } from '@/components/kit/VTAppBarButton/VTAppBarButton';
import { VTDateTimePickerDialog } from '@/components/kit/VTDateTime/VTDateTimePickerDialog';
import { useAppDispatch } from '@/core/store';
import { setDeviceTime } from '../setup/setDeviceTime';

/**
 * Months count from 0, so these are 1 January 1970 and 31 December 2099, in the phone's time zone.
 */
const [earliest, latest] = [new Date(1970, 0, 1), new Date(2099, 11, 31)];

/** Test deployments try how a sensor behaves at another time. */
export const SetDeviceTimeButton = () => {
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  const [time, setTime] = useState(() => new Date());
  // Undefined until the first save, so the first choice always goes out. It is set without waiting
  // for the sensor's answer.
  const [sentMs, setSentMs] = useState<number>();
  const save = (chosen: Date) => {
    setTime(chosen);
    if (chosen.getTime() === sentMs) return;
    setSentMs(chosen.getTime());
    setDeviceTime(dispatch, chosen);
  };
  return (
    <>
      <VTAppBarButton text="SET TIME" onPress={() => setOpen(true)} testID="FEATURES/DEVICE/LIVE/BTN_SET_TIME" />
      <VTDateTimePickerDialog
        timePickerVisible={isOpen}
        setTimePickerVisible={setOpen}
        saveClicked={save}
        minDate={earliest}
        maxDate={latest}
        fromDateTime={time}
        toDateTime={latest}
        isNotRangeSelection
        setTimeButtonText="Set"
        testID="FEATURES/DEVICE/LIVE/SET_TIME"
      />
    </>
  );
};
