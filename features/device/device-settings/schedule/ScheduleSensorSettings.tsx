/*
 * Lists the schedule settings of a device as fields that open a bottom sheet, with a button to
 * save them all. The row tables supply labels, texts and options, and one Row component turns each
 * entry into a field. Texts follow the working copy in the store, so a choice made in a sheet
 * appears here as soon as the working copy has it. Saving runs through useSaveSchedule, which may
 * refuse or ask first.
 */
import { StyleSheet } from 'react-native';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector, useAppStore } from '@/core/store';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { SaveButton } from '../sensorPages/SaveButton';
import { pageStyles } from '../sensorPages/styles';
import { useOpenSheet } from '../sheets/control';
import { DeviceSensorTestIDs } from '../testIds';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { cloudRows, environmentRows, type ScheduleRow, vibrationRows } from './rows';
import { hasEnvironmentSchedule } from './rules';
import { useSaveSchedule } from './useSaveSchedule';

/**
 * Held outside the components, so that every opening passes the same object.
 */
const snapPoints = { portrait: ['80%', '100%'], landscape: ['80%', '95%'] };

const SensorTitles = ({ title }: { title: string }) => (
  <VTView style={styles.title}>
    <VTText color={Colors.secondaryText} fontWeight="medium">
      {title}
    </VTText>
  </VTView>
);

/**
 * Draws one entry of the row tables. Users without the right to update profiles still see the
 * text, but the field is disabled and its sheet can't be opened from here.
 */
const Row = ({ label, textOf, sheet, optionsOf, testID }: ScheduleRow) => {
  const store = useAppStore();
  // The selector yields a string, so the row is drawn again just when its own text changes, not on
  // every change of the working copy.
  const text = useAppSelector(state => textOf(selectWorkingCopy(state)));
  const isAllowed = useMayUpdateProfile();
  const openSheet = useOpenSheet();
  // The options are worked out on press, from the state of that moment. Logging hours depend on
  // the operating hours, which may have changed since the row was drawn. As a selector, optionsOf
  // could also return a new array on each call and cause needless renders.
  const open = () => openSheet({ id: sheet, data: optionsOf(selectWorkingCopy(store.getState())), snapPoints });
  return (
    <VTView>
      <VTBottomSheetField
        label={label}
        selectedOptionText={text}
        onPress={open}
        isDisabled={!isAllowed}
        testID={testID}
      />
    </VTView>
  );
};

/**
 * The testID doubles as the React key, so it has to be unique within a list.
 */
const Rows = ({ rows }: { rows: readonly ScheduleRow[] }) => (
  <VTView style={pageStyles.fields}>
    {rows.map(row => (
      <Row key={row.testID} {...row} />
    ))}
  </VTView>
);

/** When the sensors of a device measure, log and report. */
export const ScheduleSensorSettings = () => {
  // Also true while there is no working copy, so the group is there from the start and goes away
  // if the profile turns out to have no sensor for it.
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
      <SaveButton onPress={save} testID={DeviceSensorTestIDs.BTN_SAVE_SCHEDULE} />
    </VTScrollView>
  );
};

const styles = StyleSheet.create({
  title: { backgroundColor: Colors.primary, paddingHorizontal: 16, paddingVertical: 8 },
});
