import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { pictureStart, pictureWidth } from './sidebarMetrics';

type SidebarRowContentProps = { menuTitle: string; menuIconSource: ImageSourcePropType; iconHeight: number };

export const SidebarRowContent = ({ menuTitle, menuIconSource, iconHeight }: SidebarRowContentProps) => (
  <>
    <VTImage source={menuIconSource} style={[styles.picture, { height: iconHeight }]} />
    <VTText fontSize="h2" color={Colors.secondaryText} style={styles.title} numberOfLines={1}>
      {menuTitle}
    </VTText>
  </>
);

const styles = StyleSheet.create({
  picture: { width: pictureWidth, resizeMode: 'contain', marginStart: pictureStart, marginEnd: 6 },
  title: { marginStart: 8, flexShrink: 1 },
});
