import { StyleSheet, TouchableOpacity } from 'react-native';
import { LoadingPicture } from '@/components/kit/LoadingPicture/LoadingPicture';

export const thumbnailSide = 80;

type ThumbnailImageProps = { uri: string; setIndex: () => void; isSelected: boolean; horizontal: boolean };

export const ThumbnailImage = ({ uri, setIndex, isSelected, horizontal }: ThumbnailImageProps) => (
  <TouchableOpacity
    onPress={setIndex}
    style={[horizontal ? styles.inRow : styles.inColumn, { opacity: isSelected ? 1 : 0.5 }]}
    accessibilityRole="imagebutton"
    accessibilityState={{ selected: isSelected }}
    accessibilityLabel="FEATURES/GALLERY/THUMBNAIL"
    testID="FEATURES/GALLERY/THUMBNAIL"
  >
    <LoadingPicture uri={uri} style={styles.picture} />
  </TouchableOpacity>
);

const gap = 2;

const styles = StyleSheet.create({
  inRow: { width: thumbnailSide, height: thumbnailSide, paddingHorizontal: gap },
  inColumn: { width: thumbnailSide, height: thumbnailSide, paddingVertical: gap },
  picture: { flex: 1 },
});
