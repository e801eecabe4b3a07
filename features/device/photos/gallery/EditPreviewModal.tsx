// The edited picture before it replaces the photo; a held finger shows how it was.
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VTFragmentHeader } from '@/components/kit/VTHeader/VTFragmentHeader';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTFastImage } from '@/components/kit/VTFastImage/VTFastImage';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { DevicePhotosTestIDs } from '../testIds';

/**
 * Both addresses are needed at once for the comparison. The index isn't used here: it goes back to
 * the gallery with the confirmation.
 */
interface EditPreviewModalProps {
  editedImageURI: string;
  originalImageURI: string;
  editedImageIndex: number;
  onEditConfirm: (uri: string, place: number) => void;
  dismissEditPreview: () => void;
}

/**
 * It has no flag for being open. The gallery mounts it while an edit is pending, and
 * dismissEditPreview clears that edit, which takes the modal away.
 */
export const EditPreviewModal = (props: EditPreviewModalProps) => {
  const { editedImageURI, originalImageURI, editedImageIndex, onEditConfirm, dismissEditPreview } = props;
  // One flag drives both the picture and its caption, so they can't disagree. Letting go brings
  // the edited picture back.
  const [isHeld, setIsHeld] = useState(false);
  const { bottom } = useSafeAreaInsets();
  // Address and index are handed over before the edit is cleared. The gallery doesn't wait for its
  // own work on them, so the preview closes at once while the replacement goes on.
  const confirm = () => {
    onEditConfirm(editedImageURI, editedImageIndex);
    dismissEditPreview();
  };
  // The system's close request, the header's back button and Cancel share one way out, which drops
  // the edit without a change to the photo.
  return (
    <VTModal visible onRequestClose={dismissEditPreview}>
      <VTView style={styles.page}>
        <VTFragmentHeader
          navTitle="Confirm Edit"
          onBackPress={dismissEditPreview}
          testID={DevicePhotosTestIDs.BTN_EDIT_BACK}
        />
        <VTHStack style={styles.hint}>
          <VTIcon type="MaterialCommunityIcons" name="gesture-tap-hold" size={28} color={Colors.primary} />
          <VTText fontSize="h4">Press and hold to view the original image</VTText>
        </VTHStack>
        <Pressable
          style={styles.area}
          onPressIn={() => setIsHeld(true)}
          onPressOut={() => setIsHeld(false)}
          testID={DevicePhotosTestIDs.EDIT_PREVIEW}
        >
          <VTFastImage
            source={{ uri: isHeld ? originalImageURI : editedImageURI }}
            contentFit="contain"
            style={styles.picture}
          />
          <VTText fontSize="h4">{`Showing ${isHeld ? 'Original' : 'Edited'} Image`}</VTText>
        </Pressable>
        <VTHStack style={[styles.buttons, { marginBottom: bottom + 5 }]}>
          <VTButton enableHaptics onPress={dismissEditPreview} testID={DevicePhotosTestIDs.BTN_EDIT_CANCEL}>
            Cancel
          </VTButton>
          <VTButton enableHaptics onPress={confirm} testID={DevicePhotosTestIDs.BTN_EDIT_CONFIRM}>
            Confirm
          </VTButton>
        </VTHStack>
      </VTView>
    </VTModal>
  );
};

/**
 * The area and the picture take the room left between hint and buttons, and "contain" fits the
 * whole picture in, so that no edge of a crop is hidden. The buttons add the bottom inset to their
 * margin: an inset of 34 gives 39.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  hint: { alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 12 },
  area: { flex: 1, alignItems: 'center', gap: 12, padding: 16 },
  picture: { flex: 1, width: '100%' },
  buttons: { justifyContent: 'space-evenly', paddingVertical: 12 },
});
