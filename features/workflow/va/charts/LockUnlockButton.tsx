/*
 * Draws a lock icon with an optional label and reports presses to its parent. It holds no state:
 * the icon, the tooltip and the strength of the vibration all follow from the props.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTooltip } from '@/components/kit/VTTooltip/VTTooltip';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';

interface LockUnlockButtonProps {
  /** What the lock holds, as its tooltip names it. */
  targetName: string;
  /**
   * The icon changes only when the parent passes a new value after `onPress`.
   */
  isLocked: boolean;
  /**
   * Receives the wanted state, not the current one: pressing a closed lock calls it with false.
   */
  onPress: (isLocked: boolean) => void;
  disabled?: boolean;
  text?: string;
  testID?: string;
}

/**
 * Widens the touch area beyond the small icon: 22 plus 14 on both sides makes about 50.
 */
const reach = { top: 14, bottom: 14, left: 14, right: 14 };

export const LockUnlockButton = ({ targetName, isLocked, onPress, disabled, text, testID }: LockUnlockButtonProps) => {
  const press = () => {
    if (isLocked) VTHapticFeedback.soft();
    else VTHapticFeedback.light();
    onPress(!isLocked);
  };
  // A disabled button shows an open lock even when `isLocked` is true. The value itself is
  // untouched, so the closed lock returns once the button is enabled.
  return (
    <VTHStack style={[styles.row, disabled && styles.disabled]}>
      {text ? <VTText>{text}</VTText> : null}
      <VTTooltip title={disabled ? '' : `Press to ${isLocked ? 'un' : ''}lock ${targetName}`}>
        <TouchableOpacity
          onPress={press}
          disabled={disabled}
          hitSlop={reach}
          testID={testID}
          accessibilityLabel={testID}
          accessibilityRole="button"
        >
          <VTIcon
            type="MaterialCommunityIcons"
            name={isLocked && !disabled ? 'lock' : 'lock-open-variant-outline'}
            size={22}
            color={Colors.primaryVariant}
          />
        </TouchableOpacity>
      </VTTooltip>
    </VTHStack>
  );
};

const styles = StyleSheet.create({ row: { alignItems: 'center', gap: 6 }, disabled: { opacity: 0.4 } });
