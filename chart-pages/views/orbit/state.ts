import { isRecord } from '@/core/utils/records';
import type { LinkEvent } from '../../link/pageEnd';
import { readPoints } from '../../records/points';
import type { Point } from '../../charts/thinning';
import { textOf } from '../../format/text';

export interface Orbit {
  points: readonly Point[];
  title: string;
  degrees: number | null;
  radians: number | null;
}

export type OrbitState = { kind: 'loading' } | { kind: 'error'; text: string } | { kind: 'ready'; orbit: Orbit };

const toNumber = (value: unknown): number | null =>
  value === null || value === undefined || !Number.isFinite(Number(value)) ? null : Number(value);

/** Points come as a list, or as one list of values for each of the two axes. */
export const readOrbit = (data: unknown): Point[] => {
  if (Array.isArray(data)) return readPoints(data, null, false);
  if (!isRecord(data)) return [];
  const [first, second] = Object.values(data).filter(Array.isArray) as unknown[][];
  return first && second
    ? readPoints(
        first.map((x, index) => [x, second[index]]),
        null,
        false,
      )
    : [];
};

export const reduceOrbit = (state: OrbitState, event: LinkEvent): OrbitState => {
  if (event.kind !== 'envelope' || event.field !== 'orbitPlotData') return state;
  const data = isRecord(event.data) ? event.data : {};
  switch (event.type) {
    case 'type.orbitPlotDataLoading':
      return { kind: 'loading' };
    case 'type.orbitPlotDataError':
      return { kind: 'error', text: textOf(data.errorText) };
    case 'type.orbitPlotReadyData':
      return {
        kind: 'ready',
        orbit: {
          points: readOrbit(data.chartData),
          title: textOf(data.axisFullName),
          degrees: toNumber(data.degreeValue),
          radians: toNumber(data.radianValue),
        },
      };
    default:
      return state;
  }
};
