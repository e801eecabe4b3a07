/*
 * Draws one pressable card with a picture in a round frame, a title and a description. It keeps no
 * state: the texts, the picture and what a press does all come from the caller.
 */
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

interface WorkflowSelectionCardProps {
  title: string;
  description: string;
  imageSource: ImageSourcePropType;
  onPress: () => void;
  testID: string;
}

export const WorkflowSelectionCard = ({
  title,
  description,
  imageSource,
  onPress,
  testID,
}: WorkflowSelectionCardProps) => (
  <VTCard onPress={onPress} enableHapticsOnPress style={styles.card} testID={testID}>
    <VTView style={styles.frame}>
      <VTImage source={imageSource} style={styles.picture} />
    </VTView>
    <VTView style={styles.texts}>
      <VTText fontSize="h2" fontWeight="semiBold">
        {title}
      </VTText>
      <VTText fontSize="h4" color={Colors.darkGrey}>
        {description}
      </VTText>
    </VTView>
  </VTCard>
);

/**
 * The radius of 36 is half of 72, which makes the frame a circle. Half the diagonal of the 44 by
 * 44 picture is about 31, less than 36, so its corners stay inside the circle. Change these sizes
 * together.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 24, padding: 18, gap: 18, marginHorizontal: 16, marginTop: 16, maxWidth: 560 },
  frame: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.backgroundSecondary,
  },
  picture: { width: 44, height: 44, resizeMode: 'contain' },
  texts: { flex: 1, gap: 2 },
});
