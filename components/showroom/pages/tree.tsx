/*
 * Gives the place tree the full height available and caps its width at 720, so rows stay compact
 * on wide screens.
 */
import { StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { PlaceTree } from '@/components/showroom/PlaceTree';
import { Colors } from '@/components/theme/Colors';

export const TreePage = () => (
  <VTView style={styles.page}>
    <PlaceTree />
  </VTView>
);

const styles = StyleSheet.create({ page: { flex: 1, maxWidth: 720, backgroundColor: Colors.background } });
