import { type ReactElement, useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewInstance } from 'react-native';
import { Portal } from 'react-native-paper';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import { deviceHeight } from '@/components/theme/metrics';
import { type Box, placeOf, sideFor } from './place';

type BubbleProps = { anchor: Box; onClose: () => void; children: ReactElement };

// Lies over the whole app; a touch beside it closes it.
export const Bubble = ({ anchor, onClose, children }: BubbleProps) => {
  const layerView = useRef<ViewInstance>(null);
  const [layer, setLayer] = useState<Box | null>(null);
  const [size, setSize] = useState<Pick<Box, 'width' | 'height'> | null>(null);
  // The bubble opens during a long press. A browser reports the end of that press on this layer: it must not close the
  // bubble.
  const isTouched = useRef(false);
  const touch = () => {
    isTouched.current = true;
  };
  const measureLayer = () =>
    layerView.current?.measureInWindow((x, y, width, height) => setLayer({ x, y, width, height }));
  // Out of sight until its own size is known, so that it doesn't jump.
  const place = layer && size ? placeOf(anchor, sideFor(anchor, deviceHeight), layer, size) : styles.unplaced;
  return (
    <Portal>
      <View ref={layerView} onLayout={measureLayer} style={StyleSheet.absoluteFill}>
        <Pressable
          onPressIn={touch}
          onPress={() => isTouched.current && onClose()}
          accessible={false}
          focusable={false}
          style={StyleSheet.absoluteFill}
        />
        <View onLayout={event => setSize(event.nativeEvent.layout)} style={[styles.bubble, place]}>
          {children}
        </View>
      </View>
    </Portal>
  );
};

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    maxWidth: '90%',
    backgroundColor: Colors.shadowColor,
    borderRadius: cardBorderRadius,
  },
  unplaced: { left: 0, top: 0, opacity: 0 },
});
