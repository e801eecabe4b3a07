// Type faces and the type scale.
import { Platform } from 'react-native';
import { isSmallDevice } from './metrics';

export type FontWeightToken = 'light' | 'regular' | 'medium' | 'semiBold' | 'italics';
export type FontSizeToken = 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | number;

/**
 * The values must equal the keys of textFaces, under which the font files are registered.
 */
const faces: Record<FontWeightToken, string> = {
  light: 'Poppins-Light',
  regular: 'Poppins-Regular',
  medium: 'Poppins-Medium',
  semiBold: 'Poppins-SemiBold',
  italics: 'Poppins-Italic',
};

const sizes: Record<Exclude<FontSizeToken, number>, number> = { h1: 24, h2: 16, h3: 14, h4: 12, h5: 10 };

// Tokens may come out of stored or computed text, so an unknown one falls back.
export const getFontFamily = (weight?: FontWeightToken): string =>
  weight && Object.hasOwn(faces, weight) ? faces[weight] : faces.regular;

/**
 * Small devices lose 2 and every platform but Android gains 2. A size of 14 becomes 16 on a larger
 * iPhone, 14 on a small one and 12 on a small Android phone.
 */
export const fontSizeDynamic = (size: number): number =>
  size - (isSmallDevice ? 2 : 0) + (Platform.OS === 'android' ? 0 : 2);

export const fontSizeH1 = () => fontSizeDynamic(sizes.h1);
export const fontSizeH2 = () => fontSizeDynamic(sizes.h2);
export const fontSizeH3 = () => fontSizeDynamic(sizes.h3);
export const fontSizeH4 = () => fontSizeDynamic(sizes.h4);
export const fontSizeH5 = () => fontSizeDynamic(sizes.h5);

/**
 * Numbers are adjusted as well, so 8 is not final: it becomes 10 on a larger iPhone. A missing or
 * unknown token counts as h3, and hasOwn keeps inherited names such as "toString" from passing as
 * tokens.
 */
export const getFontSize = (size?: FontSizeToken): number => {
  if (typeof size === 'number') return fontSizeDynamic(size);
  return fontSizeDynamic(size && Object.hasOwn(sizes, size) ? sizes[size] : sizes.h3);
};
