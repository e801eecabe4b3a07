import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';
import { IconButton, type IconButtonProps } from 'react-native-paper';

export type VTIconButtonProps = {
  // A name of the library's icon set, or a function that draws the icon.
  icon: IconButtonProps['icon'];
  iconColor?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  testID?: string;
};

export const VTIconButton = ({ testID, ...rest }: VTIconButtonProps) => (
  <IconButton {...rest} testID={testID} accessibilityLabel={testID} />
);
