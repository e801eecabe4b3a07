// The lines of a trend chart: series of events, and further traces beside them.
import type { VATraceSeries, VATrendlineSeries } from '@/components/webview/contracts/trendline';
import type { Point } from '../../charts/thinning';
import { textOf } from '../../format/text';
import { inOrder, readPoint, readPoints } from '../../records/points';
import { seriesColour } from '../../styles/palette';

export interface TrendLine {
  key: string;
  name: string;
  colour: string;
  points: readonly Point[];
  /** Absent for added traces, whose points stand for no event. */
  events?: Pick<VATrendlineSeries, 'nbDPID' | 'deviceID' | 'speedHzList'> & { eventIDs: readonly (number | null)[] };
  unit: string;
}

/** Points with their events, by time. */
const readEvents = ({ data, eventIDs, speedHzList, nbDPID, deviceID }: VATrendlineSeries) => {
  const rows = data.flatMap((pair, place) => {
    const point = readPoint(pair, place, true);
    return point ? [{ point, id: eventIDs[place] ?? null, speed: speedHzList[place] ?? null }] : [];
  });
  rows.sort((one, other) => one.point[0] - other.point[0]);
  return {
    points: rows.map(({ point }) => point),
    events: {
      nbDPID,
      deviceID,
      eventIDs: rows.map(({ id }) => id),
      speedHzList: rows.map(({ speed }) => speed),
    },
  };
};

export const readLine = (record: VATrendlineSeries, unit: string, index: number): TrendLine => ({
  key: record.nbDpidKey,
  name: record.name,
  colour: record.color || seriesColour(index),
  ...readEvents(record),
  unit,
});

const tracePrefix = 'trace ';
export const isTraceKey = (key: string): boolean => key.startsWith(tracePrefix);

export const readTrace = (record: VATraceSeries, index: number, taken: number): TrendLine => ({
  key: `${tracePrefix}${record.dpidKey}`,
  name: record.name,
  colour: record.color || seriesColour(taken + index),
  points: inOrder(readPoints(record.data, null, true)),
  unit: textOf(record.unit),
});
