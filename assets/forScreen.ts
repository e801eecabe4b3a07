// In browsers the bundler names only the smallest of a picture's three sizes, which is blurred on a fine screen.
import type { ImageSourcePropType } from 'react-native';

const scale = Math.min(Math.ceil(globalThis.devicePixelRatio ?? 1), 3);

export const forScreen = (picture: ImageSourcePropType): ImageSourcePropType => {
  if (scale < 2 || typeof picture !== 'object' || !('uri' in picture)) return picture;
  return { ...picture, uri: picture.uri?.replace(/\.png$/, `@${scale}x.png`) };
};
