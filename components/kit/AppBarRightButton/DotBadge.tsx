/*
 * Draws a round dot over the top end corner of its parent; touches pass through it, and the
 * caller's style comes last, so it can move the dot.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

/** Says that something behind a button is set or new. */
export const DotBadge = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <VTView pointerEvents="none" style={[styles.dot, style]} />
);

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -2,
    end: -2,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: Colors.secondary,
  },
});
