// The marker of one sensor on the picture of its machine.
import { type DimensionValue, StyleSheet, TouchableOpacity } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import type { OpensScreens } from '@/core/navigation';
import type { DeviceRecord } from '@/core/records/device';
import { markerColor, markerPicture, markerSign } from './markerLooks';
import { useBlinkColor } from './useBlinkColor';
import Svg, { Circle, G, Path } from 'react-native-svg';

/**
 * The parent gives the place of the marker's top left corner, not of the drop's tip.
 */
interface WaterDropProps {
  /** In points, or in per cent of the parent. */
  marker: { left: DimensionValue; top: DimensionValue; sensorId: number };
  device: DeviceRecord;
  navigation: OpensScreens;
  onLongPress: (sensorId: number) => void;
}

/**
 * Measured in the drawing's 800 units: 20 of them on 30 points make a line of 0.75 points.
 */
const outline = { stroke: Colors.background, strokeWidth: 20 };
/**
 * The shapes share the 800 by 800 view box of Drop. The tip at 400, 700 comes out at 15, 26.25
 * points in the marker's box.
 */
const dropPath = 'M400 700C340 590 167 510 167 340a233 233 0 1 1 466 0C633 510 460 590 400 700Z';
const crossPath = 'M340 273 460 449M460 273 340 449';
const refreshPath = 'M400 250.500a112.500 112.500 0 1 0 106 75';
const arrowPath = 'M395 195l75 55-75 55Z';

const Sign = ({ device }: { device: DeviceRecord }) => {
  // The sign is drawn over the drop: a cross as bare strokes, any other as an arrow in the sign's
  // colour on a disc, and none leaves the drop plain.
  const sign = markerSign(device);
  if (sign?.kind === 'cross')
    return <Path d={crossPath} fill="none" stroke={Colors.background} strokeWidth={44} strokeLinecap="round" />;
  if (!sign) return null;
  return (
    <G>
      <Circle cx={400} cy={363} r={150} fill={Colors.background} />
      <Path d={refreshPath} fill="none" stroke={sign.color} strokeWidth={40} />
      <Path d={arrowPath} fill={sign.color} />
    </G>
  );
};

const Drop = ({ device, fill }: { device: DeviceRecord; fill: string }) => (
  <Svg width={30} height={30} viewBox="0 0 800 800">
    <Path d={dropPath} fill={fill} {...outline} />
    <Sign device={device} />
  </Svg>
);

/**
 * A component of its own, because a hook can't be called under a condition: this way it runs only
 * for the markers that blink.
 */
const BlinkingDrop = ({ device }: { device: DeviceRecord }) => <Drop device={device} fill={useBlinkColor()} />;

const Shape = ({ device }: { device: DeviceRecord }) => {
  // A picture goes before the alert level, so a sensor that has one doesn't blink even at
  // ALERT_FATAL.
  const picture = markerPicture(device);
  if (picture) return <VTImage source={pictures[picture]} style={styles.picture} />;
  return device.alert_level === 'ALERT_FATAL' ? (
    <BlinkingDrop device={device} />
  ) : (
    <Drop device={device} fill={markerColor(device)} />
  );
};

export const WaterDrop = ({ marker, device, navigation, onLongPress }: WaterDropProps) => {
  const openAlarms = () => {
    VTHapticFeedback.soft();
    // The press is felt before this test, also where it leads nowhere. An absent level does not
    // stop it, but any status other than PROVISIONED does.
    if (device.alert_level === 'ALERT_NONE' || device.provisioning_status !== 'PROVISIONED') return;
    navigation.navigate('AlarmsStack', {
      screen: 'AlarmsScreen',
      params: { navigateTS: Date.now(), deviceOrGroupData: device },
      pop: true,
    });
  };
  // Works for each sensor, whatever its level or status, unlike the press above.
  const hold = () => {
    VTHapticFeedback.rigid();
    onLongPress(marker.sensorId);
  };
  // Contains the sensor's id, so that each marker on a picture can be told apart, as in
  // ASSET_IMAGE/MARKER/7.
  const id = `ASSET_IMAGE/MARKER/${marker.sensorId}`;
  return (
    <TouchableOpacity
      activeOpacity={0.75}
      onPress={openAlarms}
      onLongPress={hold}
      hitSlop={7}
      style={[styles.box, { left: marker.left, top: marker.top }]}
      testID={id}
      accessibilityLabel={id}
    >
      <Shape device={device} />
    </TouchableOpacity>
  );
};

/**
 * The box is absolute, so a place in per cent refers to the parent. Its 30 points match the drop;
 * a picture takes only 22 of them.
 */
const styles = StyleSheet.create({
  box: { position: 'absolute', width: 30, height: 30 },
  picture: { width: 22, height: 22 },
});
