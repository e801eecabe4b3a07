/*
 * Draws an asset's alert level as a round dot and a sensor's own alarm as a small triangle that
 * hangs over the dot's corner. The components hold no state: colours and sizes come from the
 * severity module, and the props only choose between skeleton, dot, mark and nothing. The mark is
 * two triangles on top of each other, a larger one in the background colour beneath a smaller
 * coloured one, so that a rim sets it off from the dot.
 */
import { StyleSheet } from 'react-native';
import { VTSkeleton } from '@/components/kit/VTSkeleton/VTSkeleton';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import type { AlertLevel } from '@/core/records/device';
import {
  assetStatusIndicatorSize as dotSize,
  getAssetAlertSeverityColor,
  getSensorSeverityColor,
  sensorStatusIndicatorISize as markSize,
  sensorStatusIndicatorOSize as outlineSize,
} from './severity';

interface AssetAlertIndicatorProps {
  assetSeverity?: AlertLevel;
  isLoading?: boolean;
  isDisabled?: boolean;
}

/** The coloured dot of an asset's alert level. */
export const AssetAlertIndicator = ({ assetSeverity, isLoading, isDisabled }: AssetAlertIndicatorProps) =>
  isLoading ? (
    <VTSkeleton width={dotSize} height={dotSize} radius="round" />
  ) : (
    <VTView style={[styles.dot, { backgroundColor: getAssetAlertSeverityColor(assetSeverity, isDisabled) }]} />
  );

export const SensorAlertTriangleIndicator = ({
  sensorSeverityColor,
  size,
}: {
  sensorSeverityColor?: string;
  size: number;
}) => <VTIcon type="MaterialCommunityIcons" name="triangle" size={size} color={sensorSeverityColor} />;

/** At the dot's corner: the sensor itself has an alarm, whatever the machine's state. */
export const SensorAlertSuperscriptIndicator = ({
  sensorSeverity,
  isDisabled,
}: {
  sensorSeverity?: AlertLevel;
  isDisabled?: boolean;
}) => {
  // Neither an absent level nor ALERT_NONE has a colour in the alarm map, so both end without a
  // mark.
  const color = getSensorSeverityColor(sensorSeverity);
  if (!color || isDisabled) return null;
  return (
    <VTView style={styles.mark} pointerEvents="none">
      <SensorAlertTriangleIndicator sensorSeverityColor={Colors.background} size={outlineSize} />
      <VTView style={styles.inner}>
        <SensorAlertTriangleIndicator sensorSeverityColor={color} size={markSize} />
      </VTView>
    </VTView>
  );
};

/**
 * The mark is taken out of the layout and so cannot shift the dot. With an outline of 18 its end
 * is -9, which leaves half of it outside the edge.
 */
const styles = StyleSheet.create({
  dot: { width: dotSize, height: dotSize, borderRadius: dotSize / 2 },
  mark: { position: 'absolute', top: -4, end: -outlineSize / 2, width: outlineSize, height: outlineSize },
  inner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', paddingTop: 2 },
});
