import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

export type TurningImageProps = {
  source: ImageSourcePropType;
  degrees: number;
  style?: StyleProp<ImageStyle>;
  testID?: string;
  'aria-label'?: string;
};
