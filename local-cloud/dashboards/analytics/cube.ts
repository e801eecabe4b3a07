// What can be asked of the analytics service: tables with things to group by and things to measure.
import { Refusal } from '../../core/errors';

export type Cell = string | number | null;
export type Row = Record<string, Cell>;

export type Dimension = { title: string; type: 'string' | 'number' | 'time' };
export type Measure = { title: string; of: (rows: Row[]) => number };

export type Cube = {
  rows: (slug: string) => Row[];
  dimensions: Record<string, Dimension>;
  measures: Record<string, Measure>;
};

export type Cubes = Record<string, Cube>;

/** A dimension or measure as a query names it, such as "Alarms.count". */
export type Member<T> = { path: string; name: string; cube: Cube; is: T };

export const refuse = (message: string) => new Refusal(400, message);

function findMember<T>(cubes: Cubes, path: string, members: (cube: Cube) => Record<string, T>): Member<T> {
  const [cubeName = '', name = ''] = path.split('.');
  const cube = cubes[cubeName];
  const is = cube && members(cube)[name];
  if (!cube || !is) throw refuse(`'${name}' not found for path '${path}'`);
  return { path, name, cube, is };
}

export const dimensionOf = (cubes: Cubes, path: string) => findMember(cubes, path, cube => cube.dimensions);
export const measureOf = (cubes: Cubes, path: string) => findMember(cubes, path, cube => cube.measures);
