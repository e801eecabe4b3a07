import { StyleSheet } from 'react-native';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { getFontSize } from '@/components/theme/fonts';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import type { AppNavigation } from '@/core/navigation';
import { getOrientationStepTitle } from '@/core/records/orientation';
import { useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { defaultAccelSampleCount, defaultGRange, gRangeOptions, sampleCountOptions } from '../options/choices';
import { SensorSettingsBottomSheetTypes as Sheets } from '../options/sheets';
import { useOpenSheet } from '../sheets/control';
import { selectAccelerometer } from '../workingCopy/selectors';
import { AccODRSelectorField } from './AccODRSelectorField';
import { ratesOf } from './odrRows';
import { useMayUpdateProfile, useMayUpdateSampleCounts } from './rights';
import { SaveButton } from './SaveButton';
import { pageStyles } from './styles';
import { useOrientationChoice } from './useOrientationChoice';
import { useSaveWithRate } from './useSaveWithRate';

interface AccelerometerSettingsProps {
  navigation: AppNavigation;
  testID: string;
}

const SensorSettingLabelText = ({ label }: { label: string }) => (
  <VTText fontWeight="semiBold" fontSize="h4" style={styles.heading}>
    {label}
  </VTText>
);

const RangeAndSampleCount = ({ testID }: { testID: string }) => {
  const openSheet = useOpenSheet();
  const properties = useAppSelector(state => selectAccelerometer(state)?.config.common_properties);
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

const Rates = ({ testID }: { testID: string }) => {
  const rates = useAppSelector(state => ratesOf(selectAccelerometer(state)?.config.datapoints ?? []), deepEqual);
  return (
    <VTView style={styles.rates}>
      <VTHStack style={styles.row}>
        <SensorSettingLabelText label={Sheets.ODR} />
        <SensorSettingLabelText label="No of readings" />
      </VTHStack>
      {rates.map(odr => (
        <AccODRSelectorField key={odr} odr={String(odr)} testID={`${testID}/ODR`} />
      ))}
    </VTView>
  );
};

const Orientation = ({ navigation, testID }: AccelerometerSettingsProps) => {
  const mayUpdate = useMayUpdateProfile();
  const deviceOrientation = useOrientationChoice();
  const open = () =>
    navigation.navigate('ProvisionDeviceStackNavigator', {
      screen: 'DeviceOrientationScreen',
      params: { deviceOrientation, isOfSettings: true },
    });
  return (
    <VTView>
      <VTBottomSheetField
        label={Sheets.ORIENTATION}
        selectedOptionText={getOrientationStepTitle(deviceOrientation)}
        onPress={open}
        isDisabled={!mayUpdate}
        fieldTextStyle={styles.orientation}
        testID={`${testID}/ORIENTATION`}
      />
    </VTView>
  );
};

/** Range, rates and mounting of the accelerometer. */
export const AccelerometerSettings = ({ navigation, testID }: AccelerometerSettingsProps) => {
  const save = useSaveWithRate();
  return (
    <VTScrollView contentContainerStyle={pageStyles.page}>
      <VTView style={pageStyles.fields}>
        <RangeAndSampleCount testID={testID} />
        <Rates testID={testID} />
        <Orientation navigation={navigation} testID={testID} />
      </VTView>
      <SaveButton onPress={save} testID={`${testID}/BTN_SAVE`} />
    </VTScrollView>
  );
};

const styles = StyleSheet.create({
  row: { gap: 16 },
  half: { flex: 1 },
  heading: { flex: 1, marginStart: 4 },
  rates: { gap: 8 },
  // Names three axes in one line.
  orientation: { fontSize: getFontSize(11) },
});
