import { StyleSheet } from 'react-native';
import { VTBottomSheetField } from '@/components/component';
import { VTButton, VTScrollView, VTText, VTView } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_SAME_AS_POWER_IN_PROFILE, showDialog } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { pageStyles } from '../sensorPages/styles';
import { useOpenSheet } from '../sheets/control';
import { DeviceSensorTestIDs } from '../testIds';
import { selectIsSaved, selectWorkingCopy } from '../workingCopy/selectors';
import { useSaveSettings } from '../workingCopy/useSaveSettings';
import { cloudRows, environmentRows, type ScheduleRow, vibrationRows } from './rows';
import { drainsBattery, hasEnvironmentSchedule, lacksLoggingHours } from './rules';

const snapPoints = { portrait: ['80%', '100%'], landscape: ['80%', '95%'] };

const SensorTitles = ({ title }: { title: string }) => (
  <VTView style={styles.title}>
    <VTText color={Colors.secondaryText} fontWeight="medium">
      {title}
    </VTText>
  </VTView>
);

const Rows = ({ rows }: { rows: readonly ScheduleRow[] }) => {
  const settings = useAppSelector(selectWorkingCopy);
  const isAllowed = useMayUpdateProfile();
  const openSheet = useOpenSheet();
  return (
    <VTView style={pageStyles.fields}>
      {rows.map(({ label, textOf, sheet, optionsOf, testID }) => (
        <VTView key={testID}>
          <VTBottomSheetField
            label={label}
            selectedOptionText={textOf(settings)}
            onPress={() => openSheet({ id: sheet, data: optionsOf(settings), snapPoints })}
            isDisabled={!isAllowed}
            testID={testID}
          />
        </VTView>
      ))}
    </VTView>
  );
};

const useSaveSchedule = () => {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(selectWorkingCopy);
  const save = useSaveSettings();
  const confirm = () =>
    dispatch(
      showDialog({
        id: DIALOG_SAME_AS_POWER_IN_PROFILE,
        title: 'Confirmation',
        message:
          '"Same as Power" settings on Battery is going to drain the battery faster. Press "Save" if you still want to continue or "Cancel" to discard the changes.',
        buttons: [
          { text: 'Save', onPress: save },
          { text: 'Cancel', onPress: () => {} },
        ],
      }),
    );
  return () => {
    if (!settings || lacksLoggingHours(settings)) return;
    if (drainsBattery(settings)) confirm();
    else save();
  };
};

/** When the sensors of a device measure, log and report. */
export const ScheduleSensorSettings = () => {
  const isAllowed = useMayUpdateProfile();
  const isSaved = useAppSelector(selectIsSaved);
  const hasEnvironment = useAppSelector(state => hasEnvironmentSchedule(selectWorkingCopy(state)));
  const save = useSaveSchedule();
  return (
    <VTScrollView contentContainerStyle={pageStyles.page}>
      <Rows rows={cloudRows} />
      <SensorTitles title="Accelerometer / Structure borne Mic" />
      <Rows rows={vibrationRows} />
      {hasEnvironment ? (
        <>
          <SensorTitles title="Temperature / Humidity / Airborne Mic" />
          <Rows rows={environmentRows} />
        </>
      ) : null}
      <VTButton
        onPress={save}
        disabled={!isAllowed || isSaved}
        style={pageStyles.save}
        testID={DeviceSensorTestIDs.BTN_SAVE_SCHEDULE}
      >
        Save
      </VTButton>
    </VTScrollView>
  );
};

const styles = StyleSheet.create({
  title: { backgroundColor: Colors.primary, paddingHorizontal: 16, paddingVertical: 8 },
});
