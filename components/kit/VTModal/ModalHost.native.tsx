// Draws the layers over all screens. Mounted once, around everything that they may cover.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { forgetLayer, type Layer, useLayers } from './layers';

const fadeMs = 150;

const FadingLayer = ({ id, content, isLeaving }: Layer) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: isLeaving ? 0 : 1, duration: fadeMs, useNativeDriver: true });
    fading.start(({ finished }) => finished && isLeaving && forgetLayer(id));
    return () => fading.stop();
  }, [id, isLeaving, opacity]);
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { opacity }]}
      pointerEvents={isLeaving ? 'none' : 'auto'}
      accessibilityViewIsModal={!isLeaving}
      importantForAccessibility={isLeaving ? 'no-hide-descendants' : 'auto'}
    >
      {content}
    </Animated.View>
  );
};

export const ModalHost = ({ children }: { children: ReactNode }) => {
  const layers = useLayers();
  const isCovered = layers.some(({ isLeaving }) => !isLeaving);
  return (
    <>
      <View style={styles.screens} importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}>
        {children}
      </View>
      {layers.map(layer => (
        <FadingLayer key={layer.id} {...layer} />
      ))}
    </>
  );
};

const styles = StyleSheet.create({ screens: { flex: 1 } });
