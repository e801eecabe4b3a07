/*
 * Draws a short label in a thin rounded frame, on one line unless told otherwise, and cuts a label
 * that is too long in its middle so that both ends stay readable.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

interface AssetCardBadgeTextComponentProps {
  label?: string;
  /**
   * Applied after the badge's own style and therefore wins: a caller's flexShrink of 0 replaces
   * the 1 below.
   */
  style?: StyleProp<ViewStyle>;
  numberOfLines?: number;
}

/** The small framed text on an asset's card: a machine part, or the organisation that owns the asset. */
export const AssetCardBadgeTextComponent = ({ label, style, numberOfLines = 1 }: AssetCardBadgeTextComponentProps) => (
  <VTView style={[styles.badge, style]}>
    <VTText fontSize="h5" numberOfLines={numberOfLines} ellipsizeMode="middle">
      {label}
    </VTText>
  </VTView>
);

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    flexShrink: 1,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 4,
    backgroundColor: Colors.background,
  },
});
