import { Appbar } from 'react-native-paper';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { Colors } from '@/components/theme/Colors';
import { headerButtonSize } from './headerStyles';

type HeaderLeftButtonProps = {
  isMenu?: boolean;
  isDisabledLook?: boolean;
  onPress: () => void;
  testID?: string;
};

const menuLines = ({ color }: { color: string }) => <VTIcon type="Feather" name="menu" size={24} color={color} />;

export const HeaderLeftButton = ({ isMenu, isDisabledLook, onPress, testID }: HeaderLeftButtonProps) => (
  <Appbar.Action
    animated={false}
    icon={isMenu ? menuLines : 'chevron-left'}
    size={isMenu ? 24 : headerButtonSize}
    color={isDisabledLook ? Colors.disabledBackButton : Colors.secondaryText}
    rippleColor={isDisabledLook ? Colors.transparent : undefined}
    onPress={onPress}
    testID={testID}
    accessibilityLabel={testID}
  />
);
