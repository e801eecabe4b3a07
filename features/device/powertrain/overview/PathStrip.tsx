/*
 * Draws a strip with a horizontally scrollable text beneath two gradient overlays, or nothing for
 * an empty text.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

/**
 * Used both as the right fade's width and as the padding at the end of the text, so the last
 * letters can be scrolled clear of the fade. The left side pairs 16 with 16 likewise.
 */
const fadeLength = 50;
/**
 * The suffix 00 is a zero alpha, so the colour has to be in six-digit hex form.
 */
const [clear, solid] = [`${Colors.primaryVariant}00`, Colors.primaryVariant];

/** Where the powertrain stands. A long path is scrolled, and fades at both ends. */
export const PathStrip = ({ text }: { text: string }) =>
  text ? (
    <VTView style={styles.strip}>
      <VTScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.content}>
        <VTText color={Colors.secondaryText}>{text}</VTText>
      </VTScrollView>
      <LinearGradient colors={[solid, clear]} {...sideways} style={[styles.fade, { left: 0, width: 16 }]} />
      <LinearGradient colors={[clear, solid]} {...sideways} style={[styles.fade, { right: 0, width: fadeLength }]} />
    </VTView>
  ) : null;

/**
 * Touches pass through the fades to the scroll view beneath. Both gradients run from left to
 * right, so the two ends take their colours in opposite order.
 */
const sideways = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 }, pointerEvents: 'none' } as const;

const styles = StyleSheet.create({
  strip: { height: 35, backgroundColor: Colors.primaryVariant },
  content: { alignItems: 'center', paddingStart: 16, paddingEnd: fadeLength },
  fade: { position: 'absolute', top: 0, bottom: 0 },
});
