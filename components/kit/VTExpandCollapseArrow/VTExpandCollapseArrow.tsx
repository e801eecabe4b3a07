import { memo } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { TurningImage } from './TurningImage';

export type VTExpandCollapseArrowProps = {
  state?: 'expanded' | 'collapsed' | 'right';
  type?: 'caret' | 'circle';
  style?: StyleProp<ImageStyle>;
  testID?: string;
};

const degrees = { expanded: 0, right: 90, collapsed: 180 };
const degreesOf = (state: VTExpandCollapseArrowProps['state']) =>
  state && Object.hasOwn(degrees, state) ? degrees[state] : degrees.collapsed;

const Arrow = ({ state, type, style, testID }: VTExpandCollapseArrowProps) => (
  <TurningImage
    source={type === 'caret' ? pictures.caret_up : pictures.expand_arrow_circle}
    degrees={degreesOf(state)}
    style={[type === 'caret' ? styles.caret : styles.circle, style]}
    testID={testID}
    aria-label={testID}
  />
);

// Long lists are full of these: only a new state or look draws one again.
export const VTExpandCollapseArrow = memo(
  Arrow,
  (before, after) => before.state === after.state && before.style === after.style,
);

const styles = StyleSheet.create({
  caret: { width: 9, height: 9, resizeMode: 'contain' },
  circle: { width: 22, height: 22, resizeMode: 'contain' },
});
