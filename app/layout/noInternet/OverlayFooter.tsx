import { Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

export const noInternetOverlayFooterHeight = 110;

/** The part of the footer's height that the screen's lower edge takes. */
const sunken = Platform.OS === 'android' ? 40 : 5;

export const OverlayFooter = () => {
  // The phone's own bar lies over the edge; the note stays above it.
  const { bottom } = useSafeAreaInsets();
  return (
    <VTView style={[styles.footer, { paddingBottom: bottom }]}>
      <VTText fontSize="h4" color="#9a9a9a" style={styles.note}>
        Mobile needs to be in bluetooth connectivity range of sensor for LIVE mode, Retake photos or Reboot Device.
      </VTText>
    </VTView>
  );
};

const styles = StyleSheet.create({
  footer: {
    minHeight: noInternetOverlayFooterHeight - sunken,
    paddingTop: 10,
    paddingHorizontal: 20,
    borderTopWidth: 0.5,
    borderTopColor: Colors.borderGrey,
    backgroundColor: Colors.backgroundSecondary,
  },
  note: { textAlign: 'center' },
});
