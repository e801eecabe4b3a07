import { useState } from 'react';
import { Animated } from 'react-native';
import { VTHeader, type VTHeaderProps } from '@/components/kit/VTHeader/VTHeader';

interface VTCollapsibleHeaderProps extends VTHeaderProps {
  /** How far the list below has scrolled. */
  scrollY: Animated.Value;
  disableCollapsible: boolean;
}

/** A header that makes room for the list below it as it scrolls: a phone on its side is low. */
export const VTCollapsibleHeader = ({ scrollY, disableCollapsible, ...header }: VTCollapsibleHeaderProps) => {
  const [height, setHeight] = useState(0);
  if (disableCollapsible) return <VTHeader {...header} />;
  const shrink = (full: number) =>
    scrollY.interpolate({ inputRange: [0, height || 1], outputRange: [full, 0], extrapolate: 'clamp' });
  return (
    <Animated.View style={height ? { height: shrink(height), opacity: shrink(1), overflow: 'hidden' } : null}>
      <VTHeader {...header} onLayout={event => setHeight(height || event.nativeEvent.layout.height)} />
    </Animated.View>
  );
};
