/*
 * Builds the chat's icon components with one factory, which fixes the icon's name and colour and
 * centres it in a box.
 */
import { StyleSheet } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

/**
 * Call it at module level only: inside a render it would return a new component type each time,
 * and React would remount the icon.
 */
const glyph = (name: string, colour: string) => {
  const Glyph = () => (
    <VTView style={styles.box}>
      <VTIcon type="MaterialIcons" name={name} size={26} color={colour} />
    </VTView>
  );
  return Glyph;
};

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });

export const CameraIcon = glyph('photo-camera', Colors.primaryText);
export const GalleryIcon = glyph('image', Colors.imageIconColor);
export const DocumentIcon = glyph('picture-as-pdf', Colors.pdfIconColor);
export const CancelFileIcon = glyph('cancel', Colors.pdfIconColor);
