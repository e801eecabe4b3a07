import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';

export type VTFieldLabelTextProps = { label?: string; disabled?: boolean; disabledOpacity?: number };

export const VTFieldLabelText = ({ label, disabled, disabledOpacity = 0.2 }: VTFieldLabelTextProps) => (
  <VTText fontSize="h4" fontWeight="semiBold" style={[styles.label, { opacity: disabled ? disabledOpacity : 1 }]}>
    {label}
  </VTText>
);

const styles = StyleSheet.create({ label: { marginBottom: 6 } });
