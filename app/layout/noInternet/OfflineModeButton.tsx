import { StyleSheet } from 'react-native';
import { VTButton, VTText } from '@/components/core';
import { Colors } from '@/components/theme/Colors';

interface OfflineModeButtonProps {
  text: string;
  show: boolean;
  onPress: () => void;
  testID: string;
}

export const OfflineModeButton = ({ text, show, onPress, testID }: OfflineModeButtonProps) =>
  show ? (
    <VTButton onPress={onPress} style={styles.button} testID={testID}>
      <VTText fontSize="h2" color={Colors.secondaryText}>
        {text}
      </VTText>
    </VTButton>
  ) : null;

const styles = StyleSheet.create({ button: { alignSelf: 'center', marginVertical: 10, width: 280 } });
