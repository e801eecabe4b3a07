import { StyleSheet } from 'react-native';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { zIndexLevels } from '@/core/config/constants';

// Covers the screen while a picture is made ready for the cropper.
export const DownloadImgLoader = () => (
  <VTView style={styles.cover}>
    <VTSpinner size="large" color={Colors.tertiary} />
    <VTText color={Colors.secondaryText} style={styles.text}>
      Getting the image ready for editing
    </VTText>
  </VTView>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: zIndexLevels.aboveAll,
    alignItems: 'center',
    paddingTop: 120,
    backgroundColor: Colors.backdrop,
  },
  text: { marginTop: 16 },
});
