// The ready-made buttons of the chart screens.
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { pictures } from '@/assets/pictures';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { CircleChartButton, type CircleChartButtonProps } from './CircleChartButton';

/**
 * Buttons with this type fix their own icon and tooltip; the caller supplies just the action and
 * the id.
 */
type OwnPress = Pick<CircleChartButtonProps, 'onPress' | 'testID'>;

/**
 * The caller's props are spread last and replace the defaults one by one. An imageStyle from
 * outside therefore replaces the whole transform, including the turn for landscape.
 */
export const ChartRotateButton = (props: Partial<CircleChartButtonProps>) => {
  const isLandscape = useOrientation() === 'LANDSCAPE';
  return (
    <CircleChartButton
      tooltipTitle="Rotate"
      source={pictures.screen_rotate}
      imageStyle={isLandscape ? styles.rotateInLandscape : styles.rotate}
      {...props}
    />
  );
};

export const ChartSettingButton = ({ onPress, testID }: OwnPress) => (
  <CircleChartButton tooltipTitle="Settings" source={pictures.deviceSettings} onPress={onPress} testID={testID} />
);

/**
 * The icon needs no source, since customBtnIcon goes before it. Size 18 and margin 5 repeat the
 * measures of the usual picture, which keeps this button as large as its neighbours.
 */
export const DeviceImagesButton = ({ onPress, testID }: OwnPress) => (
  <CircleChartButton
    tooltipTitle="Device Images"
    customBtnIcon={
      <VTIcon
        name="image-multiple-outline"
        type="MaterialCommunityIcons"
        size={18}
        color={Colors.background}
        style={styles.icon}
      />
    }
    onPress={onPress}
    testID={testID}
  />
);

export type ScrollLockButtonProps = {
  /**
   * The caller owns this state; the button shows it and reports the press, but does not switch it.
   */
  isScrollEnabled: boolean;
  onPress: () => void;
  customTooltipText?: string;
  styleModifier?: StyleProp<ViewStyle>;
  /**
   * Each custom icon stands for one state. If the one for the current state is missing, the
   * built-in picture is drawn.
   */
  customEnabledIcon?: ReactNode;
  customLockedIcon?: ReactNode;
  /**
   * Reaches the built-in pictures only, not the custom icons.
   */
  imageStyleModifier?: StyleProp<ImageStyle>;
  testID?: string;
};

export const ScrollLockButton = (props: ScrollLockButtonProps) => {
  const {
    isScrollEnabled,
    onPress,
    customTooltipText = 'Scroll lock',
    styleModifier,
    customEnabledIcon,
    customLockedIcon,
    imageStyleModifier,
    testID,
  } = props;
  // isScrollEnabled is still the value from before the press. This haptic follows the soft one
  // that CircleChartButton plays first, so locking gives soft then light, and unlocking gives soft
  // twice.
  const press = () => {
    if (isScrollEnabled) VTHapticFeedback.light();
    else VTHapticFeedback.soft();
    onPress();
  };
  return (
    <CircleChartButton
      tooltipTitle={customTooltipText}
      source={isScrollEnabled ? pictures.scroll_enabled : pictures.scroll_lock}
      customBtnIcon={isScrollEnabled ? customEnabledIcon : customLockedIcon}
      onPress={press}
      touchableStyle={[styles.lock, !isScrollEnabled && styles.locked, styleModifier]}
      imageStyle={[!isScrollEnabled && styles.ownColours, imageStyleModifier]}
      testID={testID}
    />
  );
};

/**
 * The lock's padding of 4 and border of 1 add up to the base padding of 5, so its size stays that
 * of the other buttons. When locked, the background takes the same colour as the base tint;
 * ownColours clears that tint, as the picture would otherwise vanish into it.
 */
const styles = StyleSheet.create({
  rotate: { transform: [{ scale: 1.2 }] },
  rotateInLandscape: { transform: [{ scale: 1.2 }, { rotate: '90deg' }, { scaleY: -1 }] },
  icon: { margin: 5 },
  lock: { padding: 4, borderWidth: 1, borderColor: Colors.primaryVariant },
  locked: { backgroundColor: Colors.background },
  ownColours: { tintColor: undefined },
});
