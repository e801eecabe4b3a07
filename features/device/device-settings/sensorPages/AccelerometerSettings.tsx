import { StyleSheet } from 'react-native';
import { VTBottomSheetField } from '@/components/component';
import { getFontSize, VTButton, VTHStack, VTScrollView, VTText, VTView } from '@/components/core';
import { DIALOG_ACCELEROMETER_SETTINGS, showDialog } from '@/core/feedback/dialogs';
import type { AppNavigation } from '@/core/navigation';
import { getOrientationStepTitle } from '@/core/records/orientation';
import { getCurrentSensorDataFromProfile, type ProfileDatapoint, SensorTypes } from '@/core/records/profile';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  defaultAccelSampleCount,
  defaultGRange,
  gRangeOptions,
  noOfODRReading,
  sampleCountOptions,
} from '../options/choices';
import { SensorSettingsBottomSheetTypes as Sheets } from '../options/sheets';
import { useOpenSheet } from '../sheets/control';
import { selectIsSaved, selectWorkingCopy } from '../workingCopy/selectors';
import { useSaveSettings } from '../workingCopy/useSaveSettings';
import { AccODRSelectorField } from './AccODRSelectorField';
import { odrRows } from './odrRows';
import { useMayUpdateProfile, useMayUpdateSampleCounts } from './rights';
import { pageStyles } from './styles';
import { useOrientationChoice } from './useOrientationChoice';

interface AccelerometerSettingsProps {
  navigation: AppNavigation;
  testID: string;
}

const SensorSettingLabelText = ({ label }: { label: string }) => (
  <VTText fontWeight="semiBold" fontSize="h4" style={styles.heading}>
    {label}
  </VTText>
);

const useSaveWithRate = (rows: readonly ProfileDatapoint[]) => {
  const dispatch = useAppDispatch();
  const save = useSaveSettings();
  const warn = () =>
    dispatch(
      showDialog({
        id: DIALOG_ACCELEROMETER_SETTINGS,
        title: 'Warning',
        message: 'Select atleast 3200 ODR',
        buttons: [{ text: 'Ok', onPress: () => {} }],
      }),
    );
  return rows.some(({ enable }) => enable) ? save : warn;
};

const RangeAndSampleCount = ({ testID }: { testID: string }) => {
  const openSheet = useOpenSheet();
  const properties = useAppSelector(
    state =>
      getCurrentSensorDataFromProfile(selectWorkingCopy(state), SensorTypes.ACCELEROMETER)?.config.common_properties,
  );
  const mayUpdateProfile = useMayUpdateProfile();
  const mayUpdateSampleCounts = useMayUpdateSampleCounts();
  return (
    <VTHStack style={styles.row}>
      <VTView style={styles.half}>
        <VTBottomSheetField
          label={Sheets.G_RANGE}
          selectedOptionText={String(properties?.acc_g_range ?? defaultGRange)}
          onPress={() =>
            openSheet({
              id: Sheets.G_RANGE,
              data: gRangeOptions,
              snapPoints: { portrait: ['45%'], landscape: ['80%'] },
            })
          }
          isDisabled={!mayUpdateProfile}
          testID={`${testID}/SELECT_G_RANGE`}
        />
      </VTView>
      <VTView style={styles.half}>
        <VTBottomSheetField
          label={Sheets.SAMPLE_COUNT}
          selectedOptionText={String(properties?.samples_count ?? defaultAccelSampleCount)}
          onPress={() =>
            openSheet({
              id: Sheets.SAMPLE_COUNT,
              data: sampleCountOptions,
              snapPoints: { portrait: ['60%', '95%'], landscape: ['80%', '95%'] },
            })
          }
          isDisabled={!mayUpdateSampleCounts}
          testID={`${testID}/SELECT_SAMPLE_COUNT`}
        />
      </VTView>
    </VTHStack>
  );
};

const Rates = ({ rows, testID }: { rows: readonly ProfileDatapoint[]; testID: string }) => {
  const openSheet = useOpenSheet();
  const openReadings = (odr: string) =>
    openSheet({
      id: Sheets.ODR_NO_READING,
      data: noOfODRReading,
      extraData: odr,
      snapPoints: { portrait: ['35%'], landscape: ['80%'] },
    });
  return (
    <VTView style={styles.rates}>
      <VTHStack style={styles.row}>
        <SensorSettingLabelText label={Sheets.ODR} />
        <SensorSettingLabelText label="No of readings" />
      </VTHStack>
      {rows.map(({ odr, enable = false, no_of_readings = '' }) => (
        <AccODRSelectorField
          key={odr}
          checkboxLabel={String(odr)}
          checkboxValue={enable}
          selectedOptionText={String(no_of_readings)}
          onPress={openReadings}
          testID={`${testID}/ODR`}
        />
      ))}
    </VTView>
  );
};

/** Range, rates and mounting of the accelerometer. */
export const AccelerometerSettings = ({ navigation, testID }: AccelerometerSettingsProps) => {
  const mayUpdate = useMayUpdateProfile();
  const isSaved = useAppSelector(selectIsSaved);
  const datapoints = useAppSelector(
    state => getCurrentSensorDataFromProfile(selectWorkingCopy(state), SensorTypes.ACCELEROMETER)?.config.datapoints,
  );
  const rows = odrRows(datapoints ?? []);
  const deviceOrientation = useOrientationChoice();
  const save = useSaveWithRate(rows);
  const openOrientation = () =>
    navigation.navigate('ProvisionDeviceStackNavigator', {
      screen: 'DeviceOrientationScreen',
      params: { deviceOrientation },
    });
  return (
    <VTScrollView contentContainerStyle={pageStyles.page}>
      <VTView style={pageStyles.fields}>
        <RangeAndSampleCount testID={testID} />
        <Rates rows={rows} testID={testID} />
        <VTView>
          <VTBottomSheetField
            label={Sheets.ORIENTATION}
            selectedOptionText={getOrientationStepTitle(deviceOrientation)}
            onPress={openOrientation}
            isDisabled={!mayUpdate}
            fieldTextStyle={styles.orientation}
            testID={`${testID}/ORIENTATION`}
          />
        </VTView>
      </VTView>
      <VTButton onPress={save} disabled={!mayUpdate || isSaved} style={pageStyles.save} testID={`${testID}/BTN_SAVE`}>
        Save
      </VTButton>
    </VTScrollView>
  );
};

const styles = StyleSheet.create({
  row: { gap: 16 },
  half: { flex: 1 },
  heading: { flex: 1, marginStart: 4 },
  rates: { gap: 8 },
  // Names three axes in one line.
  orientation: { fontSize: getFontSize('h4') },
});
