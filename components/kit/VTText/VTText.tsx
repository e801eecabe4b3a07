import { memo, type ReactNode, useMemo } from 'react';
import { type LayoutChangeEvent, type StyleProp, Text, type TextStyle } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import type { FontSizeToken, FontWeightToken } from '@/components/theme/fonts';
import { cutText } from './cutText';
import { textStyleOf } from './textStyle';

export type VTTextProps = {
  children?: ReactNode;
  fontWeight?: FontWeightToken;
  fontSize?: FontSizeToken;
  color?: string;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  ellipsizeMode?: 'head' | 'middle' | 'tail';
  selectable?: boolean;
  selectionColor?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  disableTrim?: boolean;
};

/** Most of what is drawn again around a text leaves the text as it was. */
export const VTText = memo(({ children, fontWeight, fontSize, color, style, disableTrim, ...rest }: VTTextProps) => {
  const trimmed = useMemo(
    () => (typeof children === 'string' && !disableTrim ? children.trim() : children),
    [children, disableTrim],
  );
  const { content, look } = cutText(trimmed, rest);
  return (
    <Text {...rest} style={[textStyleOf(fontWeight, fontSize, color || Colors.primaryText), look, style]}>
      {content}
    </Text>
  );
});
