// A grey block over content that is still loading.
import { memo, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

export type VTSkeletonProps = {
  children?: ReactNode;
  show?: boolean;
  // A side that isn't given is measured.
  width?: number;
  height?: number;
  radius?: 'round' | 'square' | number;
  colorMode?: 'light' | 'dark';
  styleModifier?: StyleProp<ViewStyle>;
};

const cornerOf = (radius: VTSkeletonProps['radius'], width: number, height: number): number => {
  if (radius === 'round') return Math.min(width, height) / 2;
  if (radius === 'square') return 0;
  return radius ?? 8;
};

export const VTSkeleton = memo(
  ({ children, show = true, radius, colorMode = 'light', styleModifier, ...given }: VTSkeletonProps) => {
    const [measured, setMeasured] = useState({ width: 0, height: 0 });
    const isGiven = given.width !== undefined && given.height !== undefined;
    const width = given.width ?? measured.width;
    const height = given.height ?? measured.height;
    const backgroundColor = colorMode === 'dark' ? Colors.darkGrey : Colors.backgroundTertiary;
    return (
      // Alone, it keeps the place of what is to come.
      <VTView
        onLayout={isGiven ? undefined : ({ nativeEvent }) => setMeasured(nativeEvent.layout)}
        style={show && !children ? { width: given.width, height: given.height } : undefined}
      >
        {children}
        {show && width > 0 && height > 0 ? (
          <VTView
            style={[
              styles.block,
              { width, height, borderRadius: cornerOf(radius, width, height), backgroundColor },
              styleModifier,
            ]}
          />
        ) : null}
      </VTView>
    );
  },
);

const styles = StyleSheet.create({ block: { position: 'absolute', top: 0, left: 0, zIndex: 1 } });
