import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

// Stands where the input would be in a chat that can only be read.
export const DisabledVTChatInputToolbar = ({ disabledText }: { disabledText: string }) => (
  <VTView style={styles.bar}>
    <VTText fontSize="h4" color={Colors.disabledText}>
      {disabledText}
    </VTText>
  </VTView>
);

const styles = StyleSheet.create({
  bar: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: Colors.borderGreySecondary,
  },
});
