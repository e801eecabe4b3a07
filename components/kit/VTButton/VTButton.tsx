import type { ReactNode } from 'react';
import { type GestureResponderEvent, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from 'react-native-paper';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { getFontFamily, getFontSize } from '@/components/theme/fonts';
import { VTHapticFeedback } from '@/components/theme/haptics';

export type VTButtonProps = {
  children?: ReactNode;
  mode?: ButtonProps['mode'];
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  /** What it has started still runs: until then it takes no press, or the cloud would be asked twice. */
  loading?: boolean;
  enableHaptics?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export const VTButton = ({
  children,
  mode = 'contained',
  onPress,
  disabled,
  loading,
  enableHaptics,
  style,
  testID,
}: VTButtonProps) => {
  const isFilled = mode === 'contained';
  // Without a fill of its own a button would throw its shadow around its letters.
  const isRaised = mode !== 'text' && mode !== 'outlined';
  const press = (event: GestureResponderEvent) => {
    // What the press has started is still under way.
    if (loading) return;
    if (enableHaptics) VTHapticFeedback.soft();
    onPress?.(event);
  };
  return (
    <Button
      mode={mode}
      onPress={press}
      disabled={disabled}
      loading={loading}
      buttonColor={isFilled ? Colors.primaryVariant : undefined}
      textColor={Colors.secondaryText}
      labelStyle={styles.label}
      contentStyle={[styles.content, loading && styles.busyLast]}
      style={[styles.button, isRaised && commonStyles.shadowStyle, isFilled && disabled && styles.disabledFill, style]}
      testID={testID}
      accessibilityLabel={testID}
    >
      {children}
    </Button>
  );
};

const styles = StyleSheet.create({
  button: { height: 46, justifyContent: 'center' },
  disabledFill: { backgroundColor: Colors.disabledButton },
  content: { height: 46 },
  busyLast: { flexDirection: 'row-reverse' },
  label: {
    color: Colors.secondaryText,
    fontFamily: getFontFamily('regular'),
    fontSize: getFontSize('h3'),
    paddingTop: Platform.OS === 'android' ? 0 : 3,
  },
});
