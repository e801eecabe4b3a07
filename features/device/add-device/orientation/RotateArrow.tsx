import { StyleSheet, TouchableOpacity } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { Colors } from '@/components/theme/Colors';
import type { Direction } from './orientationTable';

const degrees: Record<Direction, string> = { up: '0deg', right: '90deg', down: '180deg', left: '270deg' };

interface RotateArrowProps {
  direction: Direction;
  onPress: (direction: Direction) => void;
  testID: string;
}

export const RotateArrow = ({ direction, onPress, testID }: RotateArrowProps) => (
  <TouchableOpacity onPress={() => onPress(direction)} style={styles.area} testID={testID} aria-label={testID}>
    <VTImage
      source={pictures.expand_arrow_circle}
      style={[styles.picture, { transform: [{ rotate: degrees[direction] }] }]}
    />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  area: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 25, height: 25, resizeMode: 'contain', tintColor: Colors.primaryText },
});
