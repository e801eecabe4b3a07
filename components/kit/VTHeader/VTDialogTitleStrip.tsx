import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';

export type VTDialogTitleStripProps = { dialogTitle: string; style?: StyleProp<ViewStyle> };

/** The centred title of dialogs inside screens. The one with a slot at the right is VTDialogHeader. */
export const VTDialogTitleStrip = ({ dialogTitle, style }: VTDialogTitleStripProps) => (
  <VTView style={[styles.strip, commonStyles.shadowStyle, style]}>
    <VTText fontSize="h3" fontWeight="semiBold">
      {dialogTitle}
    </VTText>
  </VTView>
);

const styles = StyleSheet.create({
  strip: {
    height: 48,
    minWidth: '100%',
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.background,
  },
});
