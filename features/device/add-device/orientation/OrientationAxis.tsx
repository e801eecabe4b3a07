// Which of the sensor's axes points along the machine's shaft, across it and upwards.
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { getOrientationMapFromId } from '@/core/records/orientation';
import { axisColours } from './axisColours';

export const axisSVGDimen = 45;

export const AxisLabelText = ({ axis, style }: { axis: string; style?: StyleProp<TextStyle> }) => (
  <VTText fontSize="h4" fontWeight="semiBold" color={axisColours[axis]} style={style}>
    {axis}
  </VTText>
);

/** The shaft comes out of the picture, to the lower left. */
const AxisPicture = () => (
  <Svg width={axisSVGDimen} height={axisSVGDimen} viewBox="0 0 45 45">
    <Path
      d="M18 27 V4 m0 0 l-4 6 m4 -6 l4 6 M18 27 H42 m0 0 l-6 -4 m6 4 l-6 4 M18 27 L4 41 m0 0 l7 -2 m-7 2 l2 -7"
      stroke={Colors.darkGrey}
      strokeWidth={2}
      fill="none"
    />
  </Svg>
);

export const OrientationAxis = ({ orientation }: { orientation: number }) => {
  const { Axial, Horizontal, Vertical } = getOrientationMapFromId(orientation);
  return (
    <VTHStack style={styles.badge}>
      <AxisLabelText axis={Axial} style={styles.axial} />
      <VTView style={styles.middle}>
        <AxisLabelText axis={Vertical} style={styles.vertical} />
        <AxisPicture />
      </VTView>
      <AxisLabelText axis={Horizontal} style={styles.horizontal} />
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: 8, start: 10, zIndex: 1 },
  middle: { alignItems: 'center' },
  axial: { alignSelf: 'flex-end' },
  vertical: { marginStart: -8, marginBottom: -2 },
  horizontal: { alignSelf: 'center', marginTop: 24 },
});
