// The sensor as a body of flat shapes: a box with its button on top, its stud below, and a mark of its own on each side.
import type { Axes, Point } from './turns';

export interface Shape {
  /** On the picture: to the right and downwards, 0 in the middle of the sensor. */
  points: readonly (readonly [x: number, y: number])[];
  fill: string;
}

type AxisName = 'X' | 'Y' | 'Z';
type Flat = readonly [u: number, v: number];

/** Half the length of the box along each of its axes. */
const half: Record<AxisName, number> = { X: 0.62, Y: 0.95, Z: 0.5 };

interface Face {
  axis: AxisName;
  side: 1 | -1;
  /** The two axes that lie in the face. */
  across: readonly [AxisName, AxisName];
  marks: readonly { outline: readonly Flat[]; fill: string }[];
}

const rectangle = (u: number, v: number, width: number, height: number): Flat[] => [
  [u - width / 2, v - height / 2],
  [u + width / 2, v - height / 2],
  [u + width / 2, v + height / 2],
  [u - width / 2, v + height / 2],
];

const round = (u: number, v: number, radius: number, corners = 24): Flat[] =>
  Array.from({ length: corners }, (_, corner) => {
    const angle = (2 * Math.PI * corner) / corners;
    return [u + radius * Math.cos(angle), v + radius * Math.sin(angle)];
  });

const dark = '#3b4a5c';
const blue = '#1668e3';

const faces: readonly Face[] = [
  {
    axis: 'Z',
    side: 1,
    across: ['X', 'Y'],
    marks: [
      { outline: round(0, 0.35, 0.24), fill: blue },
      { outline: round(0, -0.55, 0.08), fill: '#ce0000' },
    ],
  },
  {
    axis: 'Z',
    side: -1,
    across: ['X', 'Y'],
    marks: [
      { outline: round(0, 0, 0.32, 6), fill: dark },
      { outline: round(0, 0, 0.16), fill: '#8d99a8' },
    ],
  },
  { axis: 'X', side: 1, across: ['Y', 'Z'], marks: [{ outline: rectangle(0, 0, 1.2, 0.36), fill: '#f2f4f7' }] },
  {
    axis: 'X',
    side: -1,
    across: ['Y', 'Z'],
    marks: [-0.45, 0, 0.45].map(u => ({ outline: rectangle(u, 0, 0.12, 0.6), fill: dark })),
  },
  {
    axis: 'Y',
    side: 1,
    across: ['X', 'Z'],
    marks: [
      {
        outline: [
          [-0.3, -0.2],
          [0.3, -0.2],
          [0, 0.28],
        ],
        fill: '#f2f4f7',
      },
    ],
  },
  { axis: 'Y', side: -1, across: ['X', 'Z'], marks: [{ outline: round(0, 0, 0.28), fill: dark }] },
];

const scaled = ([x, y, z]: Point, by: number): Point => [x * by, y * by, z * by];
const sum = (...points: readonly Point[]): Point =>
  points.reduce<Point>((a, b) => [a[0] + b[0], a[1] + b[1], a[2] + b[2]], [0, 0, 0]);

/** Seen from slightly above and from the right, so that three sides of the box show. */
const onPicture = ([x, y, z]: Point): readonly [number, number] => [x - 0.42 * z, -y + 0.32 * z];

/** A face is visible when it points towards the viewer, to the right or upwards. */
const isSeen = ([x, y, z]: Point) => x + y + z > 0;

const shadeOf = ([x, y]: Point) => (y > 0.5 ? '#c3cfdd' : x > 0.5 ? '#8fa1b6' : '#a9b8ca');

const shapesOf = (axes: Axes, { axis, side, across: [first, second], marks }: Face): Shape[] => {
  const normal = scaled(axes[axis], side);
  if (!isSeen(normal)) return [];
  const middle = scaled(normal, half[axis]);
  const place = ([u, v]: Flat) => onPicture(sum(middle, scaled(axes[first], u), scaled(axes[second], v)));
  const outline = rectangle(0, 0, 2 * half[first], 2 * half[second]);
  return [{ outline, fill: shadeOf(normal) }, ...marks].map(mark => ({
    points: mark.outline.map(place),
    fill: mark.fill,
  }));
};

/** Back to front. */
export const sensorShapes = (axes: Axes): Shape[] => faces.flatMap(face => shapesOf(axes, face));

export interface AxisArrow {
  name: AxisName;
  from: readonly [number, number];
  to: readonly [number, number];
  /** The axis points away from the viewer: the sensor has to be drawn over the beginning of the arrow. */
  isBehind: boolean;
}

export const axisArrows = (axes: Axes): AxisArrow[] =>
  (['X', 'Y', 'Z'] as const).map(name => ({
    name,
    from: onPicture(scaled(axes[name], half[name])),
    // Arrows towards or away from the viewer are drawn longer, because the view shortens them.
    to: onPicture(scaled(axes[name], half[name] + 0.75 + 0.7 * Math.abs(axes[name][2]))),
    isBehind: !isSeen(axes[name]),
  }));
