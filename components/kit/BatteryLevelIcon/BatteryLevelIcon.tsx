/*
 * Draws a battery outline as SVG and fills it from the bottom up to a height looked up by level.
 * 'empty' and undefined have no entry in the map, so they leave the bare outline.
 */
import Svg, { Rect, type SvgProps } from 'react-native-svg';
import { Colors } from '@/components/theme/Colors';
import type { BatteryLevel } from './batteryLevel';

export { type BatteryLevel, getBatteryLevelFromPercent } from './batteryLevel';

const low = '#CE0000';
const good = '#5A0';
const bottom = 44;

/**
 * The bar's height is bottom less top: level 1 gives 44 - 38 = 6, 'full' gives 44 - 5 = 39.
 */
const bars = new Map<BatteryLevel | undefined, { top: number; color: string }>([
  [1, { top: 38, color: low }],
  [2, { top: 35, color: low }],
  [3, { top: 29, color: low }],
  [4, { top: 23, color: good }],
  [5, { top: 14, color: good }],
  ['full', { top: 5, color: good }],
]);

export type BatteryLevelIconProps = SvgProps & { batteryLevel?: BatteryLevel };

export const BatteryLevelIcon = ({ batteryLevel, ...rest }: BatteryLevelIconProps) => {
  const bar = bars.get(batteryLevel);
  // The caller's props come last and may replace the size; the viewBox then scales the drawing.
  return (
    <Svg width={18} height={46} viewBox="0 0 18 46" fill="none" {...rest}>
      <Rect x={5} y={1} width={8} height={3} rx={1} fill={Colors.darkGrey} />
      <Rect x={0.5} y={4.5} width={17} height={40} rx={2.5} stroke={Colors.darkGrey} />
      {bar ? <Rect x={2} y={bar.top} width={14} height={bottom - bar.top} rx={1.5} fill={bar.color} /> : null}
    </Svg>
  );
};
