import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';

interface OfflineModeButtonProps {
  text: string;
  show: boolean;
  onPress: () => void;
  testID: string;
}

/** Its text takes two lines where the phone's letters are large: an ordinary button would cut it. */
export const OfflineModeButton = ({ text, show, onPress, testID }: OfflineModeButtonProps) =>
  show ? (
    <VTTouchableRipple
      role="button"
      onPress={onPress}
      style={[styles.button, commonStyles.shadowStyle]}
      testID={testID}
    >
      <VTText fontSize="h2" color={Colors.secondaryText} style={styles.text}>
        {text}
      </VTText>
    </VTTouchableRipple>
  ) : null;

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    justifyContent: 'center',
    width: 280,
    minHeight: 46,
    marginVertical: 10,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 20,
    backgroundColor: Colors.primaryVariant,
  },
  text: { textAlign: 'center' },
});
