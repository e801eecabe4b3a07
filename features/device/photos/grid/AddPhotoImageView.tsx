/*
 * Draws the dashed square with a camera that stands where a photo can be added.
 */
import { StyleSheet } from 'react-native';
import { isTablet } from '@/components/theme/metrics';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

/**
 * The same sides as a picture in PhotoView, so a tile keeps its size when it is filled. The icon
 * takes a third: 50 or 24.
 */
const side = isTablet ? 150 : 72;

export const AddPhotoImageView = () => (
  <VTView style={styles.place}>
    <VTIcon type="MaterialCommunityIcons" name="camera-plus-outline" size={side / 3} color={Colors.primary} />
  </VTView>
);

const styles = StyleSheet.create({
  place: {
    width: side,
    height: side,
    borderRadius: 8,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: Colors.borderBlueGrey,
    backgroundColor: Colors.menuBackgroud,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
