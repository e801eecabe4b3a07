import { StyleSheet } from 'react-native';
import Collapsible from 'react-native-collapsible';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

export type VTErrorTextProps = { error?: string | null };

export const VTErrorText = ({ error }: VTErrorTextProps) => (
  <Collapsible collapsed={!error} duration={expandCollapseAnimationDuration}>
    <VTText fontSize="h4" color={Colors.error} numberOfLines={2} style={styles.text}>
      {error}
    </VTText>
  </Collapsible>
);

const styles = StyleSheet.create({ text: { marginTop: 4 } });
