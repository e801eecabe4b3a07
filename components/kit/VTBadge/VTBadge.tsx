import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Badge } from 'react-native-paper';
import { getFontFamily } from '@/components/theme/fonts';

export type VTBadgeProps = { text?: string | number; style?: StyleProp<TextStyle> };

export const VTBadge = ({ text, style }: VTBadgeProps) => <Badge style={[styles.text, style]}>{text}</Badge>;

const styles = StyleSheet.create({ text: { fontFamily: getFontFamily('medium') } });
