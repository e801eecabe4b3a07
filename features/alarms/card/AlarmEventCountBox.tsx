import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { isTablet } from '@/components/theme/metrics';

/** One figure of an alarm under its name. */
export const AlarmEventCountBox = ({ title, value }: { title: string; value?: number | string | null }) => (
  <VTView style={styles.box}>
    <VTText fontSize="h5" color={Colors.disabledText} numberOfLines={1}>
      {title}
    </VTText>
    <VTText fontSize="h4" fontWeight="medium" numberOfLines={1}>
      {value ?? '--'}
    </VTText>
  </VTView>
);

export const AlarmEventCountBoxDivider = () => <VTView style={styles.divider} />;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', minWidth: 30, maxWidth: isTablet ? 120 : 64 },
  divider: { width: 0.8, alignSelf: 'stretch', marginVertical: 4, backgroundColor: Colors.borderBlueGrey },
});
