import { StyleSheet } from 'react-native';
import { VTBottomSheetField, VTCheckbox } from '@/components/component';
import { VTHStack, VTView } from '@/components/core';
import { useAppDispatch } from '@/core/store';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { useMayUpdateRates } from './rights';

interface AccODRSelectorFieldProps {
  /** The rate in Hz. */
  checkboxLabel: string;
  checkboxValue: boolean;
  /** How many readings are taken at this rate. */
  selectedOptionText: string;
  onPress: (odr: string) => void;
  testID: string;
}

export const AccODRSelectorField = ({
  checkboxLabel: odr,
  checkboxValue,
  selectedOptionText,
  onPress,
  testID,
}: AccODRSelectorFieldProps) => {
  const dispatch = useAppDispatch();
  const isAllowed = useMayUpdateRates();
  return (
    <VTHStack style={styles.row}>
      <VTView style={styles.half}>
        <VTCheckbox
          text={odr}
          value={checkboxValue}
          onValueChange={isEnabled => dispatch(Actions.modifyAccelerometerEnableNoOfReadings('enable', isEnabled, odr))}
          disabled={!isAllowed}
          viewStyle={styles.checkbox}
          testID={`${testID}/${odr}`}
        />
      </VTView>
      <VTView style={styles.half}>
        <VTBottomSheetField
          selectedOptionText={selectedOptionText}
          onPress={() => onPress(odr)}
          isDisabled={!isAllowed}
          hideRightIcon={!isAllowed}
          testID={`${testID}/${odr}/READINGS`}
        />
      </VTView>
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 16 },
  half: { flex: 1 },
  // The box stands under its heading.
  checkbox: { alignSelf: 'flex-start', marginStart: -8 },
});
