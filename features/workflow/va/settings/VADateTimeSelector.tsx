/*
 * Shows the time range of the analysis and lets the user change it in a dialog. Field and dialog
 * both read the range from the store, and saving writes it back there in epoch milliseconds. Local
 * state holds only whether the dialog is open and the latest date it offers.
 */
import { useState } from 'react';
import { VTDateTimeField } from '@/components/kit/VTDateTime/VTDateTimeField';
import { VTDateTimePickerDialog } from '@/components/kit/VTDateTime/VTDateTimePickerDialog';
import { VTFieldLabelText } from '@/components/kit/VTBottomSheetField/VTFieldLabelText';
import { isSmallDevice } from '@/components/theme/metrics';
import { MIN_DATE_FOR_DATE_PICKER } from '@/core/config/constants';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dateToEpochMs } from '@/core/utils/dates';
import { VAMasterControllerActions } from '../controller/actions';
import { getVAQSettingsState } from '../selectors';
import { VASettingsTestIDs as Ids } from '../testIds';
import { useIsOfflineVA } from './selectors';

/**
 * Turns the limit in days into the dialog's milliseconds: 30 days would give 2,592,000,000.
 */
const dayMs = 86_400_000;

export const VADateTimeSelector = ({ maxDays }: { maxDays: number }) => {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const [latest, setLatest] = useState(() => new Date());
  const { startTS, endTS } = useAppSelector(getVAQSettingsState).dateTimeRange;
  const isOffline = useIsOfflineVA();
  const open = () => {
    // Taken anew at each opening, because the component may have been drawn long before; the time
    // of its first render would shut out everything measured since.
    setLatest(new Date());
    setIsOpen(true);
  };
  const save = (from: Date, to: Date) => {
    // toISOString throws on an invalid date, so such a range never gets as far as the store.
    console.info(`fromDate = ${from.toISOString()} | toDate = ${to.toISOString()}`);
    const range = { startTS: dateToEpochMs(from), endTS: dateToEpochMs(to) };
    // Start and end go in as one change, so nobody reads a new start together with an old end.
    dispatch(VAMasterControllerActions.modifyVASetting('dateTimeRange', range));
    setIsOpen(false);
  };
  return (
    <>
      <VTFieldLabelText label="Date/Time" disabled={isOffline} />
      <VTDateTimeField
        startDateTime={new Date(startTS)}
        endDateTime={new Date(endTS)}
        isTimeDisplayed
        dateFormatStr="D MMM YY"
        isTwoLine={isSmallDevice}
        disabled={isOffline}
        onPress={open}
        testID={Ids.SELECT_DATE_TIME}
      />
      <VTDateTimePickerDialog
        timePickerVisible={isOpen}
        setTimePickerVisible={setIsOpen}
        saveClicked={save}
        minDate={MIN_DATE_FOR_DATE_PICKER}
        maxDate={latest}
        fromDateTime={new Date(startTS)}
        toDateTime={new Date(endTS)}
        maxDateRangeMs={maxDays * dayMs}
        errorText={`Date range should not exceed ${maxDays} days`}
        testID={Ids.DATE_TIME_DIALOG}
      />
    </>
  );
};
