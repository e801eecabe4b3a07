import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { noOfODRReading } from '../options/choices';
import { SensorSettingsBottomSheetTypes } from '../options/sheets';
import { useOpenSheet } from '../sheets/control';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectAccelerometer } from '../workingCopy/selectors';
import { datapointAt } from './odrRows';
import { useMayUpdateRates } from './rights';

const snapPoints = { portrait: ['35%'], landscape: ['80%'] };

/** One rate of the accelerometer in Hz: whether it is measured, and how many readings are taken. */
export const AccODRSelectorField = memo(({ odr, testID }: { odr: string; testID: string }) => {
  const dispatch = useAppDispatch();
  const openSheet = useOpenSheet();
  const isAllowed = useMayUpdateRates();
  const datapoint = useAppSelector(state => datapointAt(selectAccelerometer(state)?.config.datapoints ?? [], odr));
  const openReadings = () =>
    openSheet({
      id: SensorSettingsBottomSheetTypes.ODR_NO_READING,
      data: noOfODRReading,
      extraData: odr,
      snapPoints,
    });
  return (
    <VTHStack style={styles.row}>
      <VTView style={styles.half}>
        <VTCheckbox
          text={odr}
          value={datapoint?.enable ?? false}
          onValueChange={isEnabled => dispatch(Actions.modifyAccelerometerEnableNoOfReadings('enable', isEnabled, odr))}
          disabled={!isAllowed}
          viewStyle={styles.checkbox}
          testID={`${testID}/${odr}`}
        />
      </VTView>
      <VTView style={styles.half}>
        <VTBottomSheetField
          selectedOptionText={String(datapoint?.no_of_readings ?? '')}
          onPress={openReadings}
          isDisabled={!isAllowed}
          hideRightIcon={!isAllowed}
          testID={`${testID}/${odr}/READINGS`}
        />
      </VTView>
    </VTHStack>
  );
});

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 16 },
  half: { flex: 1 },
  // The box stands under its heading.
  checkbox: { alignSelf: 'flex-start', marginStart: -8 },
});
