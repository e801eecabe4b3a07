/*
 * Draws a text pill for the app bar, with an optional caret and a dot badge. A press plays a soft
 * haptic and then runs the caller's action. The badge is a sibling of the touchable, not its
 * child, so it is placed against the outer view and fades with the pill when the button is
 * disabled.
 */
import { StyleSheet } from 'react-native';
import { GestureTouchable } from '@/components/kit/GestureTouchable/GestureTouchable';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { DotBadge } from './DotBadge';

export type AppBarRightButtonProps = {
  text: string;
  onPress?: () => void;
  isDotBadgeVisible?: boolean;
  disabled?: boolean;
  withExpandCollapseArrow?: boolean;
  /**
   * Has an effect only together with withExpandCollapseArrow.
   */
  expandCollapseArrowState?: 'collapsed' | 'expanded';
  testID?: string;
};

export const AppBarRightButton = (props: AppBarRightButtonProps) => {
  const { text, onPress, disabled = false, testID } = props;
  // The haptic does not depend on onPress, so a button without an action still answers the touch.
  const press = () => {
    VTHapticFeedback.soft();
    onPress?.();
  };
  return (
    <VTView style={[styles.place, disabled && styles.disabled]}>
      <GestureTouchable
        activeOpacity={0.6}
        onPress={press}
        disabled={disabled}
        hitSlop={{ top: 5, bottom: 5 }}
        style={styles.pill}
        testID={testID}
        accessibilityLabel={testID}
        accessibilityRole="button"
      >
        <VTText color={Colors.primaryVariant} fontWeight="medium">
          {text}
        </VTText>
        {props.withExpandCollapseArrow ? (
          <VTExpandCollapseArrow type="caret" state={props.expandCollapseArrowState} />
        ) : null}
      </GestureTouchable>
      {props.isDotBadgeVisible ? <DotBadge /> : null}
    </VTView>
  );
};

/**
 * A radius of 17 is half the height of 34, which makes the ends round. With the hit slop of 5
 * above and below, the touch height comes to 44.
 */
const styles = StyleSheet.create({
  place: { marginEnd: 12 },
  disabled: { opacity: 0.4 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 34,
    paddingHorizontal: 14,
    borderRadius: 17,
    backgroundColor: Colors.background,
  },
});
