// The small round button over charts, on which the others are built.
import type { ReactNode } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTTooltip } from '@/components/kit/VTTooltip/VTTooltip';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { VTHapticFeedback } from '@/components/theme/haptics';

export type CircleChartButtonProps = {
  /**
   * Also serves as the accessibility label when there is no testID.
   */
  tooltipTitle: string;
  onPress?: () => void;
  source?: ImageSourcePropType;
  touchableStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  disabled?: boolean;
  /**
   * Silences the soft haptic of this component alone; one played inside onPress still comes.
   */
  disableHaptics?: boolean;
  testID?: string;
  /**
   * Goes before source and is drawn as given, without imageStyle.
   */
  customBtnIcon?: ReactNode;
};

/**
 * The picture of 18 with its margins of 5 takes 28, and the padding of 5 makes the button 38
 * across; the hit slop of 3 on each side brings the touch area to 44. The disabled style is last
 * in the list, so its colour also wins over a background from touchableStyle.
 */
export const CircleChartButton = (props: CircleChartButtonProps) => {
  const { tooltipTitle, onPress, source, touchableStyle, imageStyle, disabled, disableHaptics, testID, customBtnIcon } =
    props;
  // The haptic comes before the action, and a wrapper such as ScrollLockButton relies on that
  // order when it adds a second one. A disabled button does not get here at all.
  const press = () => {
    if (!disableHaptics) VTHapticFeedback.soft();
    onPress?.();
  };
  return (
    <VTTooltip title={tooltipTitle}>
      <TouchableOpacity
        onPress={press}
        disabled={disabled}
        hitSlop={3}
        style={[circleChartBtnStyles.button, touchableStyle, disabled && styles.disabled]}
        testID={testID}
        aria-label={testID ?? tooltipTitle}
        role="button"
      >
        {customBtnIcon ??
          (source ? <VTImage source={source} style={[circleChartBtnStyles.image, imageStyle]} /> : null)}
      </TouchableOpacity>
    </VTTooltip>
  );
};

// Screens line up their own controls with the button by these.
export const circleChartBtnStyles = StyleSheet.create({
  image: { width: 18, height: 18, margin: 5, resizeMode: 'contain', tintColor: Colors.background },
  button: {
    backgroundColor: Colors.primaryVariant,
    padding: 5,
    borderRadius: 50,
    marginEnd: 10,
    marginTop: -2,
    ...commonStyles.shadowStyle,
  },
});

/**
 * Changes the background alone, so a disabled button keeps its size and place.
 */
const styles = StyleSheet.create({ disabled: { backgroundColor: Colors.disabledButton } });
