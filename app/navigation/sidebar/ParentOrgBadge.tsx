// Tells which organisation the selected sub-organisation belongs to.
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { zIndexLevels } from '@/core/config/constants';

export const ParentOrgBadge = ({ name }: { name: string }) => (
  <VTView style={styles.badge} pointerEvents="none">
    <VTText fontSize="h5" numberOfLines={1} ellipsizeMode="middle">
      {`Parent org: ${name}`}
    </VTText>
  </VTView>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -11,
    maxWidth: '85%',
    height: 20,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 12.5,
    backgroundColor: Colors.tertiary,
    zIndex: zIndexLevels.aboveAll,
  },
});
