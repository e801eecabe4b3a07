import { Image, type ImageStyle } from 'react-native';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import type { TurningImageProps } from './TurningImage.types';

// The browser turns it by itself. A list full of arrows would else be busy with each of them at every frame.
const smoothly = {
  transitionProperty: 'transform',
  transitionDuration: `${expandCollapseAnimationDuration}ms`,
} as ImageStyle;

export const TurningImage = ({ degrees, style, ...rest }: TurningImageProps) => (
  <Image {...rest} style={[smoothly, { transform: [{ rotate: `${degrees}deg` }] }, style]} />
);
