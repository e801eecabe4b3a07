import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { noRecordsMessage } from './VTNoRecords';

export type VTNoRecordsWithImageProps = {
  imageSource: ImageSourcePropType;
  imageSize?: number;
  customMessage?: string;
  textStyleModifier?: StyleProp<TextStyle>;
  imageStyleModifier?: StyleProp<ImageStyle>;
  viewStyleModifier?: StyleProp<ViewStyle>;
};

export const VTNoRecordsWithImage = ({
  imageSource,
  imageSize = 90,
  customMessage = noRecordsMessage,
  ...look
}: VTNoRecordsWithImageProps) => (
  <VTView style={[styles.column, look.viewStyleModifier]}>
    <VTImage
      source={imageSource}
      style={[styles.image, { width: imageSize, height: imageSize }, look.imageStyleModifier]}
    />
    <VTText fontSize="h2" style={[styles.message, look.textStyleModifier]}>
      {customMessage}
    </VTText>
  </VTView>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  image: { resizeMode: 'contain', tintColor: Colors.iconGrey },
  message: { textAlign: 'center' },
});
