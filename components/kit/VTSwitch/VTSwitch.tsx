import { Platform, StyleSheet } from 'react-native';
import { Switch } from 'react-native-paper';
import { useRowButton } from '@/components/kit/TouchableRow/TouchableRow';
import { VTHapticFeedback } from '@/components/theme/haptics';

export type VTSwitchProps = {
  value: boolean;
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
  testID?: string;
};

const isAndroid = Platform.OS === 'android';

export const VTSwitch = ({ value, onValueChange, disabled, testID }: VTSwitchProps) => {
  const change = (next: boolean) => {
    // The iPhone's own switch answers the touch by itself.
    if (isAndroid && next) VTHapticFeedback.light();
    if (isAndroid && !next) VTHapticFeedback.soft();
    onValueChange?.(next);
  };
  useRowButton(testID, disabled ? undefined : () => change(!value));
  return (
    <Switch
      value={value}
      onValueChange={change}
      disabled={disabled}
      style={isAndroid && styles.larger}
      testID={testID}
      accessibilityLabel={testID}
    />
  );
};

const styles = StyleSheet.create({ larger: { transform: [{ scale: 1.25 }] } });
