/*
 * Draws a picture as a 44 by 44 button, wrapped in a tooltip when there is a text for one. The
 * badge lies inside the touchable here, so it is placed against the touch area and fades with the
 * picture during a press.
 */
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
import { VTHapticFeedback } from '@/components/theme/haptics';
import { DotBadge } from './DotBadge';

export type AppBarRightIconButtonProps = {
  source: ImageSourcePropType;
  onPress?: () => void;
  disabled?: boolean;
  toolTipText?: string;
  viewStyleModifier?: StyleProp<ViewStyle>;
  imageStyleModifier?: StyleProp<ImageStyle>;
  /**
   * Off unless set, whereas AppBarRightButton plays its haptic on every press.
   */
  enableHaptics?: boolean;
  isDotBadgeVisible?: boolean;
  testID?: string;
};

export const AppBarRightIconButton = (props: AppBarRightIconButtonProps) => {
  const { source, onPress, toolTipText, testID } = props;
  const press = () => {
    if (props.enableHaptics) VTHapticFeedback.soft();
    onPress?.();
  };
  const button = (
    <TouchableOpacity
      activeOpacity={0.6}
      onPress={press}
      disabled={props.disabled}
      style={[styles.area, props.viewStyleModifier]}
      testID={testID}
      accessibilityLabel={testID}
      accessibilityRole="button"
    >
      <VTImage source={source} style={[styles.image, props.imageStyleModifier]} />
      {props.isDotBadgeVisible ? <DotBadge style={styles.badge} /> : null}
    </TouchableOpacity>
  );
  // An empty text counts as no tooltip.
  return toolTipText ? <VTTooltip title={toolTipText}>{button}</VTTooltip> : button;
};

/**
 * The picture is centred, so it starts 10 points in. The badge covers points 6 to 16 from the top
 * and the end, and so overlaps the picture's corner.
 */
const styles = StyleSheet.create({
  area: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  image: { width: 24, height: 24, resizeMode: 'contain' },
  badge: { top: 6, end: 6 },
});
