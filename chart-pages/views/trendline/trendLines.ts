// The lines of a trend chart: series of events, and further traces beside them.
import type { Point } from '../../charts/thinning';
import { textOf } from '../../format/text';
import { inOrder, readPoints } from '../../records/points';
import { seriesColour } from '../../styles/palette';

export interface TrendLine {
  key: string;
  name: string;
  colour: string;
  points: readonly Point[];
  /** Absent for added traces, whose points stand for no event. */
  events?: { nbDPID: unknown; deviceID: unknown; eventIDs: unknown[]; speedHzList: unknown[] };
  unit: string;
}

export const list = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** Points with their events, by time. */
const readEvents = (record: Record<string, unknown>) => {
  const [ids, speeds] = [list(record.eventIDs), list(record.speedHzList)];
  const rows = list(record.data).flatMap((pair, place) =>
    readPoints([pair], null, true).map(point => ({ point, id: ids[place], speed: speeds[place] })),
  );
  rows.sort((one, other) => one.point[0] - other.point[0]);
  return {
    points: rows.map(({ point }) => point),
    events: {
      nbDPID: record.nbDPID,
      deviceID: record.deviceID,
      eventIDs: rows.map(({ id }) => id),
      speedHzList: rows.map(({ speed }) => speed),
    },
  };
};

export const readLine = (record: Record<string, unknown>, unit: string, index: number): TrendLine => ({
  key: textOf(record.nbDpidKey ?? index),
  name: textOf(record.name),
  colour: typeof record.color === 'string' && record.color ? record.color : seriesColour(index),
  ...readEvents(record),
  unit,
});

const tracePrefix = 'trace ';
export const isTraceKey = (key: string): boolean => key.startsWith(tracePrefix);

export const readTrace = (record: Record<string, unknown>, index: number, taken: number): TrendLine => ({
  key: `${tracePrefix}${textOf(record.dpidKey ?? index)}`,
  name: textOf(record.name),
  colour: typeof record.color === 'string' && record.color ? record.color : seriesColour(taken + index),
  points: inOrder(readPoints(list(record.data), null, true)),
  unit: textOf(record.unit),
});
