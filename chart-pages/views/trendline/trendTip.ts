import { readingsAround } from '../../charts/aim';
import type { Point } from '../../charts/thinning';
import { tipBox } from '../../charts/tip';
import { readingText } from '../../format/numbers';
import { fullTime } from '../../format/time';
import { frequencyText } from '../../format/units';
import type { TrendLine } from './trendLines';

/** How fast the machine ran at an event. Shown in CPM when the unit is orders, as it would always be 1 there. */
const speedAt = ({ points, events }: TrendLine, point: Point, unit: string): string => {
  const hertz = Number(events?.speedHzList[points.indexOf(point)]);
  return hertz > 0 ? frequencyText(hertz, unit === 'Orders' ? 'CPM' : unit, hertz) : '';
};

/** What the box under the finger says: the time, the readings there, and the speed, once where all share it. */
export const trendTip = (lines: readonly TrendLine[], frequencyUnit: string) => (touched: { axisValue: number }[]) => {
  const [first] = touched;
  if (!first) return '';
  const points = readingsAround(
    lines.map(line => line.points),
    first.axisValue,
  );
  const readings = lines.flatMap((line, index) => {
    const point = points[index];
    return point ? [{ line, value: readingText(point[1], line.unit), speed: speedAt(line, point, frequencyUnit) }] : [];
  });
  const [speed, ...others] = new Set(readings.map(reading => reading.speed).filter(Boolean));
  const isShared = speed !== undefined && others.length === 0;
  return tipBox(
    fullTime(first.axisValue) + (isShared ? ` | Speed ${speed}` : ''),
    readings.map(({ line, value, speed: own }) => ({
      colour: line.colour,
      name: line.name,
      value: own && !isShared ? `${value} (${own})` : value,
    })),
  );
};
