// Where does a photo come from: the camera or the phone's library?
import { Pressable, StyleSheet, TouchableOpacity, useWindowDimensions } from 'react-native';
import { VTDialogTitleStrip } from '@/components/kit/VTHeader/VTDialogTitleStrip';
import { VTFragmentHeader } from '@/components/kit/VTHeader/VTFragmentHeader';
import { isTablet } from '@/components/theme/metrics';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import type { AppNavigation } from '@/core/navigation';
import { getPhotoMetaData } from '../photoHints';
import { isImageEmpty, type PhotoDetails } from '../photoSet';
import type { PhotoTypeWithIndex } from '../photoTypes';
import { DevicePhotosTestIDs } from '../testIds';
import { usePhotoPicker } from './usePhotoPicker';

interface SelectImageDialogProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  currentPhotoType: PhotoTypeWithIndex;
  currentPhotoDetails?: PhotoDetails;
  /**
   * Called with a viewable address once a photo was picked, and not after a refusal, a failure or
   * a cancelled choice.
   */
  updatePhotoURI: (uri: string) => void;
  /** True while the camera or the library lies over the app. */
  setIsPicking: (isPicking: boolean) => void;
  navigation: AppNavigation;
  navigationTitle: string;
  /**
   * In the settings a tap beside the card may close the dialog even if a mandatory photo is
   * missing, and the back button stays on the screen.
   */
  isInDeviceSettings?: boolean;
}

/**
 * Reads styles, which is declared at the end of the file. That works because the component first
 * renders after the whole module has loaded.
 */
const SourceButton = ({ icon, label, onPress, testID }: SourceButtonProps) => (
  <TouchableOpacity
    onPress={onPress}
    style={styles.source}
    accessibilityRole="button"
    accessibilityLabel={testID}
    testID={testID}
  >
    <VTIcon type="MaterialCommunityIcons" name={icon} size={36} color={Colors.primary} />
    <VTText fontSize="h5">{label}</VTText>
  </TouchableOpacity>
);

type SourceButtonProps = { icon: string; label: string; onPress: () => void; testID: string };

/** What a mandatory photo is to show. */
const Hint = ({ type }: Pick<PhotoTypeWithIndex, 'type'>) => {
  // The type alone decides the texts and the sample picture. A type without a picture still gets
  // the divider and its label.
  const { label, description, displayImage } = getPhotoMetaData(type);
  return (
    <VTView style={styles.hint}>
      <VTHStack style={styles.sample}>
        {displayImage ? <VTImage source={displayImage} style={styles.samplePicture} /> : null}
        <VTView style={styles.divider} />
        <VTText fontSize="h3" fontWeight="medium" style={styles.label}>
          {label}
        </VTText>
      </VTHStack>
      <VTText fontSize="h4" style={styles.description}>
        {description}
      </VTText>
    </VTView>
  );
};

/**
 * Draws the choice between the two sources and leaves the picking to usePhotoPicker, which hides
 * or shows this dialog again through setModalVisible. The owner holds the visibility, so nothing
 * here changes until it passes a new modalVisible.
 */
export const SelectImageDialog = ({
  modalVisible,
  setModalVisible,
  currentPhotoType: { type },
  currentPhotoDetails,
  updatePhotoURI,
  setIsPicking,
  navigation,
  navigationTitle,
  isInDeviceSettings,
}: SelectImageDialogProps) => {
  // Follows the window, so the card adapts when the phone is turned. A window 400 wide gives a
  // card of 360 on a phone, and one 1000 wide gives a card of 500 on a tablet.
  const { width } = useWindowDimensions();
  const isOptional = type === 'additional_photo';
  // True for a mandatory place that has no photo yet. An optional photo is never missing, so its
  // dialog can be dismissed by a tap beside the card.
  const isMissing = !isOptional && isImageEmpty(currentPhotoDetails);
  // The arguments go by position. Because isMissing is the third, the dialog comes back after a
  // pick that brought nothing, but only while a mandatory photo is lacking.
  const { requestCameraPermission, imageGalleryLaunch } = usePhotoPicker(
    setModalVisible,
    updatePhotoURI,
    isMissing,
    setIsPicking,
  );
  const close = () => setModalVisible(false);
  // Outside the settings, the header's back button also leaves the screen below. The dialog is
  // closed first, so that it does not stay over the screen that the user returns to.
  const leave = () => {
    close();
    if (!isInDeviceSettings) navigation.goBack();
  };

  // The backdrop is one large button around the card. The card has a press handler that does
  // nothing, because without it a tap between the two sources would count as a tap on the backdrop
  // and close the dialog. Both are marked as not accessible, so that a screen reader reaches the
  // buttons inside them instead of one big element. Closing by the system's back button goes
  // through close and stays on the screen.
  return (
    <VTModal visible={modalVisible} onRequestClose={close}>
      <VTFragmentHeader navTitle={navigationTitle} onBackPress={leave} testID={DevicePhotosTestIDs.BTN_DIALOG_BACK} />
      <Pressable
        style={styles.backdrop}
        onPress={isMissing && !isInDeviceSettings ? undefined : close}
        accessible={false}
        testID={DevicePhotosTestIDs.DIALOG_BACKDROP}
      >
        <Pressable
          style={[styles.card, { width: width * (isTablet ? 0.5 : 0.9), minHeight: isOptional ? 210 : 370 }]}
          accessible={false}
          onPress={() => undefined}
        >
          <VTDialogTitleStrip dialogTitle={isOptional ? 'Add Photo' : 'Upload Device Photo'} />
          {isOptional ? null : <Hint type={type} />}
          <VTHStack style={styles.sources}>
            <SourceButton
              icon="image-multiple-outline"
              label="Add Photo"
              onPress={() => void imageGalleryLaunch()}
              testID={DevicePhotosTestIDs.BTN_LIBRARY}
            />
            <VTText fontSize="h4">Or</VTText>
            <SourceButton
              icon="camera-outline"
              label="Take Picture"
              onPress={() => void requestCameraPermission()}
              testID={DevicePhotosTestIDs.BTN_CAMERA}
            />
          </VTHStack>
        </Pressable>
      </Pressable>
    </VTModal>
  );
};

/**
 * The card clips its content, which keeps the title strip inside the rounded corners. The sources
 * grow to fill what the card's minimum height leaves below the hint.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.backdrop },
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.background },
  hint: { alignItems: 'center', paddingTop: 24, paddingHorizontal: 20, gap: 16 },
  sample: { alignItems: 'center', gap: 16 },
  samplePicture: { width: 70, height: 70, resizeMode: 'contain' },
  divider: { width: 1, height: 40, backgroundColor: Colors.borderGrey },
  label: { flexShrink: 1 },
  description: { maxWidth: 300, textAlign: 'center' },
  sources: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly', paddingVertical: 24 },
  source: {
    width: 96,
    height: 96,
    gap: 6,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.backgroundSecondary,
  },
});
