import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { useRowButton } from '@/components/kit/TouchableRow/TouchableRow';
import { Colors } from '@/components/theme/Colors';

type MenuDotsProps = { onPress?: () => void; style?: StyleProp<ViewStyle>; testID?: string };

const touchReach = { top: 10, bottom: 10, left: 10, right: 10 };

/** The three dots that open a menu. Each row of a long list has them, and the library's button costs three times as much. */
export const MenuDots = ({ onPress, style, testID }: MenuDotsProps) => {
  useRowButton(testID, onPress);
  return (
    <TouchableOpacity
      onPress={onPress}
      hitSlop={touchReach}
      style={[styles.dots, style]}
      testID={testID}
      aria-label={testID}
      role="button"
    >
      <MaterialCommunityIcons name="dots-vertical" size={24} color={Colors.darkGrey} />
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({ dots: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' } });
