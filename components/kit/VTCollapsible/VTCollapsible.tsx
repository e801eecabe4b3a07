import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

export type VTCollapsibleProps = { isOpen: boolean; children?: ReactNode };

/**
 * Content that unfolds and folds away, and isn't drawn while closed. Without animation when it is open at first. In a
 * recycling list, give it a key from the record: otherwise the animation of one record goes on in the row of another.
 */
export const VTCollapsible = ({ isOpen, children }: VTCollapsibleProps) => {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  // Undefined until measured: content that is open at first takes the height it needs.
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
      <VTView
        style={contentHeight === undefined ? null : styles.measured}
        onLayout={event => setContentHeight(event.nativeEvent.layout.height)}
      >
        {children}
      </VTView>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', alignSelf: 'stretch' },
  // Phones measure nothing higher than its frame, which is 0 high while closed, unless it stands outside the flow.
  measured: { position: 'absolute', top: 0, left: 0, right: 0 },
});
