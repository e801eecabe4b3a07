import { StyleSheet } from 'react-native';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { zIndexLevels } from '@/core/config/constants';

// Hides a screen while it turns.
export const OrientationProgressOverlay = () => (
  <VTView style={styles.cover}>
    <VTSpinner size={30} color={Colors.primaryVariant} />
  </VTView>
);

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    zIndex: zIndexLevels.aboveAll,
    backgroundColor: Colors.backgroundSecondary,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
