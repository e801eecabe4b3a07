/*
 * Puts a single action button inside an error card and derives the button's test id from its
 * label.
 */
import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { BLELocationErrorCard } from './BLELocationErrorCard';

interface WarningCardWithButtonProps {
  warningText: string;
  btnText: string;
  onBtnPress: () => void;
}

/**
 * 'Retry Scan' gives FRAMEWORK/BLE/BTN_RETRY_SCAN, so a changed label also changes the id that
 * tests look for.
 */
const idOf = (label: string) => `FRAMEWORK/BLE/BTN_${label.toUpperCase().replaceAll(' ', '_')}`;

export const WarningCardWithButton = ({ warningText, btnText, onBtnPress }: WarningCardWithButtonProps) => (
  <BLELocationErrorCard message={warningText}>
    <VTButton style={styles.button} onPress={onBtnPress} testID={idOf(btnText)}>
      {btnText}
    </VTButton>
  </BLELocationErrorCard>
);

const styles = StyleSheet.create({ button: { alignSelf: 'center', marginTop: 12 } });
