import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { Colors } from '@/components/theme/Colors';

export type VTSearchButtonProps = {
  onSearchPress?: () => void;
  searchTintColor?: string;
  disabled?: boolean;
  iconButtonStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

export const VTSearchButton = ({
  onSearchPress,
  searchTintColor = Colors.secondaryText,
  disabled,
  iconButtonStyle,
  testID,
}: VTSearchButtonProps) => (
  <VTIconButton
    icon={() => <VTIcon type="Feather" name="search" size={22} color={searchTintColor} style={styles.searchImage} />}
    onPress={onSearchPress}
    disabled={disabled}
    style={iconButtonStyle}
    testID={testID}
  />
);

export const styles = StyleSheet.create({ searchImage: { width: 22, height: 22 } });
