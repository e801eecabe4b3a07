import { type ReactNode, useMemo, useRef } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TouchableRow } from '@/components/kit/TouchableRow/TouchableRow';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius, commonStyles } from '@/components/theme/commonStyles';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { debounce } from '@/core/utils/debounce';

export type VTCardProps = {
  children?: ReactNode;
  onPress?: () => void;
  onLongPress?: (event: GestureResponderEvent) => void;
  delayLongPress?: number;
  enableHapticsOnPress?: boolean;
  isDisabled?: boolean;
  // Of a card that unfolds something.
  isExpanded?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export const VTCard = ({
  children,
  onPress,
  onLongPress,
  delayLongPress = 200,
  enableHapticsOnPress,
  isDisabled,
  isExpanded,
  style,
  testID,
}: VTCardProps) => {
  // Of a rapid series of presses only the first counts. A new handler starts afresh: hand in a stable one.
  const press = useMemo(() => {
    const take = () => {
      if (enableHapticsOnPress) VTHapticFeedback.soft();
      onPress?.();
    };
    return debounce(take, pressWindowMs, { leading: true, trailing: false });
  }, [onPress, enableHapticsOnPress]);
  // A list may give the row to another thing while the finger still rests on it.
  const aimed = useRef<{ press: () => void; hold: typeof onLongPress }>(undefined);
  // The press itself follows the end of the touch.
  const forget = () => void setTimeout(() => (aimed.current = undefined));
  const look = [styles.card, commonStyles.shadowStyle, style];
  // As a button that never takes a press it would hide the buttons inside it from screen readers.
  if (!onPress && !onLongPress)
    return (
      <VTView style={look} testID={testID}>
        {children}
      </VTView>
    );
  return (
    <TouchableRow
      activeOpacity={0.5}
      disabled={isDisabled}
      onPress={() => (aimed.current?.press ?? press)()}
      onPressIn={() => void (aimed.current = { press, hold: onLongPress })}
      onPressOut={forget}
      onLongPress={onLongPress && (event => (aimed.current?.hold ?? onLongPress)(event))}
      delayLongPress={delayLongPress}
      style={look}
      testID={testID}
      aria-label={testID}
      aria-expanded={isExpanded}
      accessibilityRole={isExpanded === undefined ? undefined : 'button'}
    >
      {children}
    </TouchableRow>
  );
};

const pressWindowMs = 500;

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 10,
    marginTop: 3,
    marginBottom: 10,
    borderRadius: cardBorderRadius,
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.background,
  },
});
