import type { Options } from '../charts/plan';
import { isLight } from '../format/rgb';
import { ink } from '../styles/palette';
import type { Slice } from './pieSlices';

interface FlatPie {
  slices: readonly Slice[];
  /** Radii and middle in percent of the chart. */
  hole: number;
  size: number;
  centre: string;
}

/**
 * Where there is little room, names of types break behind their underlines, not within a word. The library breaks at
 * this invisible sign; it takes the usual one for a letter.
 */
const breakable = (label: string) => label.replaceAll('_', '_\ufeff');

export const flatPieSeries = ({ slices, hole, size, centre }: FlatPie): Options => ({
  type: 'pie',
  center: ['50%', centre],
  radius: [`${hole}%`, `${size}%`],
  selectedMode: 'single',
  selectedOffset: 6,
  minShowLabelAngle: 4,
  itemStyle: { borderColor: ink.ground, borderWidth: 2 },
  data: slices.map(({ name, value, colour, label, isInside }) => ({
    name,
    value,
    itemStyle: { color: colour },
    label: {
      show: label !== '',
      position: isInside ? 'inside' : 'outside',
      color: isInside && !isLight(colour) ? '#fff' : ink.text,
      fontSize: 11,
      lineHeight: 14,
      // Beside the pie the library knows how much room there is.
      width: isInside ? 100 : undefined,
      overflow: 'break',
      formatter: () => breakable(label),
    },
    labelLine: { show: label !== '' && !isInside, length: 8, length2: 6, lineStyle: { color: ink.line } },
  })),
});
