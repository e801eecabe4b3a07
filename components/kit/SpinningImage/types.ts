import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

export type SpinningImageProps = {
  imageSource: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  // Makes the image anew at each drawing.
  applyRandomKey?: boolean;
};

export const turnMs = 1000;
export const randomKey = () => Math.random().toString(36).slice(2, 7);
