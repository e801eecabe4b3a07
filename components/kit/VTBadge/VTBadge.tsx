import type { StyleProp, TextStyle } from 'react-native';
import { Badge } from 'react-native-paper';

export type VTBadgeProps = { text?: string | number; style?: StyleProp<TextStyle> };

export const VTBadge = ({ text, style }: VTBadgeProps) => <Badge style={style}>{text}</Badge>;
