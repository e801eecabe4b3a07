// Ways to add an optional photo: a tile in the settings, a bar in the field.
import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { DevicePhotosTestIDs } from '../testIds';
import { AddPhotoImageView } from './AddPhotoImageView';

type AddProps = { onPress: () => void };

/**
 * Both variants carry the same test ID. The grid draws one or the other, depending on whether it
 * is in the settings, so the ID stays unique there. The const assertion keeps the role a literal
 * type, which the touchable's props ask for.
 */
const buttonProps = {
  accessibilityRole: 'button',
  accessibilityLabel: DevicePhotosTestIDs.BTN_ADD_OPTIONAL,
  testID: DevicePhotosTestIDs.BTN_ADD_OPTIONAL,
} as const;

/**
 * Takes the handler and returns the one for the touchable: the haptic comes first, then the
 * action.
 */
const feltPress = (onPress: () => void) => () => {
  VTHapticFeedback.soft();
  onPress();
};

/**
 * As wide as a photo tile, so it takes the first place in the row of optional photos.
 */
export const AddAdditionalPhotoButton = ({ onPress }: AddProps) => (
  <VTView style={styles.tile}>
    <TouchableOpacity {...buttonProps} onPress={feltPress(onPress)}>
      <AddPhotoImageView />
    </TouchableOpacity>
    <VTText fontSize="h5" style={styles.label}>
      Add Photo
    </VTText>
  </VTView>
);

/**
 * Just the plus reacts, not the whole bar. Its 30 points and a hitSlop of 10 on either side make
 * 50, the full height of the bar.
 */
export const AddOptionalPhotosBar = ({ onPress }: AddProps) => (
  <VTHStack style={styles.bar}>
    <VTText fontSize="h4">Add more photos (optional)</VTText>
    <TouchableOpacity {...buttonProps} onPress={feltPress(onPress)} hitSlop={10} style={styles.button}>
      <VTIcon type="MaterialCommunityIcons" name="plus" size={20} color={Colors.background} />
    </TouchableOpacity>
  </VTHStack>
);

/**
 * Three tiles of 33.3% fill a row. The button's radius is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  tile: { width: '33.3%', alignItems: 'center', paddingVertical: 8 },
  label: { marginTop: 6 },
  bar: {
    height: 50,
    marginHorizontal: 12,
    marginVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: Colors.borderGrey,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  button: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primary,
  },
});
