import { type ReactNode, useMemo } from 'react';
import type { LayoutChangeEvent, StyleProp, TextStyle } from 'react-native';
import { Text } from 'react-native-paper';
import { Colors } from '@/components/theme/Colors';
import { type FontSizeToken, type FontWeightToken, getFontFamily, getFontSize } from '@/components/theme/fonts';
import { cutAtStart, markedAsLeftToRight } from './cutAtStart';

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

export const VTText = ({ children, fontWeight, fontSize, color, style, disableTrim, ...rest }: VTTextProps) => {
  const content = useMemo(() => (typeof children === 'string' && !disableTrim ? children.trim() : children), [children, disableTrim]);
  const own = { fontFamily: getFontFamily(fontWeight), fontSize: getFontSize(fontSize), color: color || Colors.primaryText };
  const isCutAtStart = rest.ellipsizeMode === 'head';
  return (
    <Text {...rest} style={[own, isCutAtStart && cutAtStart, style]}>
      {isCutAtStart ? markedAsLeftToRight(content) : content}
    </Text>
  );
};
