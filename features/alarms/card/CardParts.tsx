import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import { severityColor } from '../looks';

export const SeverityIndicatorLeftBorder = ({ severityType }: { severityType: string }) => (
  <VTView style={[styles.strip, { backgroundColor: severityColor(severityType) }]} />
);

/** The short word for an alarm's status. */
export const AlarmActionStatus = ({ status }: { status: string }) => (
  <VTView style={styles.badge}>
    <VTText fontSize="h4" fontWeight="medium" numberOfLines={1}>
      {status}
    </VTText>
  </VTView>
);

/** Lies over a selected card and lets every press through. */
export const SelectedOverlay = () => <VTView pointerEvents="none" style={styles.selected} />;

const styles = StyleSheet.create({
  strip: {
    width: 12,
    alignSelf: 'stretch',
    borderTopStartRadius: cardBorderRadius,
    borderBottomStartRadius: cardBorderRadius,
  },
  badge: {
    width: 55,
    height: 28,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.alarmActionBGGrey,
  },
  selected: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1.5,
    borderRadius: cardBorderRadius - 1.5,
    borderColor: Colors.tertiary,
    backgroundColor: `${Colors.tertiary}18`,
  },
});
