import type { StyleProp, ViewStyle } from 'react-native';
import { IconButton, type IconButtonProps } from 'react-native-paper';
import { useRowButton } from '@/components/kit/TouchableRow/TouchableRow';

export type VTIconButtonProps = {
  // A name of the library's icon set, or a function that draws the icon.
  icon: IconButtonProps['icon'];
  iconColor?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress?: () => void;
  testID?: string;
};

export const VTIconButton = ({ testID, ...rest }: VTIconButtonProps) => {
  useRowButton(testID, rest.disabled ? undefined : rest.onPress);
  return <IconButton {...rest} testID={testID} accessibilityLabel={testID} />;
};
