import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import type { FontSizeToken } from '@/components/theme/fonts';

export const noRecordsMessage = 'No Records to display';

export type VTNoRecordsProps = { customMessage?: string; textStyle?: StyleProp<TextStyle>; fontSize?: FontSizeToken };

export const VTNoRecords = ({ customMessage = noRecordsMessage, textStyle, fontSize = 'h2' }: VTNoRecordsProps) => (
  <VTText fontSize={fontSize} style={[styles.message, textStyle]}>
    {customMessage}
  </VTText>
);

const styles = StyleSheet.create({ message: { textAlign: 'center', paddingVertical: 16 } });
