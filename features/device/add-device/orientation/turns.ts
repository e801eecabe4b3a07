// Where the sensor's own axes point in each orientation. Only the first one is written down: all others follow from
// it by the quarter turns that lead there, so that every picture shows the same body.
import { type Direction, directions, orientationToShow } from './orientationTable';

/** To the right, upwards, and towards the viewer, at whom the machine's shaft points. */
export type Point = readonly [x: number, y: number, z: number];

export const turns: Record<Direction, (point: Point) => Point> = {
  up: ([x, y, z]) => [x, z, -y],
  down: ([x, y, z]) => [x, -z, y],
  right: ([x, y, z]) => [z, y, -x],
  left: ([x, y, z]) => [-z, y, x],
};

export type Axes = Readonly<Record<'X' | 'Y' | 'Z', Point>>;

export const turnAxes = ({ X, Y, Z }: Axes, turn: (point: Point) => Point): Axes => ({
  X: turn(X),
  Y: turn(Y),
  Z: turn(Z),
});

const first: Axes = { X: [0, 0, 1], Y: [1, 0, 0], Z: [0, 1, 0] };

const walk = (): ReadonlyMap<string, Axes> => {
  const start = orientationToShow();
  const found = new Map<string, Axes>([[start.id, first]]);
  const waiting = [start];
  for (let entry = waiting.shift(); entry; entry = waiting.shift()) {
    const axes = found.get(entry.id)!;
    for (const direction of directions) {
      const next = orientationToShow(entry[direction]);
      if (found.has(next.id)) continue;
      found.set(next.id, turnAxes(axes, turns[direction]));
      waiting.push(next);
    }
  }
  return found;
};

const allAxes = walk();

export const axesOf = (id: string): Axes => allAxes.get(id) ?? first;
