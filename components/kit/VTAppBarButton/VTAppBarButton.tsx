import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';

export type VTAppBarButtonProps = { text: string; onPress?: () => void; testID?: string };

/** For short capital labels in an app bar, such as "LIVE". */
export const VTAppBarButton = ({ text, onPress, testID }: VTAppBarButtonProps) => {
  const press = () => {
    VTHapticFeedback.soft();
    onPress?.();
  };
  return (
    <TouchableOpacity
      onPress={press}
      hitSlop={8}
      style={styles.box}
      testID={testID}
      accessibilityLabel={testID}
      accessibilityRole="button"
    >
      <VTText fontSize="h3" fontWeight="semiBold" color={Colors.primaryVariant}>
        {text}
      </VTText>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    justifyContent: 'center',
    height: 34,
    paddingHorizontal: 14,
    marginEnd: 12,
    borderRadius: 17,
    backgroundColor: Colors.background,
  },
});
