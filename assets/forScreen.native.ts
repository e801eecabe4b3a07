import type { ImageSourcePropType } from 'react-native';

/** Phones choose the size themselves. */
export const forScreen = (picture: ImageSourcePropType): ImageSourcePropType => picture;
