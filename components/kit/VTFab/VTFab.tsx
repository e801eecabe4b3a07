import { useEffect } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { FAB, type FABGroupProps } from 'react-native-paper';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { applyTranslucentStatusBar } from '@/components/theme/statusBar';
import { zIndexLevels } from '@/core/config/constants';
import { FabReach } from './FabReach';

export type VTFabProps = Pick<
  FABGroupProps,
  'open' | 'visible' | 'icon' | 'actions' | 'onStateChange' | 'fabStyle' | 'backdropColor' | 'testID'
> & {
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
};

// The library's own colours are a second accent, and its labels can't be read on the dark backdrop.
const inAppColours = (action: FABGroupProps['actions'][number]) => ({
  color: Colors.primaryVariant,
  labelTextColor: Colors.secondaryText,
  ...action,
  style: [styles.action, action.style],
});

/** Draws nothing: the button, with all its animations, isn't drawn again because its screen is left. */
const StatusBarBehind = ({ open, visible }: Pick<VTFabProps, 'open' | 'visible'>) => {
  const isFocused = useSafeIsFocused();
  useEffect(applyTranslucentStatusBar, [open, visible, isFocused]);
  return null;
};

// The main button with its column of labelled actions. The caller owns "open".
export const VTFab = ({
  open,
  visible,
  actions,
  onPress,
  fabStyle,
  style,
  backdropColor = Colors.fabBackdropColor,
  testID,
  ...rest
}: VTFabProps) => {
  const press = (event: GestureResponderEvent) => {
    if (open) VTHapticFeedback.soft();
    else VTHapticFeedback.light();
    onPress?.(event);
  };
  return (
    <>
      <StatusBarBehind open={open} visible={visible} />
      <FabReach isOpen={open} />
      <FAB.Group
        {...rest}
        actions={actions.map(inAppColours)}
        open={open}
        visible={visible}
        onPress={press}
        color={Colors.secondaryText}
        fabStyle={[styles.fab, fabStyle]}
        style={[style, styles.aboveContent]}
        backdropColor={backdropColor}
        testID={testID}
        accessibilityLabel={testID}
      />
    </>
  );
};

const styles = StyleSheet.create({
  action: { backgroundColor: Colors.background },
  fab: { backgroundColor: Colors.primaryVariant },
  aboveContent: { zIndex: zIndexLevels.high },
});
