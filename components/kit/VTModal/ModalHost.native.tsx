// Draws the layers over all screens. Mounted once, around everything that they may cover.
// The screens and each layer have a host for menus and tooltips: those lie above what opened them, not above all.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Portal } from 'react-native-paper';
import { forgetLayer, type Layer, useLayers } from './layers';
import { coverSide, isSecondPress, notePress, useCoveredPlace } from './secondPress';

const fadeMs = 150;

const note = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) =>
  notePress(pageX, pageY, timestamp);
const takeSecond = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) =>
  isSecondPress(pageX, pageY, timestamp);
const notedPresses = {
  onStartShouldSetResponderCapture: takeSecond,
  onTouchStart: note,
  onTouchEnd: note,
  onTouchCancel: note,
};

const PressCover = () => {
  const place = useCoveredPlace();
  return place ? <View style={[styles.pressCover, place]} testID="PRESS_COVER" /> : null;
};

/** Screen readers know the top layer only. */
const FadingLayer = ({ id, content, isLeaving, isTop }: Layer & { isTop: boolean }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: isLeaving ? 0 : 1, duration: fadeMs, useNativeDriver: true });
    fading.start(({ finished }) => finished && isLeaving && forgetLayer(id));
    return () => fading.stop();
  }, [id, isLeaving, opacity]);
  return (
    <Animated.View
      {...notedPresses}
      style={[StyleSheet.absoluteFill, { opacity }]}
      pointerEvents={isLeaving ? 'none' : 'auto'}
      accessibilityViewIsModal={isTop}
      importantForAccessibility={isTop ? 'auto' : 'no-hide-descendants'}
    >
      <Portal.Host>{content}</Portal.Host>
    </Animated.View>
  );
};

export const ModalHost = ({ children }: { children: ReactNode }) => {
  const layers = useLayers();
  const top = layers.findLast(({ isLeaving }) => !isLeaving);
  return (
    <>
      {/* The toolkit leaves out views that only arrange others. With each layer it would take all screens out of the
          window and put them back, which closes the keyboard, and sheets would lie above a layer that fades. */}
      <View
        {...notedPresses}
        style={styles.screens}
        testID="SCREENS"
        collapsable={false}
        importantForAccessibility={top ? 'no-hide-descendants' : 'auto'}
      >
        <Portal.Host>{children}</Portal.Host>
      </View>
      {layers.map(layer => (
        <FadingLayer key={layer.id} {...layer} isTop={layer === top} />
      ))}
      <PressCover />
    </>
  );
};

const styles = StyleSheet.create({
  screens: { flex: 1 },
  // Gestures go through a view without any colour.
  pressCover: { position: 'absolute', width: coverSide, height: coverSide, backgroundColor: '#00000001' },
});
