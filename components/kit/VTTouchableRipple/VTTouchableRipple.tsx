import type { ReactNode } from 'react';
import type { GestureResponderEvent, Role, StyleProp, ViewStyle } from 'react-native';
import { TouchableRipple } from 'react-native-paper';
import { Colors } from '@/components/theme/Colors';

export type VTTouchableRippleProps = {
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  disabled?: boolean;
  testID?: string;
  role?: Role;
};

export const VTTouchableRipple = ({ testID, ...rest }: VTTouchableRippleProps) => (
  <TouchableRipple
    {...rest}
    borderless
    rippleColor={`${Colors.background}20`}
    testID={testID}
    accessibilityLabel={testID}
  />
);
