import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

export type VTHeaderSubtitleProps = {
  text?: string;
  // 0: as many lines as there are.
  numberOfLines?: number;
  viewStyleModifier?: StyleProp<ViewStyle>;
};

export const VTHeaderSubtitle = ({ text, numberOfLines = 1, viewStyleModifier }: VTHeaderSubtitleProps) =>
  text ? (
    <VTView style={[styles.strip, viewStyleModifier]}>
      <VTText color={Colors.secondaryText} numberOfLines={numberOfLines} ellipsizeMode="middle">
        {text}
      </VTText>
    </VTView>
  ) : null;

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    height: 35,
    paddingHorizontal: 16,
    justifyContent: 'center',
    backgroundColor: Colors.primaryVariant,
  },
});
