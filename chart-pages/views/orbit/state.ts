import type { OrbitToPage } from '@/components/webview/contracts/orbitPlot';
import { isRecord } from '@/core/utils/records';
import { handle, type Handlers, type ViewEvent } from '../../link/viewLink';
import { readPoints } from '../../records/points';
import type { Point } from '../../charts/thinning';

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
export const readOrbit = (data: unknown): readonly Point[] => {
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

const handlers: Handlers<OrbitState, OrbitToPage> = {
  'type.orbitPlotDataLoading': () => ({ kind: 'loading' }),
  'type.orbitPlotDataError': (_state, { errorText }) => ({ kind: 'error', text: errorText }),
  'type.orbitPlotReadyData': (_state, { chartData, axisFullName, degreeValue, radianValue }) => ({
    kind: 'ready',
    orbit: {
      points: readOrbit(chartData),
      title: axisFullName,
      degrees: toNumber(degreeValue),
      radians: toNumber(radianValue),
    },
  }),
};

export const reduceOrbit = (state: OrbitState, event: ViewEvent<'orbit_plot'>): OrbitState =>
  event.kind === 'envelope' ? handle(handlers, state, event) : state;
