// A pie or ring seen from the side, with a rim. Drawn by hand: the charting library knows flat ones only.
import type { Options, Room } from '../charts/plan';
import { mixed, rgbOf, toCss } from '../format/rgb';
import { fontFamily, ink } from '../styles/palette';
import type { Slice } from './pieSlices';

interface TiltedPie {
  slices: readonly Slice[];
  /** Share of the radius that stays open. */
  hole: number;
  /** Degrees by which the pie leans back. */
  alpha: number;
  /** Room that the names below it take. */
  legendHeight: number;
}

type Pair = [number, number];

/** Of the rim, in radii. */
const thickness = 0.22;

const darker = (colour: string): string => {
  const rgb = rgbOf(colour);
  return rgb ? toCss(mixed(rgb, [0, 0, 0], 0.28)) : colour;
};

/** `z2` puts the tops above the rims, because the inner wall of a ring may reach below its front edge. */
const polygon = (points: Pair[], fill: string, z2: number): Options => ({
  type: 'polygon',
  z2,
  shape: { points },
  style: { fill, stroke: ink.ground, lineWidth: 0.6 },
});

const arc = (from: number, to: number, at: (angle: number) => Pair): Pair[] => {
  const steps = Math.max(2, Math.ceil((to - from) / 0.06));
  return Array.from({ length: steps + 1 }, (_unused, step) => at(from + ((to - from) * step) / steps));
};

/** The stretches of a slice whose outer rim, or whose inner one, faces the viewer. */
const facing = (from: number, to: number, isOuter: boolean): [number, number][] =>
  [-2, -1, 0, 1, 2].flatMap(turn => {
    const begin = turn * 2 * Math.PI + (isOuter ? 0 : -Math.PI);
    const [start, end] = [Math.max(from, begin), Math.min(to, begin + Math.PI)];
    return end > start ? [[start, end] as [number, number]] : [];
  });

/** One series a slice, so that the legend names them all. */
export const tiltedPieSeries = (
  { slices, hole, alpha, legendHeight }: TiltedPie,
  { width, height }: Room,
): Options[] => {
  const total = slices.reduce((sum, { value }) => sum + value, 0) || 1;
  const flat = Math.max(0.35, Math.cos((alpha * Math.PI) / 180));
  const high = height - legendHeight;
  // Leaves room above and below for the labels, which stand outside the pie at a fifth of its radius and have two
  // lines.
  const radius = Math.max(20, Math.min(width * 0.3, (high - 32) / (2.4 * flat + thickness)));
  const depth = radius * thickness;
  const centre: Pair = [width / 2, (high - depth) / 2];
  const on =
    (share: number, down = 0) =>
    (angle: number): Pair => [
      centre[0] + Math.cos(angle) * radius * share,
      centre[1] + Math.sin(angle) * radius * share * flat + down,
    ];
  const wall = (from: number, to: number, share: number, fill: string) =>
    polygon([...arc(from, to, on(share)), ...arc(from, to, on(share, depth)).reverse()], fill, 1);

  let turned = -Math.PI / 2;
  const parts = slices.map(slice => {
    const from = turned;
    turned += (slice.value / total) * 2 * Math.PI;
    return { ...slice, from, to: turned };
  });

  const draw = ({ from, to, colour, label: text }: (typeof parts)[number]): Options => {
    const middle = (from + to) / 2;
    const [x, y] = on(1.2)(middle);
    const isRight = Math.cos(middle) >= 0;
    const rims = [
      ...(hole > 0 ? facing(from, to, false).map(([start, end]) => wall(start, end, hole, darker(colour))) : []),
      ...facing(from, to, true).map(([start, end]) => wall(start, end, 1, darker(colour))),
    ];
    const top = polygon(
      [...arc(from, to, on(1)), ...(hole > 0 ? arc(from, to, on(hole)).reverse() : [centre])],
      colour,
      2,
    );
    const words = {
      type: 'text',
      z2: 3,
      silent: true,
      style: {
        text,
        x,
        y: y + (Math.sin(middle) > 0 ? depth : 0),
        fill: ink.text,
        fontFamily,
        fontSize: 11,
        lineHeight: 14,
        align: isRight ? 'left' : 'right',
        verticalAlign: 'middle',
      },
    };
    return { type: 'group', children: [...rims, top, words] };
  };

  return parts
    .filter(({ value }) => value > 0)
    .map(part => ({
      type: 'custom',
      coordinateSystem: 'none',
      name: part.name,
      color: part.colour,
      renderItem: () => draw(part),
      data: [part.value],
    }));
};
