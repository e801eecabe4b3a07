import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { useRowButton } from '@/components/kit/TouchableRow/TouchableRow';
import { type IconFamily, VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTTooltip } from '@/components/kit/VTTooltip/VTTooltip';
import { VTHapticFeedback } from '@/components/theme/haptics';

export const defaultTooltipButtonSize = 30;

export type VTTooltipButtonProps = {
  tooltip: string;
  onPress?: () => void;
  size?: number;
  disabled?: boolean;
  imageButtonProps?: { imageSource: ImageSourcePropType };
  iconButtonProps?: { iconName: string; iconType?: IconFamily; iconColor?: string };
  imageStyle?: StyleProp<ImageStyle>;
  viewStyle?: StyleProp<ViewStyle>;
  enableHaptics?: boolean;
  testID?: string;
};

const touchReach = { top: 10, bottom: 10, left: 10, right: 10 };

export const VTTooltipButton = (props: VTTooltipButtonProps) => {
  const { tooltip, onPress, disabled, viewStyle, enableHaptics, testID } = props;
  const press = () => {
    if (!onPress) return;
    if (enableHaptics) VTHapticFeedback.tap();
    onPress();
  };
  useRowButton(testID ?? tooltip, disabled ? undefined : press);
  return (
    <VTTooltip title={tooltip}>
      <TouchableOpacity
        onPress={press}
        disabled={disabled}
        hitSlop={touchReach}
        style={[viewStyle, disabled && { opacity: 0.4 }]}
        testID={testID}
        aria-label={testID ?? tooltip}
        role="button"
      >
        <ButtonPicture {...props} />
      </TouchableOpacity>
    </VTTooltip>
  );
};

const ButtonPicture = ({
  size = defaultTooltipButtonSize,
  imageButtonProps,
  iconButtonProps,
  imageStyle,
}: VTTooltipButtonProps) => {
  if (imageButtonProps)
    return (
      <VTImage
        source={imageButtonProps.imageSource}
        style={[{ width: size, height: size, resizeMode: 'contain' }, imageStyle]}
      />
    );
  if (iconButtonProps)
    return (
      <VTIcon
        name={iconButtonProps.iconName}
        type={iconButtonProps.iconType}
        color={iconButtonProps.iconColor}
        size={size}
      />
    );
  return null;
};
