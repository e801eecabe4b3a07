import { Platform, StyleSheet } from 'react-native';
import { VTText, VTView } from '@/components/core';
import { Colors } from '@/components/theme/Colors';

export const noInternetOverlayFooterHeight = 110;

export const OverlayFooter = () => (
  <VTView style={styles.footer}>
    <VTText fontSize="h4" color="#9a9a9a" style={styles.note}>
      Mobile needs to be in bluetooth connectivity range of sensor for LIVE mode, Retake photos or Reboot Device.
    </VTText>
  </VTView>
);

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    bottom: Platform.OS === 'android' ? 40 : 5,
    width: '100%',
    height: noInternetOverlayFooterHeight,
    paddingTop: 10,
    paddingHorizontal: 20,
    borderTopWidth: 0.5,
    borderTopColor: Colors.borderGrey,
    backgroundColor: Colors.backgroundSecondary,
  },
  note: { textAlign: 'center' },
});
