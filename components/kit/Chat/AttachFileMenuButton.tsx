// Attaches one file instead of a text.
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, StyleSheet } from 'react-native';
import type { Dispatch } from 'redux';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTMenu, type VTMenuItem } from '@/components/kit/VTMenu/VTMenu';
import { Colors } from '@/components/theme/Colors';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppDispatch } from '@/core/store';
import { openCameraImagePicker, openImageCropPicker, openPDFPicker } from '@/core/documents/pickers';
import { CameraIcon, DocumentIcon, GalleryIcon } from './chatGlyphs';
import { copyPickedImage, copyPickedPDF } from './copyAttachment';
import type { ChatAttachment } from './types';

/**
 * Undefined means that there is nothing to attach. Failures are left to reject, because attachFrom
 * catches them for all sources.
 */
type Attaching = (dispatch: Dispatch) => Promise<ChatAttachment | undefined>;

/**
 * Copying starts only once the picker has returned an image. The 'camera' tag tells a photo from a
 * gallery picture, since both go through the same copy function.
 */
const fromCamera: Attaching = async dispatch => {
  const image = await openCameraImagePicker(dispatch);
  return image && copyPickedImage(image, 'camera', dispatch);
};

const fromGallery: Attaching = async dispatch => {
  const image = await openImageCropPicker(dispatch);
  return image && copyPickedImage(image, 'gallery', dispatch);
};

const fromDocuments: Attaching = async dispatch => {
  const document = await openPDFPicker(dispatch);
  return document && copyPickedPDF(document, dispatch);
};

/**
 * The picker text goes into the error report; the menu shows just the title and the icon.
 */
const choices = [
  { title: 'Camera', leadingIcon: CameraIcon, attach: fromCamera, picker: 'camera image picker' },
  { title: 'Gallery', leadingIcon: GalleryIcon, attach: fromGallery, picker: 'image crop picker' },
  { title: 'PDF Document', leadingIcon: DocumentIcon, attach: fromDocuments, picker: 'pdf picker' },
];

const testID = 'FEATURES/CHAT/BTN_ATTACH';

/**
 * Fades the button between its disabled and its active colour. The animated value is kept in
 * state, so renders do not reset it, and it starts at its target, so nothing fades on mount.
 */
const useFill = (isEnabled: boolean) => {
  const [fill] = useState(() => new Animated.Value(isEnabled ? 1 : 0));
  useEffect(() => {
    const change = {
      toValue: isEnabled ? 1 : 0,
      duration: expandCollapseAnimationDuration / 2,
      easing: Easing.linear,
      useNativeDriver: false,
    };
    // If the text changes in the middle of a fade, the new timing stops the old one and goes on
    // from the value reached, without a jump.
    Animated.timing(fill, change).start();
  }, [fill, isEnabled]);
  return fill.interpolate({ inputRange: [0, 1], outputRange: [Colors.disabledButton, Colors.primary] });
};

/**
 * A file goes instead of a text, so the button works only while isTextEmpty is true.
 */
type AttachFileMenuButtonProps = { isTextEmpty: boolean; onFileAttach: (attachment: ChatAttachment) => void };

export const AttachFileMenuButton = ({ isTextEmpty, onFileAttach }: AttachFileMenuButtonProps) => {
  // Set back to false only by VTMenu's onDismiss; the items' own handlers do not close the menu.
  const [isOpen, setIsOpen] = useState(false);
  const dispatch = useAppDispatch();
  const backgroundColor = useFill(isTextEmpty);

  // Picking, copying and onFileAttach all run inside the try, so an error from any of them is
  // reported under the picker's name. A picker that returns nothing ends quietly, without calling
  // the parent.
  const attachFrom = async ({ attach, picker }: (typeof choices)[number]) => {
    try {
      const attachment = await attach(dispatch);
      if (attachment) onFileAttach(attachment);
    } catch (error) {
      VTBugsnag.notify(`Unknown error in open ${picker}`, error);
    }
  };
  const items: VTMenuItem[] = choices.map(choice => ({
    title: choice.title,
    leadingIcon: choice.leadingIcon,
    // The promise is dropped here, which is why attachFrom has to catch errors itself.
    onPress: () => void attachFrom(choice),
  }));

  // The trigger is disabled while the menu is open as well as while there is text, but its colour
  // follows the text alone, so opening the menu does not grey it.
  return (
    <VTMenu
      visible={isOpen}
      onDismiss={() => setIsOpen(false)}
      items={items}
      offset={{ x: -4, y: Platform.OS === 'ios' ? -48 : 0 }}
      testID={testID}
      triggerComponent={
        <Pressable
          disabled={!isTextEmpty || isOpen}
          onPress={() => setIsOpen(true)}
          style={styles.touch}
          accessibilityRole="button"
          accessibilityLabel={testID}
          testID={testID}
        >
          <Animated.View style={[styles.button, { backgroundColor }]}>
            <VTIcon type="MaterialIcons" name="attach-file" size={22} color={Colors.secondaryText} />
          </Animated.View>
        </Pressable>
      }
    />
  );
};

/**
 * A radius of 22 is half of 44 and makes a circle; the touchable repeats it to have the same
 * outline as the view inside.
 */
const styles = StyleSheet.create({
  touch: { borderRadius: 22 },
  button: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
