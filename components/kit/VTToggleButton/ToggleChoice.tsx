import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTooltip } from '@/components/kit/VTTooltip/VTTooltip';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';

type ToggleChoiceProps = {
  label: string;
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  isSelected: boolean;
  isDisabled: boolean;
  // Absent where the whole control is one button.
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID: string;
};

const labelColour = ({ isSelected, isDisabled }: ToggleChoiceProps) => {
  if (isDisabled) return Colors.disabledText;
  return isSelected ? Colors.secondaryText : Colors.primaryText;
};

export const ToggleChoice = (props: ToggleChoiceProps) => {
  const { label, image, isSelected, isDisabled, onPress } = props;
  const id = convertToUpperCaseAndReplace(`${props.testID}/${label}`);
  const look = [styles.choice, isSelected && styles.selected, isSelected && commonStyles.shadowStyle, props.style];
  const content = image ? (
    <VTImage
      source={image}
      style={[styles.image, { tintColor: isSelected ? Colors.background : Colors.primaryVariant }, props.imageStyle]}
    />
  ) : (
    <VTText fontSize="h3" color={labelColour(props)} style={styles.label}>
      {label}
    </VTText>
  );
  if (!onPress) {
    return (
      <VTView style={look} testID={id}>
        {content}
      </VTView>
    );
  }
  const pressId = image ? `${id}_ICON_BTN` : id;
  const button = (
    <TouchableOpacity
      onPress={onPress}
      disabled={isDisabled}
      hitSlop={{ top: 5, bottom: 5 }}
      style={look}
      testID={pressId}
      accessibilityLabel={pressId}
      accessibilityRole="button"
      accessibilityState={{ selected: isSelected, disabled: isDisabled }}
    >
      {image ? <VTView testID={id}>{content}</VTView> : content}
    </TouchableOpacity>
  );
  return image ? <VTTooltip title={isSelected ? `Selected - ${label}` : label}>{button}</VTTooltip> : button;
};

const styles = StyleSheet.create({
  choice: {
    minWidth: 70,
    height: '100%',
    paddingHorizontal: 12,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { backgroundColor: Colors.primaryVariant },
  label: { textAlign: 'center' },
  image: { width: 20, height: 20, resizeMode: 'contain' },
});
