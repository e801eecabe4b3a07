import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

export type VTCollapsibleProps = { isOpen: boolean; children?: ReactNode };

/**
 * Content that unfolds and folds away, and isn't drawn while closed. What is open from the start stands open
 * at once: in a recycling list, a key from the record keeps one record's opening from running on another.
 */
export const VTCollapsible = ({ isOpen, children }: VTCollapsibleProps) => {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  // Unknown at first for what is open from the start, which is then as high as it likes.
  const [contentHeight, setContentHeight] = useState(isOpen ? undefined : 0);
  const [openness] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  if (isOpen && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const fold = Animated.timing(openness, {
      toValue: isOpen ? 1 : 0,
      duration: expandCollapseAnimationDuration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    if (isDrawn) fold.start(({ finished }) => finished && setIsDrawn(isOpen));
    return () => fold.stop();
  }, [openness, isOpen, isDrawn]);

  if (!isDrawn) return null;
  return (
    <Animated.View
      style={[
        styles.frame,
        contentHeight === undefined ? null : { height: Animated.multiply(openness, contentHeight) },
      ]}
    >
      <VTView style={styles.content} onLayout={event => setContentHeight(event.nativeEvent.layout.height)}>
        {children}
      </VTView>
    </Animated.View>
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, content: { flexShrink: 0 } });
