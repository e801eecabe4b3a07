import { useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import type { VTPaneProps } from './VTPane';

/**
 * A hidden pane keeps its place and size, but can't be seen or touched. On iPhones a pane without a size would lose its
 * native views, and the pages and maps inside would load again each time it is shown.
 */
export const VTPane = ({ isShown, children }: VTPaneProps) => {
  const [place, setPlace] = useState<LayoutRectangle>();
  const hidden = place && { top: place.y, start: place.x, width: place.width, height: place.height };
  return (
    <View
      // A view of its own all the time: else its contents would move to another one with each change.
      collapsable={false}
      style={isShown ? styles.shown : [styles.hidden, hidden]}
      onLayout={({ nativeEvent }) => isShown && setPlace(nativeEvent.layout)}
      pointerEvents={isShown ? 'auto' : 'none'}
      accessibilityElementsHidden={!isShown}
      importantForAccessibility={isShown ? 'auto' : 'no-hide-descendants'}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { position: 'absolute', opacity: 0 } });
