import { StyleSheet, type TextStyle } from 'react-native';
import { type FontSizeToken, type FontWeightToken, getFontFamily, getFontSize } from '@/components/theme/fonts';

const known = new Map<string, TextStyle>();

/** The same object for the same look: the browser's form of the toolkit then has its classes ready. */
export const textStyleOf = (
  weight: FontWeightToken | undefined,
  size: FontSizeToken | undefined,
  color: string,
): TextStyle => {
  const fontFamily = getFontFamily(weight);
  const fontSize = getFontSize(size);
  const key = `${fontFamily} ${fontSize} ${color}`;
  const style = known.get(key) ?? StyleSheet.create({ text: { fontFamily, fontSize, color, textAlign: 'left' } }).text;
  known.set(key, style);
  return style;
};
