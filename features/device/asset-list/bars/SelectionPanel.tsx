// The dark panel that says which asset is selected, with what can be done with it.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { useToastRoom } from '@/components/hooks/useToastRoom';
import { hasAnimationThread } from '@/components/theme/animation';
import { Colors } from '@/components/theme/Colors';
import { expandCollapseAnimationDuration, zIndexLevels } from '@/core/config/constants';
import { useAppSelector } from '@/core/store';
import { selectSelectedAssets } from '@/features/device/assets/public';

/**
 * The height is also the distance that the panel slides: with 140 it starts 140 below its place
 * and moves up to 0.
 */
export const SelectionPanel = ({ height, children }: { height: number; children: ReactNode }) => {
  // Without a selection the text is empty, but its element stays in the layout.
  const name = useAppSelector(state => selectSelectedAssets(state)[0]?.name);
  const toastRoom = useToastRoom();
  // The initialiser runs on the first render only, so later renders keep the same animated value
  // and don't throw the panel back down.
  const [offset] = useState(() => new Animated.Value(height));
  // Since the value stays the same object, the slide plays once after mounting and not again when
  // the selection changes.
  useEffect(() => {
    Animated.timing(offset, {
      toValue: 0,
      duration: expandCollapseAnimationDuration,
      useNativeDriver: hasAnimationThread,
    }).start();
  }, [offset]);
  return (
    <Animated.View style={[styles.panel, { height, bottom: toastRoom, transform: [{ translateY: offset }] }]}>
      <VTText numberOfLines={1} ellipsizeMode="middle" color={Colors.secondaryText} fontWeight="medium">
        {name ? `${name} is selected` : ''}
      </VTText>
      <VTHStack style={styles.actions}>{children}</VTHStack>
    </Animated.View>
  );
};

/**
 * The panel floats over the list at full width, and the actions take the height that the text
 * leaves.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: zIndexLevels.high,
    paddingTop: 16,
    paddingHorizontal: 16,
    backgroundColor: Colors.primaryBackground,
  },
  actions: { flex: 1, alignItems: 'center' },
});
